/*
 * Lays out a root as a full-height column, with the screen area filling the space and the offline
 * banner beneath it. Errors in the children stop at the boundary around the screen area, so the
 * banner keeps working when a screen fails. The online flag is read from the store once and handed
 * to the banner as a prop.
 */
import { useEffect, useRef } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from 'app/components/library/app-text';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate } from 'app/services/navigation-ref';
import { useAppSelector } from 'app/state/hooks';
import { getBottomInset } from 'kit/utils/window';
import { capitalize } from 'kit/utils/text';
import { ScreenBoundary } from './screen-failure';

/** The banner at the bottom of every root while the application works offline. */
export const OfflineMessage = ({ online = true }: { online?: boolean }) => {
  const translate = useTranslate();
  const { NAV_DARK } = useAppTheme();
  // An undefined flag takes the default `true`, so an unset state shows no banner.
  if (online) return null;
  // The bottom padding is at least 8: an inset of 0 gives 8, an inset of 34 gives 34.
  return (
    <View
      style={[styles.offline, { backgroundColor: NAV_DARK, paddingBottom: Math.max(8, getBottomInset()) }]}
      accessibilityLiveRegion="polite"
      role="status"
    >
      <AppText style={styles.offlineText}>{capitalize(translate('netInfo.offlineModeActivated'))}</AppText>
    </View>
  );
};

export interface RootScreenProps {
  modalLoader?: boolean;
  children: ReactNode;
}

/** Opens the loader when `modalLoader` turns true. The loader closes itself. */
export const RootScreen = ({ modalLoader = false, children }: RootScreenProps) => {
  const online = useAppSelector((state) => state.app.online);
  const { openModal } = useNavigate();
  // Starts with the first prop value, so a root that mounts with `modalLoader` already true opens
  // nothing.
  const lastSeen = useRef(modalLoader);
  useEffect(() => {
    // Compare first, then store: the other order would make both values equal and the loader would
    // never open. The sequence false, true, true opens it once, at the second value.
    if (modalLoader && !lastSeen.current) openModal('Loader');
    lastSeen.current = modalLoader;
  }, [modalLoader, openModal]);
  return (
    <View style={styles.root}>
      <View style={styles.content}>
        <ScreenBoundary>{children}</ScreenBoundary>
      </View>
      <OfflineMessage online={online} />
    </View>
  );
};

const styles = StyleSheet.create({
  root: { flex: 1 },
  content: { flex: 1 },
  offline: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', paddingTop: 2 },
  offlineText: { color: '#FFFFFF', paddingHorizontal: 4 },
});
