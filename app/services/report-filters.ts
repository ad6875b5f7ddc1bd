/** Removed from every event before it leaves the device. */
export const EVENTS_FILTER: readonly string[] = [
  'contexts.app.app_id',
  'contexts.app.device_app_hash',
  'contexts.cookie',
  'contexts.user.email',
  'contexts.user.id',
  'contexts.user.ip_address',
  'contexts.user.username',
  'extra.body.password',
  'extra.uriParams.username',
];

/** Fields whose values are masked wherever they occur, compared in lower case. */
export const EVENTS_KEYS_TO_HASH: ReadonlySet<string> = new Set([
  'dateofbirth',
  'email',
  'emailaddress',
  'firstname',
  'fullname',
  'homephone',
  'ipaddress',
  'lastname',
  'maidenname',
  'memberid',
  'mobilephone',
  'nickname',
  'password',
  'personfullname',
  'personguid',
  'sessiontoken',
  'token',
  'username',
  'workphone',
  'masqueradetoken',
  'masqueradesessiontoken',
  'authorization',
  'authenticationtoken',
  'accesspin',
  'paymentstoken',
  'authorizationcode',
  'authcode',
  'mobileauthcode',
  'customeremail',
  'customerfirstname',
  'customerfullname',
  'customerlastname',
  'customerphone',
  'phone',
  'devicetoken',
  'identitytoken',
  'idtoken',
  'scoutpersonguid',
  'userprofile',
  'youthmemberid',
]);

/** Codes, types, statuses, ids and dates of records, in lower case. They say what a request was about, and nothing about a person. */
export const RECORD_KEYS: readonly string[] = [
  'code',
  'errorcode',
  'responsecode',
  'rsvpcode',
  'type',
  'advancementtype',
  'contenttype',
  'paymenttype',
  'activitytypeid',
  'activityvaluetypeid',
  'status',
  'newstatus',
  'updatestatus',
  'advancementupdatestatus',
  'id',
  'activityid',
  'advancementid',
  'adventureid',
  'awardid',
  'eventid',
  'meritbadgeid',
  'notificationid',
  'organizationguid',
  'rankid',
  'requirementid',
  'scoutuserid',
  'subscriberid',
  'unitid',
  'userawardid',
  'userid',
  'versionid',
  'awardeddate',
  'completeddate',
  'createdat',
  'dateawarded',
  'datecompleted',
  'dateearned',
  'datestarted',
  'enddatetime',
  'leaderapproveddate',
  'startdatetime',
];

/** An answer also says why the service refused. */
const ANSWER_KEYS: readonly string[] = [...RECORD_KEYS, 'message', 'errordesc'];

/**
 * Fields that contain what people have entered, and the only names in them that stay readable. A list of forbidden names
 * would always miss some. In an error, the answer is the `body` of its response.
 */
export const READABLE_KEYS: ReadonlyMap<string, readonly string[]> = new Map([
  ['requestbody', RECORD_KEYS],
  ['responsebody', ANSWER_KEYS],
  ['body', ANSWER_KEYS],
  ['referencepaymentlog', [...RECORD_KEYS, 'paymentlogid']],
]);

export const ACTION_TYPE_TO_SKIP: ReadonlySet<string> = new Set([
  'GET_NOTIFICATIONS_HISTORY_FAILURE',
  'GET_USER_SUBSCRIPTIONS_FAILURE',
  'UPDATE_NOTIFICATION_FAILURE',
  'APP_OFFLINE_FETCH_FAIL_INC',
  'GET_CALENDAR_EVENT_FAILURE',
  'SUBSCRIBE_USERS_FAILURE',
  'REFRESH_SESSION_FAILURE',
  'AUTHENTICATION_FAILURE',
  'GET_USER_DATA_FAILURE',
  'VALIDATE_PIN_FAILURE',
  'SEARCH_SCOUT_FAILURE',
  'LOGIN_USER_FAILED',
]);

interface SkippedRequest {
  urlPart: string;
  status: string;
  method?: string;
}

export const URL_TO_SKIP: readonly SkippedRequest[] = [
  { urlPart: 'notifications/subscription', status: '404' },
  { urlPart: 'notifications/history', status: '110' },
  { urlPart: 'advancements/zenithApplication', status: '400', method: 'GET' },
  { urlPart: 'zenithApplication', status: '404' },
  { urlPart: 'organizations/camps/search', status: '400' },
  { urlPart: '/authenticate', status: '403' },
];

export interface ReportedAction {
  type?: unknown;
  error?: unknown;
  skipSentry?: boolean;
}

const toJson = (value: unknown): string => {
  try {
    return JSON.stringify(value) ?? '';
  } catch {
    return '';
  }
};

/** Whether an action is a failure worth a report. Failures with an `apiError` were already reported with their request. */
export const includeAction = ({ type, error, skipSentry }: ReportedAction = {}): boolean => {
  const name = typeof type === 'string' ? type : '';
  const lowerCased = name.toLowerCase();
  return (
    lowerCased.includes('fail') &&
    !lowerCased.includes('load') &&
    !skipSentry &&
    !ACTION_TYPE_TO_SKIP.has(name) &&
    !toJson(error).toLowerCase().includes('"apierror"')
  );
};

export const includeHttpClientError = (urlPart: string, status: string | number, method = ''): boolean =>
  !URL_TO_SKIP.some(
    (entry) => entry.urlPart === urlPart && entry.status === String(status) && (entry.method === undefined || entry.method === method),
  );

const NAMED_PAIRS: readonly (readonly [string, string, string])[] = [
  ['notifications', 'subscription', 'notifications/subscription'],
  ['notifications', 'history', 'notifications/history'],
  ['events', 'statistics', 'events/statistics'],
  ['events', 'invitees', 'events/invitees'],
  ['organizations', 'adults', 'organization/adults'],
  ['itunes', 'lookup', 'itunes/lookup'],
  ['scoutLogs', 'serviceLogs', 'scoutLogs/serviceLogs'],
  ['scoutLogs', 'hikingLogs', 'scoutLogs/hikingLogs'],
  ['scoutLogs', 'campingLogs', 'scoutLogs/campingLogs'],
  ['advancements', 'users', 'advancements/user'],
  ['advancements', 'activities', 'activities/user'],
];

/** The short name that groups failed requests of one kind in the reports. */
export const getUrlPart = (address: string): string => {
  // The last part may be a login name, and the name may contain any of the words below.
  const url = address.replace(/\/users\/[^/]+$/, '/users');
  const advancement = /ranks|award|adventures|meritBadges/.exec(url)?.[0];
  const lastSegment = url.slice(url.lastIndexOf('/') + 1);
  const user = url.includes('youth') ? '/user' : '';
  if (lastSegment === 'requirements') return `${advancement ?? 'moElectives'}${user}/requirements`;
  if (advancement) return advancement + user;
  const named = NAMED_PAIRS.find(([first, second]) => url.includes(first) && url.includes(second));
  if (named) return named[2];
  if (/advancements\/v2\/youth\/\d+\/zenithApplication/i.test(url)) return 'advancements/zenithApplication';
  return lastSegment;
};
