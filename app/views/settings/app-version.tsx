/*
 * Shows the app version, the API type and the environment as three small centred lines, or nothing
 * when the settings.appVersion flag is off. The values arrive as props and are inserted into
 * translated texts, with empty strings for those left out.
 */
import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { AppText } from 'app/components/library/app-text';
import { isEnabled } from 'app/config/feature-flags';
import { useTranslate } from 'app/i18n/utils-provider';

interface AppVersionProps {
  environment?: string;
  appVersion?: string;
  apiType?: string;
  style?: StyleProp<ViewStyle>;
}

/** The details that support asks for first. */
export const AppVersion = ({ environment = '', appVersion = '', apiType = '', style }: AppVersionProps) => {
  const translate = useTranslate();
  // Comes after the hook, since React needs the same hooks in the same order on each render.
  if (!isEnabled('settings.appVersion')) return null;
  return (
    <View style={[styles.footer, style]}>
      <AppText size="small">{translate('settings.appVersion', { appVersion })}</AppText>
      <AppText size="small">{translate('settings.apiEnv', { apiType: apiType.toUpperCase() })}</AppText>
      <AppText size="small" textTransform="capitalize">
        {translate('settings.appEnv', { environment })}
      </AppText>
    </View>
  );
};

const styles = StyleSheet.create({ footer: { alignItems: 'center', gap: 4, padding: 24 } });
