/*
 * Shows a value between two buttons that step backwards and forwards. The value comes from the
 * caller and is handed to the child element; a press only calls onPrevious or onNext, and the
 * display changes once the caller passes a new value. Both buttons come from one helper, which
 * differs only in side, content and callback.
 */
import { cloneElement, isValidElement } from 'react';
import type { ReactNode } from 'react';
import { TouchableOpacity } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { useStyleSheet } from '../theme/style-sheets';
import { useTvThemeMode } from '../theme/theme-provider';
import type { TvTheme } from '../theme/types';
import { TvBadge } from './tv-badge';
import { TvFlatCard } from './tv-flat-card';

/**
 * Also the label that screen readers announce for the button, not just a key.
 */
export const PREVIOUS = 'previous';
export const NEXT = 'next';

/**
 * `true` disables both buttons and a side only that one, as when the first or last value is
 * reached.
 */
export type DisabledSide = boolean | typeof PREVIOUS | typeof NEXT;

export interface TvSequencePickerProps {
  onPrevious: () => void;
  onNext: () => void;
  /** Passed to the child as `value`. */
  value: unknown;
  /**
   * Must be a single element. Plain text or several children show nothing, since there is no one
   * element to receive the value.
   */
  children?: ReactNode;
  /** The name of an icon, or an element. */
  previous?: ReactNode;
  next?: ReactNode;
  disabled?: DisabledSide;
  style?: StyleProp<ViewStyle>;
}

const createStyles = ({ roundness, singleSpace }: TvTheme) => ({
  card: {
    justifyContent: 'center' as const,
    alignItems: 'center' as const,
    borderRadius: roundness,
    flexGrow: 1,
    minHeight: singleSpace * 7,
  },
  content: { alignItems: 'center' as const },
  control: { padding: singleSpace },
  disabled: { opacity: 0.6 },
});

/** Steps through values that the caller stores. */
export const TvSequencePicker = ({
  onPrevious,
  onNext,
  value,
  children,
  previous = 'arrow-drop-down',
  next = 'arrow-drop-up',
  disabled = false,
  style,
}: TvSequencePickerProps) => {
  const styles = useStyleSheet(useTvThemeMode(), createStyles);
  // A text as content is taken as an icon name, and an element is shown as it is. The callback is
  // wrapped so that it doesn't receive the press event.
  const control = (side: typeof PREVIOUS | typeof NEXT, content: ReactNode, onPress: () => void) => {
    const isDisabled = disabled === true || disabled === side;
    return (
      <TouchableOpacity
        role="button"
        accessibilityRole="button"
        accessibilityLabel={side}
        accessibilityState={{ disabled: isDisabled }}
        disabled={isDisabled}
        onPress={() => onPress()}
        style={[styles.control, isDisabled && styles.disabled]}
      >
        {typeof content === 'string' ? <TvBadge icon={content} iconSize={18} /> : content}
      </TouchableOpacity>
    );
  };
  return (
    <TvFlatCard
      style={[styles.card, style]}
      contentStyle={styles.content}
      left={control(PREVIOUS, previous, onPrevious)}
      right={control(NEXT, next, onNext)}
    >
      {isValidElement<{ value?: unknown }>(children) ? cloneElement(children, { value }) : null}
    </TvFlatCard>
  );
};
