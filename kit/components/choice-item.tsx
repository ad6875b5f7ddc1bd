/*
 * Makes row components that differ only in name, role and indicator. Each passes its props to
 * `TvSelectableItem` and takes its sizes from the current theme.
 */
import type { ComponentType } from 'react';
import { useStyleSheet } from '../theme/style-sheets';
import { useTvThemeMode } from '../theme/theme-provider';
import type { TvTheme } from '../theme/types';
import { TvSelectableItem } from './tv-selectable-item';
import type { TvSelectableItemProps } from './tv-selectable-item';

/**
 * With a `singleSpace` of 8, a row is at least 56 high and its touchable part at least 48.
 */
const createStyles = ({ singleSpace }: TvTheme) => ({
  row: { minHeight: singleSpace * 7, paddingHorizontal: singleSpace * 2 },
  touchable: { minHeight: singleSpace * 6, flexGrow: 1 },
});

/** Creates a selectable row with the given indicator. The row keeps its own look: it ignores the caller's styles. */
export const choiceItem = (name: string, role: 'checkbox' | 'radio', indicator: ComponentType<never>) => {
  // The fixed props follow the spread, so a caller can't replace the role or the indicator either.
  const ChoiceItem = <V,>({ containerStyle, style, labelStyle, ...props }: TvSelectableItemProps<V>) => {
    const styles = useStyleSheet(useTvThemeMode(), createStyles);
    return (
      <TvSelectableItem
        {...(props as TvSelectableItemProps<V>)}
        role={role}
        statusIndicator={indicator}
        containerStyle={styles.row}
        style={styles.touchable}
      />
    );
  };
  ChoiceItem.displayName = name;
  return ChoiceItem;
};
