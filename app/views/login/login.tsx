/*
 * Offers the ways into the app for a user without a session here: password, Google, Apple or a new
 * account. The password goes to the login thunk, whose progress and error come back through the
 * store to useSignInDialogs. After a success the root changes to 'security'.
 */
import { shallowEqual } from 'react-redux';
import { View } from 'react-native';
import { TvText } from 'kit';
import { ApiSwitch } from 'app/components/inputs/api-switch';
import { AppleSignInLogIn, GoogleSignInLogIn } from 'app/components/library/provider-buttons';
import { SignUp } from 'app/components/library/sign-up';
import { useTranslate } from 'app/i18n/utils-provider';
import { login } from 'app/state/authentication/sign-in';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import { setNavRoot } from 'app/state/native-nav/actions';
import type { RootState } from 'app/state/types';
import { Credentials } from './credentials';
import { useSignInDialogs } from './use-sign-in-dialogs';

export const loginSelector = ({ settings, user }: RootState) => ({
  apiType: settings.user.apiType,
  loginError: user.error,
  logging: user.logging ?? false,
});

/** The form and the buttons for a new sign-in. */
export const Login = ({ id }: { id: string }) => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const { apiType, loginError, logging } = useAppSelector(loginSelector, shallowEqual);
  // The hook is called here and not in Credentials, so it watches the shared sign-in state
  // whichever button started it.
  useSignInDialogs({
    loading: logging,
    error: loginError,
    onSuccess: () => dispatch(setNavRoot('security', true)),
  });
  // Landing can mount this block in two places, so the id also goes into the switch's selector:
  // 'login-block' gives 'api-switch-login-block'.
  return (
    <View testID={id}>
      <Credentials apiType={apiType} onLoginPress={(values) => void dispatch(login(values))} />
      <TvText style={{ textAlign: 'center' }}>{translate('global.or')}</TvText>
      <GoogleSignInLogIn />
      <AppleSignInLogIn />
      <SignUp environment={apiType} useApiType />
      <ApiSwitch selectorId={`api-switch-${id}`} />
    </View>
  );
};
