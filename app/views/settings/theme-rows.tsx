/*
 * Builds the settings rows for the day or night theme and for switching between them
 * automatically. The rows hold no state: they show the values from their props and send each
 * change through `updateSettings`, whose result they don't wait for. Both theme rows are the same
 * radio button with fixed props, and together they form a pair over the single setting
 * `isNightModeEnabled`.
 */
import { FormField } from 'app/components/inputs/form-field';
import { useAppTheme } from 'app/components/library/use-app-theme';
import type { TextKey } from 'app/i18n/texts';
import { useTranslate } from 'app/i18n/utils-provider';
import { readableColor } from 'kit/utils/colors';
import { capitalize } from 'kit/utils/text';
import type { SettingsRowProps } from './settings-props';

export const AppNightMode = ({ isAutoNightModeEnabled, programColor, updateSettings }: SettingsRowProps) => {
  const translate = useTranslate();
  return (
    <FormField
      color={programColor}
      icon="brightness-4"
      id="auto-night-mode"
      label={capitalize(translate('settings.autoSwitch'))}
      onChange={(value) => void updateSettings('isAutoNightModeEnabled', value)}
      subLabel={translate('settings.autoSwitchNote')}
      type="switch"
      value={isAutoNightModeEnabled}
    />
  );
};

interface ThemeRadioProps extends SettingsRowProps {
  icon: string;
  label: TextKey;
  /**
   * The value that this row writes to `isNightModeEnabled`, and the one for which it appears
   * selected.
   */
  isNight: boolean;
}

/**
 * With `isNightModeEnabled` false, the row with `isNight={false}` is selected and the other isn't.
 * An undefined setting would select neither, because the comparison is strict. While the automatic
 * switch is on, both rows are disabled.
 */
const ThemeRadio = ({ icon, label, isNight, ...row }: ThemeRadioProps) => {
  const translate = useTranslate();
  const { BACKGROUND } = useAppTheme();
  return (
    <FormField
      color={row.programColor && readableColor(row.programColor, BACKGROUND, 3)}
      disabled={row.isAutoNightModeEnabled}
      icon={icon}
      label={capitalize(translate(label))}
      onSelect={() => void row.updateSettings('isNightModeEnabled', isNight)}
      position="right"
      selected={row.isNightModeEnabled === isNight}
      type="radio"
    />
  );
};

export const AppDefaultTheme = (props: SettingsRowProps) => (
  <ThemeRadio {...props} icon="wb-sunny" isNight={false} label="settings.defaultTheme" />
);

export const AppDarkTheme = (props: SettingsRowProps) => <ThemeRadio {...props} icon="brightness-3" isNight label="settings.darkTheme" />;
