/*
 * Collects a user name and password in a form and hands them to onLoginPress as plain strings: the
 * name is trimmed, the password stays as typed. The rules for both fields come from
 * createLoginForm. The link for forgotten credentials below the form gets the same API
 * environment.
 */
import { useState } from 'react';
import { TvButton, TvFieldConfig, TvForm } from 'kit';
import type { TextValues } from 'app/i18n/formatter';
import type { TextKey } from 'app/i18n/texts';
import { useTranslate } from 'app/i18n/utils-provider';
import { ForgotPassword } from './forgot-password';
import { useLandingStyles } from './landing-styles';
import { createLoginForm } from './login-form';

interface CredentialsProps {
  /**
   * Without this callback, a submit does nothing.
   */
  onLoginPress?: (values: { username: string; password: string }) => void;
  apiType: string;
}

const submitRole = { formRole: 'submit' };

export const Credentials = ({ onLoginPress, apiType }: CredentialsProps) => {
  const translate = useTranslate();
  const styles = useLandingStyles();
  // useState calls createLoginForm on the first render and keeps the result. A new form per render
  // would lose its state.
  const [form] = useState(createLoginForm);
  // Set on each render, so that the form's texts follow a change of language.
  form.setTranslator((key, values) => translate(key as TextKey, values as TextValues));
  return (
    <>
      <TvForm
        config={form}
        containerStyle={styles.form}
        // Keyboards add a blank after a word that they have suggested, and nobody sees it.
        onSubmit={({ username, password }) => onLoginPress?.({ username: String(username).trim(), password: String(password) })}
      >
        <TvFieldConfig
          name="username"
          autoCapitalize="none"
          autoCorrect={false}
          autoComplete="username"
          textContentType="username"
          returnKeyType="next"
          testID="username"
        />
        <TvFieldConfig
          name="password"
          autoCapitalize="none"
          autoComplete="current-password"
          textContentType="password"
          returnKeyType="go"
          testID="password"
        />
        <TvButton size="spread" style={styles.wideButton} label={translate('login.loginButton')} {...submitRole} />
      </TvForm>
      <ForgotPassword environment={apiType} style={styles.endOfLine} />
    </>
  );
};
