import { pageOrigin } from 'app/platform/page-origin';
import { readState } from './store-access';

/** The environments in which the organisation runs its services, in the order the picker lists them. */
export const API_TYPES = ['dev', 'qa', 'pre', 'prod'] as const;
export type ApiType = (typeof API_TYPES)[number];

export const API_DEFAULT: ApiType = 'prod';
export const API_TIMEOUT = 30000;
export const CUSTOM_API_TIMEOUT = { post_user_award_requirements: 60000 } as const;
export const API_AUTH_PREFIX = 'Bearer ';
/** Minutes after which a session is renewed before the next request. */
export const API_TOKEN_EXPIRE_TIME = 210;

export interface ServiceAddresses {
  core: string;
  coreScript: string;
  /** Only ever the value of a header, never called. */
  origin: string;
  esb: string;
  reports: string;
  wpKestrel: string;
  discourseLambda: string;
  meritBadgeHelpfuls: string;
  kiv: string;
}

/** Addresses of an environment that stand beside the service calls. */
interface SiteAddresses {
  /** Its address must contain "notifications": error reports recognise its calls by that. */
  notifications: string;
  createAccount: string;
  recoverCredentials: string;
  /** Forum site with the category path. */
  forum: string;
  fundraising: string;
  payment: string;
  pictures: string;
}

type Addresses = ServiceAddresses & SiteAddresses;

/** Without a setting a phone has no host to call; the reserved domain makes such calls fail as unreachable. */
const defaultOrigin = process.env.EXPO_PUBLIC_SERVICES_ORIGIN || pageOrigin || 'https://services.invalid';

/** All services behind one origin, each under a prefix of its own. */
const addressesAt = (origin: string): Addresses => ({
  core: `${origin}/core/api`,
  coreScript: `${origin}/core/script`,
  origin,
  esb: `${origin}/esb`,
  reports: `${origin}/reports`,
  wpKestrel: `${origin}/kestrel/wp-json/trv/v1/meeting`,
  discourseLambda: `${origin}/discourse`,
  meritBadgeHelpfuls: `${origin}/helpfuls`,
  kiv: `${origin}/kiv`,
  notifications: `${origin}/notifications`,
  createAccount: `${origin}/identity/create-account`,
  recoverCredentials: `${origin}/identity/recover-credentials`,
  forum: `${origin}/forum/c`,
  fundraising: `${origin}/fundraising`,
  payment: `${origin}/payment`,
  pictures: `${origin}/pictures`,
});

/** Each setting is a JSON record that names the addresses of one environment; what it omits stays at the default. */
const SETTINGS: Readonly<Record<ApiType, string | undefined>> = {
  dev: process.env.EXPO_PUBLIC_HOSTS_DEV,
  qa: process.env.EXPO_PUBLIC_HOSTS_QA,
  pre: process.env.EXPO_PUBLIC_HOSTS_PRE,
  prod: process.env.EXPO_PUBLIC_HOSTS_PROD,
};

const addressesOf = (type: ApiType): Addresses => ({
  ...addressesAt(defaultOrigin),
  ...(SETTINGS[type] ? (JSON.parse(SETTINGS[type]) as Partial<Addresses>) : {}),
});

const ADDRESSES: Readonly<Record<ApiType, Readonly<Addresses>>> = {
  dev: addressesOf('dev'),
  qa: addressesOf('qa'),
  pre: addressesOf('pre'),
  prod: addressesOf('prod'),
};

export const API_URLS: Readonly<Record<ApiType, Readonly<ServiceAddresses>>> = ADDRESSES;

const pick = (name: keyof SiteAddresses): Readonly<Record<ApiType, string>> => ({
  dev: ADDRESSES.dev[name],
  qa: ADDRESSES.qa[name],
  pre: ADDRESSES.pre[name],
  prod: ADDRESSES.prod[name],
});

export const NOTIFICATION_API_URL = pick('notifications');
export const CREATE_ACCOUNT_URL = pick('createAccount');
export const RECOVER_CREDENTIALS_URL = pick('recoverCredentials');
export const FORUM_URL = pick('forum');
export const KIV_SITE_URLS = pick('fundraising');

