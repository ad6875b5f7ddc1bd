/*
 * Keeps the text of a search field and decides when the caller hears of it, with an optional list
 * of hints below the field. Without hints, typing reaches onSearch after a pause. With hints,
 * typing goes to onChangeQuery instead, and onSearch is called on blur, on clearing or when a hint
 * is chosen. These paths to onSearch share one report function that drops a text equal to the last
 * one, so they may overlap without repeating a search.
 */
import { useCallback, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import type { ViewStyle } from 'react-native';
import { SIZES } from '../constants/variants';
import type { Size } from '../constants/variants';
import { kitText } from '../texts';
import { useStyleSheet } from '../theme/style-sheets';
import { useTvThemeMode } from '../theme/theme-provider';
import type { PartialTheme, TvTheme } from '../theme/types';
import { useInteractions } from '../utils/interactions';
import { KEEP_FOCUS } from '../utils/keep-focus';
import { useDebounced } from '../utils/use-debounced';
import { Hint } from './search-hint';
import { TvOverlay } from './tv-overlay';
import type { OverlayHandle } from './tv-overlay';
import { TvSearchInput } from './tv-search-input';
import type { TvSearchInputProps } from './tv-search-input';

interface TvSearchBarProps {
  onSearch: (query: string) => void;
  /** In hint mode, called with the query after each pause in typing. */
  onChangeQuery?: (query: string) => void;
  initialQuery?: string;
  placeholder?: string;
  size?: Size;
  showHints?: boolean;
  hints?: string[];
  filterHints?: boolean;
  /**
   * Spread after most of the bar's own props, so an onBlur or onChangeText given here replaces the
   * bar's handler. Only the styles can't be replaced.
   */
  inputProps?: Partial<TvSearchInputProps>;
  theme?: PartialTheme | null;
}

interface FieldHandle {
  blur: () => void;
}

const QUIET_TIME = 400;
const NO_HINTS: string[] = [];
const doNothing = () => undefined;

const createStyles = ({ colors, singleSpace, spacing, borderRadius, iconSize }: TvTheme) => {
  const container = (side: number, top: number, bottom: number): ViewStyle => ({
    borderRadius: borderRadius.regular,
    paddingHorizontal: side,
    paddingTop: top,
    paddingBottom: bottom,
  });
  return {
    small: container(singleSpace, singleSpace / 2, singleSpace / 4),
    medium: container(2 * singleSpace, singleSpace, singleSpace / 2),
    large: container(2 * singleSpace, 2 * singleSpace, singleSpace),
    clearIcon: { fontSize: iconSize / 1.5 },
    wrapper: { flexGrow: 1 } as ViewStyle,
    list: {
      borderRadius: borderRadius.regular,
      backgroundColor: colors.surface,
      paddingVertical: singleSpace,
      flexShrink: 1,
    } as ViewStyle,
    hint: {
      flexDirection: 'row',
      paddingTop: spacing(1.5),
      paddingBottom: singleSpace,
      paddingLeft: spacing(7),
      paddingRight: spacing(2),
    } as ViewStyle,
    pickedHint: { backgroundColor: colors.selectedElementBackground },
  };
};

/**
 * Matches anywhere in the hint and ignores case: 'ox' keeps 'Fox'.
 */
const filterHintsBy = (hints: string[], query: string): string[] => {
  const wanted = query.toUpperCase();
  return hints.filter((hint) => hint.toUpperCase().includes(wanted));
};

export const TvSearchBar = ({
  onSearch,
  onChangeQuery = doNothing,
  initialQuery = '',
  placeholder = kitText('search'),
  size = SIZES.REGULAR,
  showHints = false,
  hints = NO_HINTS,
  filterHints = true,
  inputProps,
  theme: partialTheme,
}: TvSearchBarProps) => {
  const styles = useStyleSheet(useTvThemeMode(partialTheme), createStyles);
  const [query, setShownQuery] = useState(initialQuery);
  // Choosing a hint takes the focus from the field before the next render. The blur handler must report the chosen hint.
  const latestQuery = useRef(initialQuery);
  const [picked, setPicked] = useState<number | null>(null);
  /** The hint selected with the arrow keys. */
  const [reached, setReached] = useState(-1);
  // Null equals no text, so the first report goes through even if the text is empty.
  const lastReported = useRef<string | null>(null);
  const [overlay, overlayRef] = useInteractions<OverlayHandle>();
  const [field, fieldRef] = useInteractions<FieldHandle>();

  // Writes the ref as well as the state, because a handler that runs before the next render would
  // still see the old state.
  const setQuery = (text: string) => {
    latestQuery.current = text;
    setShownQuery(text);
  };
  const report = useCallback(
    (text: string) => {
      if (text === lastReported.current) return;
      lastReported.current = text;
      onSearch(text);
    },
    [onSearch],
  );
  const delayedSearch = useDebounced(report, QUIET_TIME);
  const delayedQueryChange = useDebounced(onChangeQuery, QUIET_TIME);

  const changeText = (text: string, immediate: boolean) => {
    setQuery(text);
    (showHints ? delayedQueryChange : delayedSearch).call(text);
    setPicked(null);
    setReached(-1);
    // The clear button doesn't wait. The delayed call started above may still run later, but
    // report then finds the same text and ignores it.
    if (immediate) report(text);
  };
  const leave = () => {
    // Reads the ref, not the state, and doesn't wait for a pause that is still running.
    report(latestQuery.current);
    if (overlay.isOpen?.()) overlay.close?.();
  };
  // The text must be stored and reported before the overlay closes. A blur caused by the closing
  // then finds the text already reported and adds no second search.
  const pick = (text: string, position: number) => {
    setQuery(text);
    setPicked(position);
    setReached(-1);
    report(text);
    overlay.close?.();
  };

  // An empty query leaves the list unfiltered.
  const shown = filterHints && query ? filterHintsBy(hints, query) : hints;
  const pressKey = ({ nativeEvent: { key } }: { nativeEvent: { key: string } }) => {
    // While nothing is reached, the index is -1 and the hint undefined, so Enter chooses nothing.
    const hint = shown[reached];
    // Stops at the last hint: with three hints, 2 stays 2. With none shown, the result is -1,
    // which still means nothing reached.
    if (key === 'ArrowDown') setReached(Math.min(reached + 1, shown.length - 1));
    // Going up from the first hint returns to -1, and the highlight falls back to the picked hint.
    if (key === 'ArrowUp') setReached(Math.max(reached - 1, -1));
    if (key === 'Enter' && hint !== undefined) pick(hint, reached);
  };
  const input = (
    <TvSearchInput
      query={query}
      onChangeText={changeText}
      placeholder={placeholder}
      size={size}
      interactionsRef={fieldRef}
      onBlur={leave}
      onKeyPress={showHints ? pressKey : undefined}
      {...inputProps}
      styles={styles}
    />
  );
  // Looks at all hints, not the filtered ones. If a query without matches switched from the
  // overlay to the bare input, React would mount the field anew and it would lose the focus.
  if (!showHints || hints.length === 0) return input;

  return (
    <TvOverlay
      anchor={input}
      anchorHandlesPress
      separation={0}
      interactionsRef={overlayRef}
      onDismiss={() => field.blur?.()}
      style={styles.wrapper}
      theme={partialTheme}
    >
      {/* Pressing a hint must not take the focus from the field, which would close the list first. */}
      <View role="menu" style={styles.list} {...KEEP_FOCUS}>
        <ScrollView keyboardShouldPersistTaps="always">
          {shown.map((hint, position) => (
            <Hint
              key={hint}
              query={query}
              hintIndex={position}
              text={hint}
              onSelect={pick}
              selected={position === (reached < 0 ? picked : reached)}
              styles={styles}
            />
          ))}
        </ScrollView>
      </View>
    </TvOverlay>
  );
};
