/*
 * Lets the user set text size, notifications, default profile and theme on one screen before going
 * on. The stored settings seed a local reducer, and the sections change only that draft, which
 * also drives the theme of the screen so that choices can be previewed. Pressing the button at the
 * bottom saves the draft through a thunk, then refreshes the notification count and unsubscribes
 * if needed. Navigation moves on at once, without waiting for the save.
 */
import { useReducer } from 'react';
import type { Dispatch } from 'react';
import { StyleSheet, View } from 'react-native';
import { ThemeProvider, TvButton, TvDivider, TvLayout, TvRadio, TvSwitch, TvText, useTvThemeByProgram } from 'kit';
import { NightModePreview } from 'app/components/library/use-app-theme';
import { useTranslate } from 'app/i18n/utils-provider';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import { setNavRoot } from 'app/state/native-nav/actions';
import { showCount } from 'app/state/notifications/history-thunks';
import { unsubscribe } from 'app/state/notifications/subscriptions';
import { sampleTextSize } from 'app/state/settings/text-size';
import { updateUserSettings } from 'app/state/settings/thunks';
import type { UserSettings } from 'app/state/settings/types';
import { landingTheme } from 'app/utils/theme/get-app-theme';
import { LoginTitles } from '../login/login-titles';
import { TextSizeSlider } from '../settings/text-size-slider';
import { DefaultProfile } from './default-profile';
import { SettingCard, SettingLabel, SettingRow } from './setting-row';
import { settingsReducer, toChoices } from './settings-reducer';
import type { SettingsAction } from './settings-reducer';

interface SectionProps {
  settings: UserSettings;
  dispatch: Dispatch<SettingsAction>;
}

/**
 * The slider writes the factor to the draft, and the sample text is sized from a base of 14 and
 * that same factor, so it follows the slider without a save.
 */
const TextSize = ({ settings, dispatch }: SectionProps) => {
  const translate = useTranslate();
  return (
    <SettingCard>
      <SettingRow icon="format-size" label={translate('textSizeSettings.textSize')} />
      <View style={styles.slider}>
        <TextSizeSlider factor={settings.fontSize} onChange={(fontSize) => dispatch({ type: 'SET_FONT', fontSize })} />
        <View style={styles.sample}>
          <TvText style={[styles.centred, sampleTextSize(14, settings.fontSize)]}>{translate('textSizeSettings.example')}</TvText>
        </View>
      </View>
    </SettingCard>
  );
};

/**
 * Night mode is kept as two flags, automatic and night. Automatic wins: while it is on, neither
 * radio button is selected, but the night flag keeps its value and shows again once automatic is
 * turned off.
 */
const Theme = ({ settings, dispatch }: SectionProps) => {
  const translate = useTranslate();
  const { isAutoNightModeEnabled: isAuto, isNightModeEnabled: isNight } = settings;
  const themeRow = (icon: string, label: string, selected: boolean) => {
    const choose = () => {
      // The action flips the flag and doesn't set a given theme. Without this test, pressing the
      // row that is already selected would switch to the other theme.
      if (!selected) dispatch({ type: 'TOGGLE_THEME' });
    };
    // The label and the radio button must be blocked together in automatic mode, or a press on the
    // label would still change the night flag.
    return (
      <SettingRow icon={icon} label={label} onPressLabel={isAuto ? undefined : choose}>
        <TvRadio accessibilityLabel={label} disabled={isAuto} onSelect={choose} selected={selected} />
      </SettingRow>
    );
  };
  // The names on the left depend on the order of the keys. The cast is needed because map returns
  // an array of unknown length.
  const [automatic, light, dark] = ['themeAutomatically', 'lightTheme', 'darkTheme'].map((key) => translate(`login.landing.${key}`)) as [
    string,
    string,
    string,
  ];
  return (
    <SettingCard>
      <SettingRow icon="brightness-6" label={automatic}>
        <TvSwitch accessibilityLabel={automatic} onSelect={() => dispatch({ type: 'TOGGLE_AUTO_THEME' })} selected={isAuto} />
      </SettingRow>
      <TvDivider />
      {themeRow('wb-sunny', light, !isNight && !isAuto)}
      <TvDivider />
      {themeRow('brightness-2', dark, isNight && !isAuto)}
    </SettingCard>
  );
};

