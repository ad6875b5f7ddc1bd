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

const Consequences = () => {
  const translate = useTranslate();
  const { colors } = useTvThemeMode();
  const point = (key: string) => (
    <View style={[styles.point, { borderLeftColor: colors.informative }]}>
      <TvText>{translate(`settings.deleteAccount.${key}`)}</TvText>
    </View>
  );
  return (
    <View style={styles.consequences}>
      <TvText style={styles.bold}>{translate('settings.deleteAccount.deleteAccountWill')}</TvText>
      {point('deleteAccountPoint1')}
      {point('deleteAccountPoint2')}
      <TvText>{translate('settings.deleteAccount.note')}</TvText>
    </View>
  );
};

/** Tells what is lost, asks once more, then deletes. Nothing is sent before the second answer. */
export const AccountDelete = () => {
  const translate = useTranslate();
  const dispatch = useAppDispatch();
  const text = (key: string) => translate(`settings.deleteAccount.${key}`);
  // The row is gone by the time the answer comes: the dialogs belong to the application, not to this screen.
  const remove = async () => {
    try {
      await dispatch(deleteAccount());
      openModal('StateDialog', { variant: 'confirmation', title: text('message.success'), actionLabel: text('message.ok') });
    } catch {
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
      title: text('message.title'),
      actionLabel: text('message.yes'),
      onAction: () => void remove(),
      secondaryActionLabel: text('message.cancel'),
      onSecondaryAction: () => undefined,
    });
  const explain = () =>
    openModal('StateDialog', {
      variant: 'informative',
      title: capitalize(text('title')),
      message: <Consequences />,
      actionLabel: text('deleteAccount'),
      onAction: askAgain,
      secondaryActionLabel: text('cancel'),
      onSecondaryAction: () => undefined,
    });
  return <FormField icon="person-remove" label={capitalize(text('title'))} onPress={explain} type="link" />;
};

const styles = StyleSheet.create({
  consequences: { gap: 12 },
  bold: fonts.bold,
  point: { borderLeftWidth: 3, paddingLeft: 12 },
});
