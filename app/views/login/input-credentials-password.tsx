/*
 * Asks for the password of a user whose name is already known, and passes both to login. The
 * password lives in local state and goes away with the component. The parent supplies the styles
 * of the button and the link, so it decides how they line up with its other controls.
 */
import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { TvButton, TvInputPassword } from 'kit';
import { useTranslate } from 'app/i18n/utils-provider';
import { ForgotPassword } from './forgot-password';

interface InputCredentialsPasswordProps {
  username: string;
  login: (credentials: { username: string; password: string }) => void;
  apiType: string;
  controlStyle: StyleProp<ViewStyle>;
  forgotPasswordStyle: StyleProp<ViewStyle>;
}

export const InputCredentialsPassword = (props: InputCredentialsPasswordProps) => {
  const { username, login, apiType, controlStyle, forgotPasswordStyle } = props;
  const translate = useTranslate();
  const [password, setPassword] = useState('');
  // The keyboard's go key and the button share this function. It neither trims nor checks the
  // password, so an empty field reaches login as ''.
  const submit = () => login({ username, password });
  return (
    <>
      <TvInputPassword
        testID="password"
        autoCapitalize="none"
        autoComplete="current-password"
        textContentType="password"
        label={translate('login.password.label')}
        placeholder={translate('login.password.placeholder')}
        value={password}
        onChangeText={setPassword}
        onSubmitEditing={submit}
        returnKeyType="go"
        containerStyle={{ marginVertical: 8, marginHorizontal: 4 }}
      />
      <TvButton size="spread" style={controlStyle} label={translate('login.loginButton')} onPress={submit} />
      <ForgotPassword environment={apiType} style={forgotPasswordStyle} />
    </>
  );
};
