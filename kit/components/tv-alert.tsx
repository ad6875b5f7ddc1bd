/*
 * Shows a message with an icon, a close button and, if it is to close by itself, a shrinking bar.
 * The bar is also the clock: it runs from 100 to 0 during the dismiss time, and its end callback
 * hides the alert, so there is no separate timer. The button and the bar both end in the same
 * `close`.
 */
import { useCallback, useState } from 'react';
import { TouchableOpacity, View } from 'react-native';
import type { ViewStyle } from 'react-native';
import { ICON_NAMES_FOR_VARIANTS } from '../constants/variants';
import type { StatusVariant } from '../constants/variants';
import { kitText } from '../texts';
import { useStyleSheet } from '../theme/style-sheets';
import { useTvThemeMode } from '../theme/theme-provider';
import type { TvTheme } from '../theme/types';
import { TvText } from '../typography';
import { readableColor } from '../utils/colors';
import { seconds } from '../utils/time';
import { variantColor } from '../utils/variant-color';
import { TouchArea } from './touch-area';
import { TvFlatCard } from './tv-flat-card';
import { TvIcon } from './tv-icon';
import { TvProgressBar } from './tv-progress-bar';

interface TvAlertProps {
  message: string;
  variant?: StatusVariant;
  /** Seconds until the alert closes, 30 by default. It stays open for any value that isn't a positive number. */
  timeForAutoDismiss?: number | boolean | null;
}

const createStyles = ({ colors, singleSpace, borderRadius, shadow }: TvTheme) => ({
  box: {
    backgroundColor: colors.surface,
    borderRadius: borderRadius.small,
    marginVertical: singleSpace,
    elevation: 5,
    ...shadow(),
  } as ViewStyle,
  card: { paddingVertical: singleSpace, borderRadius: borderRadius.small } as ViewStyle,
  message: { flexShrink: 1 },
});

/**
 * Converts seconds to milliseconds: 5 gives 5000. Null, booleans, NaN, zero and negative numbers
 * give 0, which means no bar and so no automatic closing. The type check is needed because `true`
 * would otherwise compare as 1 and pass for one second.
 */
export const getDismissTime = (time: TvAlertProps['timeForAutoDismiss']): number =>
  typeof time === 'number' && time > 0 ? seconds(time) : 0;

export const TvAlert = ({ message, variant = 'informative', timeForAutoDismiss = 30 }: TvAlertProps) => {
  const theme = useTvThemeMode();
  const styles = useStyleSheet(theme, createStyles);
  // Nothing sets this back to true. A closed alert stays hidden even if its message changes; to
  // show another one, the parent must mount a new instance, for example with a different key.
  const [isVisible, setIsVisible] = useState(true);
  // Stable, as is `endTime` below, so that a new render doesn't hand the running bar a different
  // callback.
  const close = useCallback(() => setIsVisible(false), []);
  // The bar also reports its end when the animation is interrupted. Only a bar that has run to its end closes the alert.
  const endTime = useCallback(({ finished }: { finished: boolean }) => finished && close(), [close]);
  // Must stay below all the hooks, since React requires the same hooks to run in every render.
  if (!isVisible) return null;
  // Icons need less contrast than text.
  const color = readableColor(variantColor(theme, variant), theme.colors.surface, 3);
  const dismissTime = getDismissTime(timeForAutoDismiss);
  // A variant without an icon name leaves the left slot undefined instead of drawing an empty
  // icon.
  const icon = ICON_NAMES_FOR_VARIANTS[variant];
  return (
    <View style={styles.box} role="alert" aria-live="polite">
      <TvFlatCard
        style={styles.card}
        left={icon ? <TvIcon name={icon} color={color} /> : undefined}
        right={
          <TouchableOpacity onPress={close} hitSlop={14} accessibilityRole="button" accessibilityLabel={kitText('close')}>
            <TvIcon name="close" size={18} />
            <TouchArea by={14} />
          </TouchableOpacity>
        }
      >
        <TvText style={styles.message}>{message}</TvText>
      </TvFlatCard>
      {dismissTime > 0 ? (
        <View aria-hidden importantForAccessibility="no-hide-descendants">
          <TvProgressBar barHeight={4} initial={100} progress={0} timing={dismissTime} progressColor={color} onEndAnimation={endTime} />
        </View>
      ) : null}
    </View>
  );
};
