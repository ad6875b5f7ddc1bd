/*
 * Shows whose PIN is wanted and collects it in local state. It doesn't verify the PIN: onDone
 * passes it to the parent, which unlocks the session online or offline.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { TvButton, TvIcon, TvInputPassword } from 'kit';
import { useTranslate } from 'app/i18n/utils-provider';
import type { StoredSession } from 'app/state/authentication/types';
import { capitalizeFirstLetter } from 'kit/utils/text';
import type { LandingStyles } from './landing-styles';
import { LoginTitles } from './login-titles';
import { UserCard } from './users-list';

interface PinEntryProps {
  user: StoredSession;
  styles: LandingStyles;
  /**
   * Gets a PIN of at least one character. Its length isn't checked further.
   */
  onDone: (accessPin: string) => void;
}

/** Asks a user of this device for their access PIN. */
export const PinEntry = ({ user, styles, onDone }: PinEntryProps) => {
  const translate = useTranslate();
  const [accessPin, setAccessPin] = useState('');
  // The keyboard closes even if the field is empty, but onDone isn't called then. The PIN stays a
  // string, so '0000' counts as filled and keeps its zeros.
  const finish = () => {
    Keyboard.dismiss();
    if (accessPin) onDone(accessPin);
  };
  // The wide letter spacing applies only once something is typed, so an empty field keeps its
  // normal spacing.
  return (
    <>
      <LoginTitles caption={translate('login.pinSubtitle')} />
      <UserCard user={user} styles={styles} />
      <TvInputPassword
        testID="loginPIN"
        label={capitalizeFirstLetter(translate('global.accessPin'))}
        value={accessPin}
        onChangeText={setAccessPin}
        onSubmitEditing={finish}
        keyboardType="number-pad"
        inputMode="numeric"
        autoComplete="off"
        autoFocus
        showVisibilityIcon={false}
        returnKeyType="go"
        rightChildren={<TvIcon name="dialpad" />}
        containerStyle={{ marginVertical: 16, marginHorizontal: 4 }}
        {...(accessPin ? { letterSpacing: 8 } : {})}
      />
      <TvButton size="spread" style={styles.wideButton} label={translate('global.done')} onPress={finish} />
    </>
  );
};
