import { useEffect, useRef } from 'react';
import type { ComponentProps } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { closeLoader } from 'app/services/close-dialogs';
import { useAppSelector } from 'app/state/hooks';
import { TvLoadingAlert } from 'kit';
import { usePopupFocus } from 'kit/utils/use-popup-focus';

type LoaderProps = Partial<Omit<ComponentProps<typeof TvLoadingAlert>, 'visible'>>;

const stay = () => undefined;

/**
 * Stays open until the work is done, even if the user presses back. It closes itself when the global loader flag turns
 * off. Without that flag, the code that opened it closes it.
 */
export const Loader = ({ title, subtitle, children }: LoaderProps) => {
  const modalLoader = useAppSelector((state) => state.nativeNav.modalLoader ?? true);
  const lastSeen = useRef(modalLoader);
  useEffect(() => {
    if (lastSeen.current && !modalLoader) closeLoader();
    lastSeen.current = modalLoader;
  }, [modalLoader]);
  const dialog = useRef<View>(null);
  // Removes the focus from the form. Otherwise, pressing Enter again would send it twice.
  useEffect(() => Keyboard.dismiss(), []);
  usePopupFocus(true, dialog, stay);
  return (
    <View ref={dialog} style={styles.dialog} tabIndex={-1} testID="loadingAlert">
      <TvLoadingAlert visible title={title} subtitle={subtitle}>
        {children}
      </TvLoadingAlert>
    </View>
  );
};

// Receives the focus only to take it from the content below, so it shows no outline.
const styles = StyleSheet.create({ dialog: { outlineStyle: 'solid', outlineWidth: 0 } });
