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
 * Waits with the user, as long as the work takes: no back button closes it. Closes itself when the global loader flag
 * turns off; otherwise its opener closes it.
 */
export const Loader = ({ title, subtitle, children }: LoaderProps) => {
  const modalLoader = useAppSelector((state) => state.nativeNav.modalLoader ?? true);
  const lastSeen = useRef(modalLoader);
  useEffect(() => {
    if (lastSeen.current && !modalLoader) closeLoader();
    lastSeen.current = modalLoader;
  }, [modalLoader]);
  const dialog = useRef<View>(null);
  // Whoever has sent a form with the Enter key would send it again.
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

// It only takes the focus, so that nothing beneath has it.
const styles = StyleSheet.create({ dialog: { outlineStyle: 'solid', outlineWidth: 0 } });
