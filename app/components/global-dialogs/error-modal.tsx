/*
 * Shows one error as a modal card with an icon, a text and a single button. The error code selects
 * the text through the translator, which also receives `extraData`. The button leaves the card,
 * and for a fatal error the same press dispatches `logout` as well.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslate } from 'app/i18n/utils-provider';
import type { TextValues } from 'app/i18n/formatter';
import { useNavigate } from 'app/services/navigation-ref';
import { logout } from 'app/state/authentication/sign-out';
import { useAppDispatch } from 'app/state/hooks';
import { ModalCard } from '../frame/modal-card';
import { AppText } from '../library/app-text';
import { Button } from '../library/button';
import { Icon } from '../library/icon';
import { useAppTheme } from '../library/use-app-theme';

export interface ErrorModalProps {
  errorCode?: string;
  extraData?: TextValues;
  /** The only way on is a new sign-in. */
  fatalError?: boolean;
}

export const ErrorModal = ({ errorCode = '', extraData, fatalError = false }: ErrorModalProps) => {
  const translate = useTranslate();
  const dispatch = useAppDispatch();
  const { goBack } = useNavigate();
  const { PRIMARY } = useAppTheme();
  // A code of `timeout`, for example, looks up `app.error.timeout`. If the result is empty, the
  // text block is left out and the card still shows its icon and button.
  const text = translate(`app.error.${errorCode}`, extraData);
  const close = () => {
    // Leaving comes first, so `goBack` works on the navigation state from before the sign-out is
    // dispatched.
    goBack();
    if (fatalError) dispatch(logout());
  };
  return (
    <ModalCard>
      <View style={styles.content}>
        <Icon name="report-problem" size={60} color={PRIMARY} />
        {text ? (
          <AppText bold style={styles.text}>
            {text}
          </AppText>
        ) : null}
        <Button color="red" label={fatalError ? 'Go to Login' : translate('global.ok')} onPress={close} />
      </View>
    </ModalCard>
  );
};

const styles = StyleSheet.create({
  content: { gap: 16, maxWidth: 420 },
  text: { fontSize: 16, textAlign: 'center' },
});
