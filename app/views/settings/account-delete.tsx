/*
 * Provides the settings row that deletes the account, guarded by two dialogs. Pressing the row
 * runs explain, its action opens askAgain, and only the action of that second dialog runs remove.
 * The outcome is then reported in a third dialog.
 */
import { StyleSheet, View } from 'react-native';
import { TvText } from 'kit';
import { fonts } from 'kit/theme/fonts';
import { useTvThemeMode } from 'kit/theme/theme-provider';
import { FormField } from 'app/components/inputs/form-field';
import { useTranslate } from 'app/i18n/utils-provider';
import { openModal } from 'app/services/navigation-ref';
import { deleteAccount } from 'app/state/authentication/sign-out';
import { useAppDispatch } from 'app/state/hooks';
import { capitalize } from 'kit/utils/text';

/**
 * The dialog renders this element outside the settings row, so it reads the translations and the
 * theme with its own hooks.
 */
const Consequences = () => {
  const translate = useTranslate();
  const { colors } = useTvThemeMode();
  const point = (text: string) => (
    <View style={[styles.point, { borderLeftColor: colors.informative }]}>
      <TvText>{text}</TvText>
    </View>
  );
  return (
    <View style={styles.consequences}>
      <TvText style={styles.bold}>{translate('settings.deleteAccount.deleteAccountWill')}</TvText>
      {point(translate('settings.deleteAccount.deleteAccountPoint1'))}
      {point(translate('settings.deleteAccount.deleteAccountPoint2'))}
      <TvText>{translate('settings.deleteAccount.note')}</TvText>
    </View>
  );
};

/** Explains what will be lost, asks again, and then deletes the account. Nothing is sent before the second confirmation. */
export const AccountDelete = () => {
  const translate = useTranslate();
  const dispatch = useAppDispatch();
  // This row is gone when the answer arrives, so the dialogs must not depend on this screen.
  const remove = async () => {
    // openModal is imported directly and doesn't come from a hook, so it still works after this
    // row has unmounted.
    try {
      await dispatch(deleteAccount());
      openModal('StateDialog', {
        variant: 'confirmation',
        title: translate('settings.deleteAccount.message.success'),
        actionLabel: translate('settings.deleteAccount.message.ok'),
      });
    } catch {
      // Any failure gets the same general message, because the error itself isn't read.
      openModal('StateDialog', {
        variant: 'error',
        message: translate('global.defaultError'),
        actionLabel: translate('global.ok'),
      });
    }
  };
  const askAgain = () =>
    openModal('StateDialog', {
      variant: 'warning',
      title: translate('settings.deleteAccount.message.title'),
      actionLabel: translate('settings.deleteAccount.message.yes'),
      // The promise can be ignored, because remove catches a failed deletion itself.
      onAction: () => void remove(),
      secondaryActionLabel: translate('settings.deleteAccount.message.cancel'),
      onSecondaryAction: () => undefined,
    });
  const explain = () =>
    openModal('StateDialog', {
      variant: 'informative',
      title: capitalize(translate('settings.deleteAccount.title')),
      message: <Consequences />,
      actionLabel: translate('settings.deleteAccount.deleteAccount'),
      onAction: askAgain,
      secondaryActionLabel: translate('settings.deleteAccount.cancel'),
      // Cancelling has nothing to undo, since no request has been made at this point.
      onSecondaryAction: () => undefined,
    });
  return <FormField icon="person-remove" label={capitalize(translate('settings.deleteAccount.title'))} onPress={explain} type="link" />;
};

const styles = StyleSheet.create({
  consequences: { gap: 12 },
  bold: fonts.bold,
  point: { borderLeftWidth: 3, paddingLeft: 12 },
});
