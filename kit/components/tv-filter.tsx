/*
 * Shows filters in an overlay, grouped under titles, and reports a choice only after the user
 * confirms it. Presses change a draft, `selection`, while `confirmed` holds the last accepted one.
 * Confirming reports the draft, copies it to `confirmed` and closes the overlay; a dismissal in
 * another way copies `confirmed` back into the draft. `isDirty` marks the time between a press and
 * either outcome, and decides whether the button is enabled.
 */
import { useState } from 'react';
import type { ComponentType, ReactElement } from 'react';
import { FlatList, ScrollView, View } from 'react-native';
import type { FlatListProps, ViewStyle } from 'react-native';
import { kitText } from '../texts';
import { useStyleSheet } from '../theme/style-sheets';
import { readableText } from '../theme/readable-text';
import { useTvThemeMode } from '../theme/theme-provider';
import type { TvTheme } from '../theme/types';
import { TvSubtitle } from '../typography';
import { useInteractions } from '../utils/interactions';
import { getSelectedFilters, groupFilters, useFilters } from '../utils/use-filters';
import type { Filter } from '../utils/use-filters';
import { DefaultFilter } from './default-filter';
import type { FilterRowProps } from './default-filter';
import { TvAnchor } from './tv-anchor';
import { TvButton } from './tv-button';
import { TvIcon } from './tv-icon';
import { TvOverlay } from './tv-overlay';
import type { OverlayHandle } from './tv-overlay';

interface TvFilterProps {
  filters: readonly Filter[];
  /** Called when the user confirms, with the selected filters. */
  onFilter: (filters: Filter[]) => void;
  /**
   * Replaces the built-in icon anchor, so `iconName` and `label` are then unused.
   */
  anchor?: ReactElement;
  iconName?: string;
  label?: string;
  submitLabel?: string;
  initialSelectedFilters?: readonly string[];
  Component?: ComponentType<FilterRowProps>;
  /**
   * Spread last onto the lists, so an entry here replaces the list's own prop, even `data` or
   * `renderItem`.
   */
  listProps?: Partial<FlatListProps<Filter>>;
  /**
   * Changes only the displayed text. Group titles pass `true` as the second argument; filter names
   * pass none, and the selection stays keyed by the original name.
   */
  textTransformer?: (text: string, isTitle?: boolean) => string;
}

const createStyles = ({ colors, singleSpace, spacing }: TvTheme) => ({
  anchor: { minWidth: spacing(8) } as ViewStyle,
  active: { backgroundColor: colors.selectedElementBackground } as ViewStyle,
  overlay: { padding: singleSpace } as ViewStyle,
  content: { flexShrink: 1 } as ViewStyle,
  title: { paddingHorizontal: spacing(2), paddingTop: singleSpace },
});

const NONE: readonly string[] = [];
const unchanged = (text: string) => text;

export const TvFilter = ({
  filters,
  onFilter,
  anchor,
  iconName = 'filter-list',
  label = '',
  submitLabel = kitText('confirm'),
  initialSelectedFilters = NONE,
  Component = DefaultFilter,
  listProps,
  textTransformer = unchanged,
}: TvFilterProps) => {
  const theme = useTvThemeMode();
  const styles = useStyleSheet(theme, createStyles);
  const [selection, setSelection, , isAnySelected] = useFilters(filters, initialSelectedFilters);
  // Starts as the first render's selection; afterwards only `confirm` replaces it.
  const [confirmed, setConfirmed] = useState(selection);
  const [isDirty, setIsDirty] = useState(false);
  const [overlay, overlayRef] = useInteractions<OverlayHandle>();

  const confirm = () => {
    onFilter(getSelectedFilters(filters, selection));
    setIsDirty(false);
    setConfirmed(selection);
    overlay.close?.();
  };
  // Closing through the handle is what `confirm` does. Restoring then would undo the new choice,
  // since this closure can still hold the older `confirmed`.
  const dismiss = (closedByHandle: boolean) => {
    if (closedByHandle) return;
    setSelection(confirmed);
    setIsDirty(false);
  };
  const list = (shown: Filter[]) => (
    <FlatList
      scrollEnabled={false}
      data={shown}
      extraData={selection}
      keyExtractor={({ name }) => name}
      renderItem={({ item: { name } }) => (
        <Component
          label={textTransformer(name)}
          name={name}
          selected={selection[name] === true}
          onPress={(selected) => {
            // The updater form keeps earlier presses that are not rendered yet: `{ a: true }` and
            // a press on b give `{ a: true, b: true }`.
            setSelection((current) => ({ ...current, [name]: selected }));
            // Stays set even if a second press brings back the confirmed choice.
            setIsDirty(true);
          }}
        />
      )}
      {...listProps}
    />
  );

  // Filters in `others` get a title only if there are some.
  const { groups, others } = groupFilters(filters);
  return (
    <TvOverlay
      interactionsRef={overlayRef}
      overlayStyle={styles.overlay}
      onDismiss={dismiss}
      anchorLabel={anchor ? undefined : label || kitText('filter')}
      anchor={
        anchor ?? (
          <TvAnchor containerStyle={[styles.anchor, !isDirty && isAnySelected && styles.active]}>
            <TvIcon name={iconName} label={label} color={readableText(theme, theme.colors.informative, theme.iconSize)} />
          </TvAnchor>
        )
      }
    >
      <View style={styles.content}>
        <ScrollView>
          {groups.map(([group, members]) => (
            <View key={group}>
              <TvSubtitle style={styles.title}>{textTransformer(group, true)}</TvSubtitle>
              {list(members)}
            </View>
          ))}
          {others.length > 0 ? <TvSubtitle style={styles.title}>{textTransformer(kitText('others'), true)}</TvSubtitle> : null}
          {list(others)}
        </ScrollView>
        <TvButton mode="text" label={submitLabel} disabled={!isDirty} onPress={confirm} />
      </View>
    </TvOverlay>
  );
};
