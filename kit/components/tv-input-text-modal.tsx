/*
 * Pairs a field in the page with a second one in a window over it. Pressing the first opens the
 * window; once that is visible, the focus moves to its field, and the end of editing or a press on
 * the backdrop closes it. Both fields get the same props, so they show the same text only if the
 * caller feeds `onChangeText` back into `value`.
 */
import { useEffect, useRef, useState } from 'react';
import { KeyboardAvoidingView, Platform, StyleSheet, TouchableOpacity, View } from 'react-native';
import { colors } from '../theme/colors';
import { useTvThemeMode } from '../theme/theme-provider';
import { useInteractions } from '../utils/interactions';
import { PopupWindow } from './popup-window';
import { TvInputText } from './tv-input-text';
import type { InputTextHandle, TvInputTextProps } from './tv-input-text';

const FOCUS_DELAY = 100;
/** Long enough for the browser to return the focus to the field after the window has closed. */
const RETURN_TIME = 300;

/** A text field that opens a full-screen window for typing, where the keyboard covers nothing. */
export const TvInputTextModal = (props: TvInputTextProps) => {
  const { alpha, spacing } = useTvThemeMode();
  const [isOpen, setIsOpen] = useState(false);
  const [inline, setInline] = useInteractions<InputTextHandle>();
  const [entry, setEntry] = useInteractions<InputTextHandle>();
  const closedAt = useRef(0);
  // The window below keeps the focus until this one is visible.
  const [isShown, setIsShown] = useState(false);

  const open = () => {
    // If the window closed at 1000, a press at 1300 is ignored and one at 1301 opens it.
    if (props.editable !== false && Date.now() - closedAt.current > RETURN_TIME) setIsOpen(true);
  };
  // Can run twice for one closing, as a backdrop press may also end the editing; that only renews
  // `closedAt`.
  const close = () => {
    closedAt.current = Date.now();
    setIsOpen(false);
    setIsShown(false);
  };

  // Waits for both the visible window and the handle of its field. The cleanup cancels the focus
  // if the window closes within the delay.
  useEffect(() => {
    if (!isShown || !entry.focus) return undefined;
    inline.blur?.();
    const timer = setTimeout(entry.focus, FOCUS_DELAY);
    return () => clearTimeout(timer);
  }, [entry, inline, isShown]);

  return (
    <>
      {/* Keyboard users type directly into this field. */}
      <TvInputText {...props} onPress={open} autoFocus={false} interactionsRef={setInline} />
      <PopupWindow
        visible={isOpen}
        onShow={() => setIsShown(true)}
        onRequestClose={close}
        presentationStyle="overFullScreen"
        animationType={Platform.OS === 'web' ? 'none' : 'fade'}
      >
        <KeyboardAvoidingView behavior="padding" style={styles.modal}>
          <TouchableOpacity
            accessible={false}
            focusable={false}
            activeOpacity={0.9}
            onPress={close}
            style={[styles.backdrop, { padding: spacing(2), backgroundColor: alpha(colors.grayScale.gray8, 0.5) }]}
          >
            <View>
              <TvInputText
                {...props}
                onEndEditing={(event) => {
                  props.onEndEditing?.(event);
                  close();
                }}
                interactionsRef={setEntry}
              />
            </View>
          </TouchableOpacity>
        </KeyboardAvoidingView>
      </PopupWindow>
    </>
  );
};

/**
 * The field sits at the bottom, just above the padding that makes room for the keyboard.
 */
const styles = StyleSheet.create({
  modal: { flex: 1 },
  backdrop: { flex: 1, flexDirection: 'column', justifyContent: 'flex-end' },
});
