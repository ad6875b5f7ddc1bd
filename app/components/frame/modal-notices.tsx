/*
 * Builds three modals from one private layout: an icon, a title, optional content and a single red
 * button. The exported components choose the icon, its colour and the texts, and pass the close
 * callback down. None of them keeps state, so a modal stays until its parent stops rendering it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { useTranslate } from 'app/i18n/utils-provider';
import { AppText } from '../library/app-text';
import { Button } from '../library/button';
import { Icon } from '../library/icon';
import { useAppTheme } from '../library/use-app-theme';
import { ModalFrame, ModalTitle } from './modal-frame';

interface NoticeProps {
  icon: string;
  iconColor: string;
  title?: string;
  buttonLabel: string;
  onClose: () => void;
  style?: StyleProp<ViewStyle>;
  /**
   * Drawn between the title and the button.
   */
  children?: ReactNode;
}

/**
 * The close callback is wrapped so that it's called without arguments. Passed on directly, it
 * would receive whatever the button hands to its press handler.
 */
const Notice = ({ icon, iconColor, title, buttonLabel, onClose, style, children }: NoticeProps) => (
  <ModalFrame style={style}>
    <View style={styles.icon}>
      <Icon name={icon} size={60} style={{ color: iconColor }} />
    </View>
    <ModalTitle>{title}</ModalTitle>
    {children}
    <Button color="red" label={buttonLabel} onPress={() => onClose()} />
  </ModalFrame>
);

export interface ModalErrorProps {
  title?: string;
  /**
   * Left out or empty, it becomes the translated OK.
   */
  confirmLabel?: string;
  style?: StyleProp<ViewStyle>;
  onClose: () => void;
}

/**
 * The title isn't replaced when it's missing: the layout then gets an empty string, and the icon
 * and button still show.
 */
export const ModalError = ({ title = '', confirmLabel = '', style, onClose }: ModalErrorProps) => {
  const translate = useTranslate();
  const { PRIMARY } = useAppTheme();
  return (
    <Notice
      buttonLabel={confirmLabel || translate('global.ok')}
      icon="report-problem"
      iconColor={PRIMARY}
      onClose={onClose}
      style={style}
      title={title}
    />
  );
};

export interface ModalSuccessProps {
  title?: string;
  onClose: () => void;
}

/**
 * Unlike the error modal, it takes no label or style from outside; the button says OK in the
 * user's language.
 */
export const ModalSuccess = ({ title = '', onClose }: ModalSuccessProps) => {
  const translate = useTranslate();
  const { PRIMARY } = useAppTheme();
  return (
    <Notice buttonLabel={translate('global.ok')} icon="done" iconColor={PRIMARY} onClose={onClose} title={title} />
  );
};

/**
 * No title can be given here, because both texts are fixed translations.
 */
export interface ModalSaveOfflineProps {
  style?: StyleProp<ViewStyle>;
  onClose: () => void;
}

/** Tells that a change waits on the device until there is a network again. */
export const ModalSaveOffline = ({ style, onClose }: ModalSaveOfflineProps) => {
  const translate = useTranslate();
  // The icon has the text colour instead of the primary colour that the error and success icons
  // use.
  const { TEXT } = useAppTheme();
  return (
    <Notice
      buttonLabel={translate('global.ok')}
      icon="signal-wifi-off"
      iconColor={TEXT}
      onClose={onClose}
      style={style}
      title={translate('netInfo.modalTitle')}
    >
      <AppText style={styles.description}>{translate('netInfo.modalDescription')}</AppText>
    </Notice>
  );
};

const styles = StyleSheet.create({
  icon: { alignItems: 'center', marginBottom: 12 },
  description: { textAlign: 'center', marginBottom: 18 },
});
