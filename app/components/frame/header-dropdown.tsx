/*
 * Covers its parent with three stacked areas: a clear strip over the header, the sheet with the
 * children, and a dark veil at the bottom. It has no open state of its own: it is open for as long
 * as it is rendered. Both outer areas and the popup hook report to the same `onClose`, and the
 * parent then has to stop rendering it.
 */
import { useRef } from 'react';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useTranslate } from 'app/i18n/utils-provider';
import { usePopupFocus } from 'kit/utils/use-popup-focus';
import { useAppTheme } from '../library/use-app-theme';

export interface HeaderDropdownProps {
  /** The name of the sheet for screen readers. */
  label?: string;
  onClose?: () => void;
  children?: ReactNode;
}

const noAction = () => undefined;

/** A sheet below the header. Tapping above or below the sheet closes it. */
export const HeaderDropdown = ({ label, onClose = noAction, children }: HeaderDropdownProps) => {
  const translate = useTranslate();
  // The heights follow the theme: a `STATUSBAR_HEIGHT` of 24 makes the top strip 80 high, and a
  // `TAB_BAR_HEIGHT` of 50 makes the veil 100. The sheet takes what is left.
  const { LAYOUT_BACKGROUND, STATUSBAR_HEIGHT, TAB_BAR_HEIGHT } = useAppTheme();
  const close = translate('global.close');
  const sheet = useRef<View>(null);
  usePopupFocus(true, sheet, onClose);
  return (
    <View style={styles.cover}>
      <Pressable
        accessibilityLabel={close}
        accessibilityRole="button"
        onPress={onClose}
        style={{ height: 56 + STATUSBAR_HEIGHT }}
        testID="header-dropdown-top"
      />
      <View ref={sheet} aria-label={label} role="dialog" tabIndex={-1} style={[styles.sheet, { backgroundColor: LAYOUT_BACKGROUND }]}>
        {children}
      </View>
      <Pressable
        accessibilityLabel={close}
        accessibilityRole="button"
        onPress={onClose}
        style={[styles.veil, { height: TAB_BAR_HEIGHT * 2 }]}
        testID="header-dropdown-bottom"
      />
    </View>
  );
};

/**
 * The sheet can receive focus from code because of its `tabIndex` of -1, and the outline of width
 * 0 keeps browsers from drawing a ring around it. `overflow` clips the children to the round
 * corners.
 */
const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, flexDirection: 'column' },
  sheet: { flex: 1, borderRadius: 16, overflow: 'hidden', elevation: 2, outlineStyle: 'solid', outlineWidth: 0 },
  veil: { backgroundColor: '#00000030', flexShrink: 1, zIndex: 3, elevation: 3 },
});
