/*
 * Builds a dialog card from `ModalFrame` and `ModalTitle`, with the caller's content below the
 * title. The close button only calls `onClose`, so the caller has to hide the dialog.
 */
import type { ReactNode } from 'react';
import { StyleSheet, TouchableOpacity } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { useTranslate } from 'app/i18n/utils-provider';
import { Icon } from '../library/icon';
import { useAppTheme } from '../library/use-app-theme';
import { ModalFrame, ModalTitle } from './modal-frame';

export interface ModalCustomProps {
  title?: string;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  shouldShowCloseButton?: boolean;
  /**
   * May be missing even when the close button is shown. Pressing the button then does nothing.
   */
  onClose?: () => void;
}

/** A card for any content, with an optional close button in the corner. */
export const ModalCustom = ({ title, children, style, shouldShowCloseButton = false, onClose }: ModalCustomProps) => {
  const translate = useTranslate();
  const { WARM_GRAY } = useAppTheme();
  return (
    <ModalFrame style={style}>
      {shouldShowCloseButton ? (
        <TouchableOpacity
          accessibilityLabel={translate('global.close')}
          accessibilityRole="button"
          hitSlop={10}
          onPress={onClose}
          style={styles.close}
          testID="modal-close"
        >
          <Icon name="clear" size={24} style={{ color: WARM_GRAY, fontWeight: 'bold' }} />
        </TouchableOpacity>
      ) : null}
      <ModalTitle>{title}</ModalTitle>
      {children}
    </ModalFrame>
  );
};

/**
 * The close button comes before the title and the content in the tree, so `zIndex` is what keeps
 * it above them.
 */
const styles = StyleSheet.create({
  close: { position: 'absolute', top: 8, right: 8, zIndex: 1 },
});
