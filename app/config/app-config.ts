/*
 * Settles which environment and store listing the build stands for, from build variables and the
 * platform, so that other code can read one constant.
 */
import { platformName } from 'app/platform/platform-name';

export type BuildEnvironment = 'development' | 'qa' | 'production';

export interface AppConfig {
  environment: BuildEnvironment;
  itunesId: number;
  appId: number | string;
  appLink: string;
}

const isBuildEnvironment = (name: string | undefined): name is BuildEnvironment =>
  name === 'development' || name === 'qa' || name === 'production';

const buildEnvironment = process.env.EXPO_PUBLIC_ENVIRONMENT;
/**
 * `Number` gives NaN for a missing variable and 0 for an empty one. Both are falsy, so the
 * fallback id applies in either case.
 */
const itunesId = Number(process.env.EXPO_PUBLIC_ITUNES_ID) || 1000000001;
const playId = process.env.EXPO_PUBLIC_PLAY_ID || 'org.trevana.mobile';

/** Fixed for each build. A build without an environment is the released application. */
export const appConfig: Readonly<AppConfig> = {
  environment: isBuildEnvironment(buildEnvironment) ? buildEnvironment : 'production',
  itunesId,
  ...(platformName === 'ios'
    ? { appId: itunesId, appLink: `itms-apps://apps.apple.com/app/id${itunesId}` }
    : { appId: playId, appLink: `market://details?id=${playId}` }),
};
