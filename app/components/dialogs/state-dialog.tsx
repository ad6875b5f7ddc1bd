import { isValidElement, useRef } from 'react';
import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { StateDialogProps } from 'app/config/routes';
import { useNavigate } from 'app/services/navigation-ref';
import { useTranslate } from 'app/i18n/utils-provider';
import { TvBodyText, TvCardAlert } from 'kit';
import { usePopupFocus } from 'kit/utils/use-popup-focus';

/** Reports a result. It closes before it calls back, because the caller may open the next dialog. */
export const StateDialog = ({
  variant,
  title,
  subtitle,
  actionLabel,
  secondaryActionLabel,
  image,
  message,
  children,
  onAction,
  onSecondaryAction,
}: StateDialogProps) => {
  const { goBack } = useNavigate();
  const navigation = useNavigation();
  const dialog = useRef<View>(null);
  const translate = useTranslate();
  const closeThen = (callback?: () => void) => () => {
    // A second press while the dialog fades away must not save or delete twice.
    if (!navigation.isFocused()) return;
    goBack();
    callback?.();
  };
  usePopupFocus(true, dialog, closeThen());
  const body = isValidElement(children) ? children : message;
  const isExplained = variant !== 'error' || body || title || subtitle;
  return (
    // A long message on a small phone, or in large text, must not push the buttons off the screen.
    <ScrollView contentContainerStyle={styles.page} style={styles.fill}>
      <View ref={dialog} style={styles.dialog} tabIndex={-1}>
        <TvCardAlert
          visible
          variant={variant}
          title={title}
          subtitle={subtitle}
          actionLabel={actionLabel}
          secondaryActionLabel={secondaryActionLabel}
          image={image}
          onAction={closeThen(onAction)}
          onSecondaryAction={onSecondaryAction && closeThen(onSecondaryAction)}
        >
          {isValidElement(body) ? body : <TvBodyText>{isExplained ? body : translate('global.defaultError')}</TvBodyText>}
        </TvCardAlert>
      </View>
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  fill: StyleSheet.absoluteFill,
  dialog: { outlineStyle: 'solid', outlineWidth: 0 },
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
});