/** Asks once, after the first sign-in, how the application should look and open. Each choice is visible immediately. */
export const FirstTimeSettings = () => {
  const translate = useTranslate();
  const dispatch = useAppDispatch();
  // Seeds the draft once and afterwards serves as the baseline for comparison in start. Later
  // changes in the store don't reach the draft.
  const stored = useAppSelector((state) => state.settings.user);
  const colorScheme = useAppSelector(({ device }) => device.colorScheme ?? null);
  const [settings, change] = useReducer(settingsReducer, stored);

  // With automatic on, only the colour scheme of the device counts. An unknown scheme is null and
  // gives the light theme, even if the night flag is true.
  const isDark = settings.isAutoNightModeEnabled ? colorScheme === 'dark' : settings.isNightModeEnabled;
  const notifications = translate('login.landing.notificationsSetting');
  const start = () => {
    // True only for a change from on to off. If notifications were already off in the store, off
    // in the draft triggers nothing.
    const hasDeclined = stored.isPushNotificationsEnabled && !settings.isPushNotificationsEnabled;
    // Sends just the fields of this screen, so a setting changed elsewhere in the meantime isn't
    // overwritten by the old copy in the draft. The follow-up steps run only once the save has
    // succeeded.
    void dispatch(updateUserSettings(toChoices(settings))).then(() => {
      dispatch(showCount());
      // The sign-in subscribes this device unless the stored setting says no. If unsubscribing fails here, the next start
      // repeats it.
      if (hasDeclined) dispatch(unsubscribe()).catch(() => undefined);
    });
    dispatch(setNavRoot('on-boarding'));
  };
  // The theme is built from the draft, so the screen changes colour as soon as a theme is chosen.
  // The default profile needs the extra NightModePreview provider because it takes its card colour
  // from useAppTheme and not only from the kit.
  return (
    <ThemeProvider theme={useTvThemeByProgram(null, !isDark)}>
      <TvLayout theme={landingTheme} title={translate('login.landing.settingsTitle')}>
        <View style={styles.column}>
          <LoginTitles caption={translate('login.landing.settingsSubtitle')} />
          <SettingLabel>{translate('login.landing.appSettings')}</SettingLabel>
          <TextSize dispatch={change} settings={settings} />
          <SettingCard>
            <SettingRow icon="notifications" label={notifications}>
              <TvSwitch
                accessibilityLabel={notifications}
                onSelect={() => change({ type: 'TOGGLE_NOTIFICATIONS' })}
                selected={settings.isPushNotificationsEnabled}
              />
            </SettingRow>
          </SettingCard>
          <NightModePreview.Provider value={isDark}>
            <DefaultProfile dispatch={change} settings={settings} />
          </NightModePreview.Provider>
          <SettingLabel>{translate('login.landing.themeSettings')}</SettingLabel>
          <Theme dispatch={change} settings={settings} />
          <TvButton label={translate('login.landing.settingsAction')} onPress={start} size="spread" style={styles.start} />
        </View>
      </TvLayout>
    </ThemeProvider>
  );
};

const styles = StyleSheet.create({
  column: { width: '100%', maxWidth: 560, alignSelf: 'center', paddingHorizontal: 16, paddingBottom: 32 },
  slider: { paddingHorizontal: 16, paddingBottom: 16 },
  /** Keeps the page still while the sample text grows. */
  sample: { minHeight: 54, justifyContent: 'center' },
  centred: { textAlign: 'center' },
  start: { width: 'auto', alignSelf: 'stretch', marginHorizontal: 0, marginTop: 16 },
});
