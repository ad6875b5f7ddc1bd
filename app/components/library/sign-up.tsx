/*
 * Shows a prompt with a link that opens the account creation page in the in-app browser. The page
 * depends on the API environment, which is either given directly or derived from the name of the
 * build.
 */
import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { TvText, TvTouchableText } from 'kit';
import { Flag } from '../flags';
import { CREATE_ACCOUNT_URL, type ApiType } from 'app/config/environments';
import { useTranslate } from 'app/i18n/utils-provider';
import { showAddress } from 'app/platform/in-app-browser';

interface SignUpProps {
  environment?: string;
  /** True when `environment` names an API environment, false when it names a build. */
  useApiType?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
}

/**
 * Translates build names to API environments. The two sets of names differ: "development" gives
 * "dev", but "dev" isn't a build name and falls back to "prod".
 */
const BUILDS: Readonly<Record<string, ApiType>> = { production: 'prod', qa: 'qa', development: 'dev' };

export const SignUp = ({ environment = 'production', useApiType = false, containerStyle }: SignUpProps) => {
  const translate = useTranslate();
  // With `useApiType`, the name is used as it is, without a check, so it must be a key of
  // `CREATE_ACCOUNT_URL`.
  const apiType = useApiType ? (environment as ApiType) : (BUILDS[environment] ?? 'prod');
  return (
    <Flag name={['login', 'signUpLink']}>
      <View style={[styles.row, containerStyle]}>
        <TvText>{translate('login.createAccount')}</TvText>
        <TvTouchableText onPress={() => void showAddress(CREATE_ACCOUNT_URL[apiType]).catch(() => undefined)}>
          {translate('login.signUp')}
        </TvTouchableText>
      </View>
    </Flag>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', alignItems: 'center', gap: 8, paddingVertical: 12 },
});
