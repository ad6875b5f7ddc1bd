/*
 * Draws the kit's loading alert for as long as it is mounted and watches the store's `modalLoader`
 * flag, remembering its previous value to notice when it turns off.
 */
import { useEffect, useRef } from 'react';
import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { useNavigate } from 'app/services/navigation-ref';
import { useAppSelector } from 'app/state/hooks';
import { TvLoadingAlert } from 'kit';

type LoaderProps = Partial<Omit<ComponentProps<typeof TvLoadingAlert>, 'visible'>>;

/** Waits with the user. Closes itself when the global loader flag turns off; otherwise its opener closes it. */
export const Loader = ({ title, subtitle, children }: LoaderProps) => {
  // A flag that is not set counts as on, so a later `false` closes the loader.
  const modalLoader = useAppSelector((state) => state.nativeNav.modalLoader ?? true);
  const { goBack } = useNavigate();
  const lastSeen = useRef(modalLoader);
  useEffect(() => {
    // Closing needs a change from on to off. A loader that mounts while the flag is already off
    // stays open.
    if (lastSeen.current && !modalLoader) goBack();
    lastSeen.current = modalLoader;
  }, [modalLoader, goBack]);
  return (
    <View testID="loadingAlert">
      <TvLoadingAlert visible title={title} subtitle={subtitle}>
        {children}
      </TvLoadingAlert>
    </View>
  );
};
