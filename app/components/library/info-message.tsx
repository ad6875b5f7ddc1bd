/*
 * Shows a banner with an icon, optional texts and up to two buttons. It keeps no state: a button
 * only calls its handler, and the banner stays until the parent sets `hidden` or stops rendering
 * it.
 */
import { memo } from 'react';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { AppText } from './app-text';
import { Button } from './button';
import { Icon } from './icon';
import { useAppTheme } from './use-app-theme';

export interface InfoMessageProps {
  /**
   * A handler or an `icon` that the parent creates anew in each render makes the memoised banner
   * render again.
   */
  onAccept: () => void;
  acceptLabel?: string;
  onDismiss?: () => void;
  dismissLabel?: string;
  hideDissmiss?: boolean;
  title?: string;
  message?: string;
  icon?: ReactElement;
  hidden?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
}

/**
 * Shared by all banners without `onDismiss`, so the default is the same function in each render.
 */
const noAction = () => undefined;

/** A banner with a message that the user can accept or dismiss. */
export const InfoMessage = memo(function InfoMessage({
  onAccept,
  acceptLabel = 'accept',
  onDismiss = noAction,
  dismissLabel = 'dismiss',
  hideDissmiss = false,
  title,
  message,
  icon,
  hidden = false,
  containerStyle,
}: InfoMessageProps) {
  const { BACKGROUND, BLUE } = useAppTheme();
  // Must stay below the hook, because React needs the same hooks in each render, hidden or not.
  if (hidden) return null;
  return (
    <View style={[styles.banner, { backgroundColor: BACKGROUND, borderLeftColor: BLUE }, containerStyle]}>
      <View style={styles.row}>
        {icon ?? <Icon name="info" size={20} style={{ color: BLUE }} />}
        <View style={styles.texts}>
          {title ? <AppText size="large">{title}</AppText> : null}
          {message ? <AppText style={styles.message}>{message}</AppText> : null}
        </View>
      </View>
      <View style={styles.buttons}>
        {hideDissmiss ? null : <Button color="clearLightBlue" label={dismissLabel} onPress={onDismiss} size="small" />}
        <Button color="clearLightBlue" label={acceptLabel} onPress={onAccept} size="small" />
      </View>
    </View>
  );
});

/**
 * `space-between` keeps the buttons at the bottom edge when short texts leave room within the
 * minimum height.
 */
const styles = StyleSheet.create({
  banner: { minHeight: 96, borderLeftWidth: 8, marginBottom: 1, padding: 12, justifyContent: 'space-between' },
  row: { flexDirection: 'row' },
  texts: { flex: 1, marginLeft: 12 },
  message: { lineHeight: 18 },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', marginTop: 8 },
});
