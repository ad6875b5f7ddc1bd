/*
 * Starts a masquerade as another person, chosen by either a user id or a member id, and ends it
 * again. The two inputs live in local state, while the masquerade, its error and the ids shown
 * below the form come from the store. An edit marks the form as touched, which switches on the
 * check that exactly one id is filled in; the submit button and its handler both depend on that
 * check. The message at the top prefers the server's text, then a general failure text, then the
 * result of the check.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { FormField } from 'app/components/inputs/form-field';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { Layout } from 'app/components/frame/layout';
import { AppText } from 'app/components/library/app-text';
import { Button } from 'app/components/library/button';
import { ErrorMessage } from 'app/components/library/error-message';
import { useTranslate } from 'app/i18n/utils-provider';
import { masqueradeResetError } from 'app/state/authentication/actions';
import { masquerade, MEMBER_ID, undoMasquerade, USER_ID } from 'app/state/authentication/masquerade';
import { useAppDispatch, useAppSelector, useSignedInId } from 'app/state/hooks';
import type { RootState } from 'app/state/types';

interface MasqueradeError {
  /**
   * Each level is optional, because a failure may come without a response or a body. The general
   * failure text is then used.
   */
  apiError?: { response?: { body?: { message?: string } } };
}

/** The id of the shown member. Until their profile is loaded, it is the id of the person who signed in. */
const selectMemberId = ({ profiles, user }: RootState): string => {
  // The profiles are keyed by text, hence `String(user.id)`. The result is text too: a member id
  // of 123 becomes '123', and when both sources lack one it becomes '' instead of 'undefined'.
  const shown = profiles[String(user.id)]?.profile as { memberId?: string | number } | undefined;
  return String(shown?.memberId ?? user.memberId ?? '');
};

/**
 * Returns the last part of a translation key, or undefined if exactly one id is given: ('12', '')
 * gives undefined, ('12', '34') gives 'bothFieldsProvided' and ('', '') gives 'emptyFields'.
 */
const checkTarget = (userId: string, memberId: string): string | undefined => {
  if (userId && memberId) return 'bothFieldsProvided';
  return userId || memberId ? undefined : 'emptyFields';
};

export const MasqueradeSettings = () => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const isActive = useAppSelector(({ user }) => Boolean(user.masquerade));
  const shownUserId = useSignedInId();
  const shownMemberId = useAppSelector(selectMemberId);
  const error = useAppSelector(({ user }) => user.masqueradeError as MasqueradeError | null);
  const [userId, setUserId] = useState('');
  const [memberId, setMemberId] = useState('');
  const [isTouched, setIsTouched] = useState(false);
  // Nothing happens on mount. The cleanup clears the stored error when the screen closes, so that
  // the next visit doesn't begin with an old message.
  useEffect(() => () => void dispatch(masqueradeResetError()), [dispatch]);

  // The check waits for the first edit, so that a freshly opened form doesn't complain about empty
  // fields.
  const problem = isTouched ? checkTarget(userId, memberId) : undefined;
  const message =
    error?.apiError?.response?.body?.message ||
    (error && translate('masquerade.error.getMasqueradeFailed')) ||
    (problem && translate(`masquerade.error.invalid.${problem}`));

  // Trimming on every change means that input of only spaces counts as empty. A null or undefined
  // value becomes ''.
  const changeTo = (set: (text: string) => void) => (text: unknown) => {
    setIsTouched(true);
    set(String(text ?? '').trim());
  };
  const submit = () => {
    // Past this condition exactly one id is filled in, so a non-empty `userId` is enough to choose
    // the target type.
    if (isTouched && !problem) void dispatch(masquerade({ userId, memberId, targetType: userId ? USER_ID : MEMBER_ID }));
  };
  const disengage = () => {
    void dispatch(undoMasquerade());
    setUserId('');
    setMemberId('');
    // Has to go together with clearing the fields: two empty fields in a touched form would show
    // the 'emptyFields' message.
    setIsTouched(false);
  };
  return (
    <Layout title={translate('masquerade.sceneTitle')} leftAction={<GoBackBtn />}>
      <ScrollView keyboardShouldPersistTaps="handled">
        <ErrorMessage inline message={message} />
        <View style={styles.column}>
          <AppText>{translate('masquerade.infoLabel')}</AppText>
          <FormField
            type="text"
            icon="person"
            keyboardType="number-pad"
            label={translate('global.userId')}
            placeholder={translate('masquerade.userIdPlaceholder')}
            value={userId}
            onChange={changeTo(setUserId)}
          />
          <FormField
            type="text"
            icon="card-membership"
            keyboardType="number-pad"
            label={translate('global.memberId')}
            placeholder={translate('masquerade.memberIdPlaceholder')}
            value={memberId}
            onChange={changeTo(setMemberId)}
          />
          <Button
            color="blue"
            newBorderRadius
            label={translate('global.submit')}
            disabled={!isTouched || Boolean(problem)}
            onPress={submit}
          />
          {isActive ? (
            <>
              <AppText style={styles.centred}>{translate('masquerade.selectedUserId', { userId: String(shownUserId) })}</AppText>
              <AppText style={styles.centred}>{translate('masquerade.selectedMemberId', { memberId: shownMemberId })}</AppText>
              <Button color="red" newBorderRadius label={translate('masquerade.disengage')} onPress={disengage} />
            </>
          ) : null}
        </View>
      </ScrollView>
    </Layout>
  );
};

const styles = StyleSheet.create({
  column: { width: '100%', maxWidth: 560, alignSelf: 'center', padding: 16, gap: 16 },
  centred: { textAlign: 'center' },
});
