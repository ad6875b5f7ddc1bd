/*
 * Lays out a panel with free content above a separated bar of actions. The primary button is
 * always there, while the secondary action is a plain text link before it. Presses go straight to
 * the callbacks, and the card keeps no state.
 */
import type { ReactElement } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { AppText } from './app-text';
import { Button } from './button';
import { onGround } from './on-ground';
import { Panel } from './panel';
import { useAppTheme } from './use-app-theme';

export interface ActionCardProps {
  primaryActionLabel: string;
  onPrimaryAction: () => void;
  secondaryActionLabel?: string;
  /**
   * This callback decides whether the second action is drawn. A label without it shows nothing.
   */
  onSecondaryAction?: () => void;
  children?: ReactElement;
}

/** A panel with a button at the bottom, and optionally a second action next to it. */
export const ActionCard = ({
  primaryActionLabel,
  onPrimaryAction,
  secondaryActionLabel = '',
  onSecondaryAction,
  children,
}: ActionCardProps) => {
  const theme = useAppTheme();
  return (
    <Panel childrenStyle={styles.flush} style={styles.flush}>
      {children}
      <View style={[styles.bar, { borderColor: theme.LIST_SEPARATOR }]}>
        {onSecondaryAction ? (
          <TouchableOpacity accessibilityRole="button" hitSlop={12} onPress={onSecondaryAction} style={styles.secondary}>
            <AppText bold size="big" style={{ color: theme.nightMode ? theme.WHITE : onGround(theme.INFORMATIVE_BLUE, theme) }}>
              {secondaryActionLabel}
            </AppText>
          </TouchableOpacity>
        ) : null}
        <Button
          label={primaryActionLabel}
          labelStyle={{ fontSize: theme.FONT_BIG_SIZE }}
          onPress={onPrimaryAction}
          size="big"
          style={{ backgroundColor: theme.DARK_BLUE }}
        />
      </View>
    </Panel>
  );
};

/**
 * `flush` removes the side padding of the panel and its content, so the separator reaches both
 * edges, and the bar then adds 16 for its own buttons. Children have to bring their own side
 * padding. The secondary action may shrink, so a long label gives way to the primary button.
 */
const styles = StyleSheet.create({
  flush: { paddingHorizontal: 0 },
  bar: {
    borderTopWidth: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
    paddingTop: 8,
    marginTop: 8,
  },
  secondary: { flexShrink: 1, marginRight: 12 },
});
