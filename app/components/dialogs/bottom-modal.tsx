import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import { useContext, useRef } from 'react';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { TvCard, TvIconButton } from 'kit';
import { usePressShield } from 'kit/components/press-shield';
import { useTvThemeMode } from 'kit/theme/theme-provider';
import { useTranslate } from 'app/i18n/utils-provider';
import { usePopupFocus } from 'kit/utils/use-popup-focus';
import { getBottomInset, getStatusBarHeight } from 'kit/utils/window';
import { useRoomAboveKeyboard } from '../library/use-room-above-keyboard';

export interface BottomModalProps {
  visible?: boolean;
  /** The name of the sheet for screen readers. */
  label?: string;
  onClose: () => void;
  cardStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A sheet that covers its container. Place it last in the container, outside any scroll view. */
export const BottomModal = ({ visible = false, label, onClose, cardStyle, children }: BottomModalProps) => {
  const { colors, dark, singleSpace } = useTvThemeMode();
  const translate = useTranslate();
  const content = useRef<View>(null);
  // On a screen with a tab bar, the sheet ends at the bar and not at the edge of the screen.
  const isAboveTabs = useContext(BottomTabBarHeightContext) !== undefined;
  usePopupFocus(visible, content, onClose);
  const { container, onLayout, room } = useRoomAboveKeyboard(visible);
  usePressShield(visible);
  if (!visible) return null;
  return (
    <View ref={container} onLayout={onLayout} pointerEvents="box-none" style={styles.container}>
      <Pressable
        accessibilityLabel={translate('global.close')}
        accessibilityRole="button"
        onPress={onClose}
        // Keyboard users close the sheet with the button inside it.
        tabIndex={-1}
        style={[styles.backdrop, { backgroundColor: colors.backdrop }]}
      />
      <TvCard
        style={[
          styles.sheet,
          {
            paddingHorizontal: 2 * singleSpace,
            paddingTop: 2 * singleSpace,
            backgroundColor: dark ? colors.topSurface : '#F2F2F2',
          },
          cardStyle,
          room.height !== undefined && { bottom: room.covered, maxHeight: room.height - getStatusBarHeight() },
        ]}
      >
        <View ref={content} aria-label={label} role="dialog" style={styles.content} tabIndex={-1}>
          <TvIconButton accessibilityLabel={translate('global.close')} name="close" onPress={onClose} style={styles.close} />
          {children}
          {isAboveTabs || room.covered > 0 ? null : <View style={{ height: getBottomInset() }} />}
        </View>
      </TvCard>
    </View>
  );
};

const styles = StyleSheet.create({
  container: StyleSheet.absoluteFill,
  backdrop: { position: 'absolute', inset: 0 },
  sheet: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    width: '100%',
    borderRadius: 0,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
  },
  // Receives the focus only for the controls inside it, so it shows no outline.
  content: { flexShrink: 1, outlineStyle: 'solid', outlineWidth: 0 },
  close: { alignSelf: 'flex-end' },
});