/** Pictures are the same in every environment. */
export const PICTURE_HOST = ADDRESSES.prod.pictures;

/** Shown for a product or fundraiser that has no picture. */
export const DEFAULT_PRODUCT_IMAGE = `${PICTURE_HOST}/fundraising/no-picture.png`;
export const DEFAULT_FUNDRAISER_IMAGE = DEFAULT_PRODUCT_IMAGE;

/** The hosted page on which a charge is paid, one for all environments, and the payment provider's script for it. */
export const CHECKOUT_PAGE = ADDRESSES.prod.payment;
export const PAYMENT_SCRIPT_URL = process.env.EXPO_PUBLIC_PAYMENT_SCRIPT_URL || `${CHECKOUT_PAGE}/provider.js`;

/** The numeric store id goes into the query key `id`. */
export const STORE_LOOKUP_URL = process.env.EXPO_PUBLIC_STORE_LOOKUP_URL || `${defaultOrigin}/store/lookup`;

/** Bare host name that sign-in calls name as their origin, the same in every environment. */
export const SIGN_IN_ORIGIN_HOST = process.env.EXPO_PUBLIC_SIGN_IN_ORIGIN_HOST || 'mobile.trevana.example';

/** How the member portal knows this application. */
export const APPLICATION_ID = process.env.EXPO_PUBLIC_APPLICATION_ID || '7f3c2b1a-5d4e-4f60-8a9b-0c1d2e3f4a5b';

/** The organisation's public web site. */
export const PUBLIC_SITE_URL = process.env.EXPO_PUBLIC_SITE_URL || 'https://www.trevana.example';

/** The organisation's own hosts end in it. */
export const ORGANIZATION_DOMAIN = PUBLIC_SITE_URL.replace(/^https?:\/\/(www\.)?/, '').replace(/[:/].*/, '');

/** Where leaders keep the official records. */
export const RECORD_SITE_URL = process.env.EXPO_PUBLIC_RECORD_SITE_URL || 'https://marklog.trevana.example';

export const SUPPORT_ADDRESS = process.env.EXPO_PUBLIC_SUPPORT_ADDRESS || 'support@trevana.example';

/** Names the project to the push service of the phones. */
export const NOTIFICATION_SENDER_ID = process.env.EXPO_PUBLIC_NOTIFICATION_SENDER_ID || '';

export const GOOGLE_WEB_CLIENT_ID = process.env.EXPO_PUBLIC_GOOGLE_WEB_CLIENT_ID || '';
export const GOOGLE_IOS_CLIENT_ID = process.env.EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID || '';

/** Without an address no error report leaves the device. */
export const ERROR_REPORT_DSN = process.env.EXPO_PUBLIC_ERROR_REPORT_DSN || '';
/** Without an address no usage event leaves the device. */
export const ANALYTICS_URL = process.env.EXPO_PUBLIC_ANALYTICS_URL || '';
export const GENERAL_ACTION_EVENT = 'General Action';

/** Host of the video service that embeds meeting videos. */
export const VIDEO_EMBED_HOST = process.env.EXPO_PUBLIC_VIDEO_HOST || 'https://www.youtube.com';

interface SettingsState {
  settings: { user: { apiType: ApiType } };
}

/** The environment in the user settings; they always name one. */
export const getAPIType = (state: SettingsState): ApiType => state.settings.user.apiType;

/** For callers outside the state tree. Before the store exists the default environment holds. */
export const currentApiType = (): ApiType => {
  const state = readState<SettingsState>();
  return state ? getAPIType(state) : API_DEFAULT;
};

/** The addresses of the chosen environment. Read them when a call is made: the choice may change. */
export const serviceAddresses = (): Readonly<ServiceAddresses> => API_URLS[currentApiType()];

/** Where a place is shown on a map, by platform; each opens the map application of the device when there is one. */
export const MAP_SITES = { ios: 'https://maps.apple.com/', android: 'https://www.google.com/maps/search/' } as const;
