/*
 * Declares which rows the settings screen shows, in which section and in what order. A section or
 * row appears only if its feature flag is on, and a row can add a condition on the user. Sections
 * are filtered once, when the module loads; rows are filtered on each call of visibleRows with the
 * current props. The row components get their data from the screen, so this table holds no values.
 */
import type { FunctionComponent } from 'react';
import { isEnabled, type FlagPath } from 'app/config/feature-flags';
import type { TextKey } from 'app/i18n/texts';
import { AccountDelete } from './account-delete';
import { AccountMembership, AccountPassword } from './account-rows';
import { AppFeedback, AppLanguage, AppOfflineMode, DefaultYouth, Notifications, SquareOptions, TextSize } from './application-rows';
import { AccessPinLink, AccountMasquerade, AppTouchId, LogOutLink, ShowOnboardingLink, SwitchUser } from './login-rows';
import type { SettingsRowProps, SettingsScreenProps } from './settings-props';
import { AppDarkTheme, AppDefaultTheme, AppNightMode } from './theme-rows';

export interface SettingsRow {
  /**
   * Not unique: two theme rows share 'settings.theme.darkTheme', so a flag can't serve as the key
   * of a row.
   */
  flag: FlagPath;
  Component: FunctionComponent<SettingsRowProps>;
  /**
   * An extra condition besides the flag. A row without it depends on the flag alone.
   */
  enabled?: (props: SettingsScreenProps) => boolean;
}

export interface SettingsSection {
  /**
   * Without a title, the screen leaves out the header and adds a margin instead.
   */
  title?: TextKey;
  sectionFlag: FlagPath;
  data: readonly SettingsRow[];
}

/**
 * Hides rows while the user acts as another member.
 */
const isNotActingAsAnother = ({ isMasqueradeUser }: SettingsScreenProps) => !isMasqueradeUser;
/** Users keep this role while they act as another member, so the row to stop acting stays visible too. */
const isMasqueradeRole = ({ hasMasqueradeRole }: SettingsScreenProps) => hasMasqueradeRole;
/**
 * The exact opposite of the role check, so the masquerade row and the rows for biometrics and PIN
 * are never shown together.
 */
const isWithoutMasqueradeRole = (props: SettingsScreenProps) => !isMasqueradeRole(props);

/**
 * The order of sections and rows here is the order on screen.
 */
const sections: readonly SettingsSection[] = [
  {
    sectionFlag: 'settings.feedback.section',
    data: [{ flag: 'settings.feedback.giveFeedback', Component: AppFeedback }],
  },
  {
    title: 'settings.appSettings',
    sectionFlag: 'settings.app.section',
    data: [
      { flag: 'settings.app.offlineMode', Component: AppOfflineMode },
      { flag: 'settings.app.notifications', Component: Notifications, enabled: isNotActingAsAnother },
      { flag: 'settings.app.textSize', Component: TextSize },
      { flag: 'settings.app.defaultScoutAndProgram', Component: DefaultYouth, enabled: isNotActingAsAnother },
      { flag: 'settings.app.language', Component: AppLanguage },
      { flag: 'settings.app.square', Component: SquareOptions },
    ],
  },
  {
    title: 'settings.appTheme',
    sectionFlag: 'settings.theme.section',
    data: [
      { flag: 'settings.theme.autoSwitch', Component: AppNightMode },
      { flag: 'settings.theme.darkTheme', Component: AppDefaultTheme },
      { flag: 'settings.theme.darkTheme', Component: AppDarkTheme },
    ],
  },
  {
    title: 'settings.loginSettings',
    sectionFlag: 'settings.login.section',
    data: [
      { flag: 'settings.login.masquerade', Component: AccountMasquerade, enabled: isMasqueradeRole },
      { flag: 'settings.login.touchId', Component: AppTouchId, enabled: isWithoutMasqueradeRole },
      { flag: 'settings.login.accessPin', Component: AccessPinLink, enabled: isWithoutMasqueradeRole },
      { flag: 'settings.login.switchUser', Component: SwitchUser },
      { flag: 'settings.login.logOut', Component: LogOutLink },
    ],
  },
  {
    title: 'settings.accountSettings',
    sectionFlag: 'settings.account.section',
    data: [
      { flag: 'settings.account.password', Component: AccountPassword },
      { flag: 'settings.account.membership', Component: AccountMembership },
      { flag: 'settings.account.delete', Component: AccountDelete },
    ],
  },
  {
    title: 'settings.developmentSettings',
    sectionFlag: 'settings.development.section',
    data: [{ flag: 'settings.development.showOnboarding', Component: ShowOnboardingLink }],
  },
];

/**
 * Runs at import, so a section flag that changes later has no effect until the module is loaded
 * again.
 */
export const settingsSections = sections.filter(({ sectionFlag }) => isEnabled(sectionFlag));

/**
 * Flag and condition must both hold; ?? true covers only a missing condition, so a returned false
 * still hides the row. For a user with the masquerade role who is acting as another member, the
 * rows for notifications, default profile, biometrics and PIN drop out and the masquerade row
 * stays. The result can be empty even if the section is enabled.
 */
export const visibleRows = ({ data }: SettingsSection, props: SettingsScreenProps): readonly SettingsRow[] =>
  data.filter(({ flag, enabled }) => isEnabled(flag) && (enabled?.(props) ?? true));
