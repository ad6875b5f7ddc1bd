import { pageOrigin } from 'app/platform/page-origin';
import { readState } from './store-access';

/** The environments of the organisation's services, in the order shown in the picker. */
export const API_TYPES = ['dev', 'qa', 'pre', 'prod'] as const;
export type ApiType = (typeof API_TYPES)[number];

export const API_DEFAULT: ApiType = 'prod';
export const API_TIMEOUT = 30000;
export const CUSTOM_API_TIMEOUT = { post_user_award_requirements: 60000 } as const;
export const API_AUTH_PREFIX = 'Bearer ';
/** After this many minutes, the session is renewed before the next request. */
export const API_TOKEN_EXPIRE_TIME = 210;

export interface ServiceAddresses {
  core: string;
  coreScript: string;
  /** Used only as the value of a header, never called. */
  origin: string;
  esb: string;
  reports: string;
  wpKestrel: string;
  discourseLambda: string;
  meritBadgeHelpfuls: string;
  kiv: string;
}

/** Other addresses of an environment. */
interface SiteAddresses {
  /** Must contain "notifications", because the error reports recognise calls to this service by that word. */
  notifications: string;
  createAccount: string;
  recoverCredentials: string;
  /** The forum's URL including the path of the category. */
  forum: string;
  fundraising: string;
  payment: string;
  pictures: string;
}

type Addresses = ServiceAddresses & SiteAddresses;

/** Phones without a setting have no host to call. Calls to this reserved domain fail as unreachable. */
const defaultOrigin = process.env.EXPO_PUBLIC_SERVICES_ORIGIN || pageOrigin || 'https://services.invalid';

/** All services at one origin, each with its own path. */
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

/** Each setting is a JSON record with the addresses of one environment. Missing addresses use the default. */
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

/** All environments use the same pictures. */
export const PICTURE_HOST = ADDRESSES.prod.pictures;

/** Shown for products and fundraisers without a picture. */
export const DEFAULT_PRODUCT_IMAGE = `${PICTURE_HOST}/fundraising/no-picture.png`;
export const DEFAULT_FUNDRAISER_IMAGE = DEFAULT_PRODUCT_IMAGE;

/** The web page for paying a charge, the same in all environments, and the payment provider's script for it. */
export const CHECKOUT_PAGE = ADDRESSES.prod.payment;
export const PAYMENT_SCRIPT_URL = process.env.EXPO_PUBLIC_PAYMENT_SCRIPT_URL || `${CHECKOUT_PAGE}/provider.js`;

/** The numeric store id is sent as the query parameter `id`. */
export const STORE_LOOKUP_URL = process.env.EXPO_PUBLIC_STORE_LOOKUP_URL || `${defaultOrigin}/store/lookup`;

/** The host name that sign-in requests send as their origin, the same in every environment. */
export const SIGN_IN_ORIGIN_HOST = process.env.EXPO_PUBLIC_SIGN_IN_ORIGIN_HOST || 'mobile.trevana.example';

/** The id of this application in the member portal. */
export const APPLICATION_ID = process.env.EXPO_PUBLIC_APPLICATION_ID || '7f3c2b1a-5d4e-4f60-8a9b-0c1d2e3f4a5b';

/** The organisation's public website. */
export const PUBLIC_SITE_URL = process.env.EXPO_PUBLIC_SITE_URL || 'https://www.trevana.example';

/** The domain of the organisation's own hosts. */
export const ORGANIZATION_DOMAIN = PUBLIC_SITE_URL.replace(/^https?:\/\/(www\.)?/, '').replace(/[:/].*/, '');

/** The website where leaders keep the official records. */
export const RECORD_SITE_URL = process.env.EXPO_PUBLIC_RECORD_SITE_URL || 'https://marklog.trevana.example';

export const SUPPORT_ADDRESS = process.env.EXPO_PUBLIC_SUPPORT_ADDRESS || 'support@trevana.example';

/** The id of this project at the phones' push service. */
export const NOTIFICATION_SENDER_ID = process.env.EXPO_PUBLIC_NOTIFICATION_SENDER_ID || '';

export const GOOGLE_WEB_CLIENT_ID = process.env.EXPO_PUBLIC_GOOGLE_WEB_CLIENT_ID || '';
export const GOOGLE_IOS_CLIENT_ID = process.env.EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID || '';

/** Without this address, no error reports are sent. */
export const ERROR_REPORT_DSN = process.env.EXPO_PUBLIC_ERROR_REPORT_DSN || '';
/** Without this address, no usage events are sent. */
export const ANALYTICS_URL = process.env.EXPO_PUBLIC_ANALYTICS_URL || '';
export const GENERAL_ACTION_EVENT = 'General Action';

/** Host of the service for meeting videos. */
export const VIDEO_EMBED_HOST = process.env.EXPO_PUBLIC_VIDEO_HOST || 'https://www.youtube.com';

interface SettingsState {
  settings: { user: { apiType: ApiType } };
}

/** The environment from the user settings, which always contain one. */
export const getAPIType = (state: SettingsState): ApiType => state.settings.user.apiType;

/** The current environment, for code without access to the state. Before the store exists, it is the default one. */
export const currentApiType = (): ApiType => {
  const state = readState<SettingsState>();
  return state ? getAPIType(state) : API_DEFAULT;
};

/** The addresses of the current environment. Read them for every call, because the user can change the environment. */
export const serviceAddresses = (): Readonly<ServiceAddresses> => API_URLS[currentApiType()];

/** Map URLs by platform. They open the device's map application if there is one. */
export const MAP_SITES = { ios: 'https://maps.apple.com/', android: 'https://www.google.com/maps/search/' } as const;
