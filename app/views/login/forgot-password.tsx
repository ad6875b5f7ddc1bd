/*
 * Draws a text link, behind a feature flag, that opens the recovery page of the given API
 * environment.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { View } from 'react-native';
import { TvTouchableText } from 'kit';
import { capitalizeFirstLetter } from 'kit/utils/text';
import { Flag } from 'app/components/flags';
import { RECOVER_CREDENTIALS_URL, type ApiType } from 'app/config/environments';
import { useTranslate } from 'app/i18n/utils-provider';
import { showAddress } from 'app/platform/in-app-browser';

/** The page that recovers a forgotten user name or password, by API environment. */
export const marklogLoginLinks = RECOVER_CREDENTIALS_URL;

/**
 * The plain string is cast to ApiType, so it must be a key of marklogLoginLinks. The default
 * applies only to undefined.
 */
export const ForgotPassword = ({ environment = 'prod', style }: { environment?: string; style?: StyleProp<ViewStyle> }) => {
  const translate = useTranslate();
  // If the page can't be opened, the rejection is swallowed and the user sees no message.
  return (
    <Flag name={['login', 'forgotPassword']}>
      <View style={style}>
        <TvTouchableText onPress={() => void showAddress(marklogLoginLinks[environment as ApiType]).catch(() => undefined)}>
          {capitalizeFirstLetter(translate('login.forgotPassword'))}
        </TvTouchableText>
      </View>
    </Flag>
  );
};
