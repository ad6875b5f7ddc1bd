/*
 * Turns its children into selectable rows and keeps or mirrors their selection. The children are
 * filtered to visible ones that have a value, and each gets its selected state and one shared
 * press handler, which replace any it had. A press builds the next selection as a new set, stores
 * it if the list owns the selection, and reports it. If the caller controls the selection, the
 * rows change only when new props arrive.
 */
import { Children, Fragment, cloneElement, isValidElement, useCallback, useMemo, useState } from 'react';
import type { ComponentType, ReactElement, ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { Divider } from 'react-native-paper';
import { kitText } from '../texts';
import { useStyleSheet } from '../theme/style-sheets';
import { useTvThemeMode } from '../theme/theme-provider';
import type { PartialTheme, TvTheme } from '../theme/types';
import { TvHelperText } from './tv-helper-text';
import { TvSectionRender } from './tv-section-render';

type RowProps = { value: unknown; visible?: boolean; selected?: boolean };
type Row = ReactElement<RowProps & Record<string, unknown>>;

export interface TvSelectionListProps {
  children?: ReactNode;
  multiple?: boolean;
  /** The selection of a multiple-choice list, if the caller controls it. */
  values?: readonly unknown[] | null;
  /** The selection of a single-choice list, if the caller controls it. `null` means that nothing is selected. */
  value?: unknown;
  initialValues?: readonly unknown[];
  initialValue?: unknown;
  /** Called with the list of selected values; in a single-choice list, with the value or null. */
  onChange?: (selection: never) => void;
  header?: ReactNode;
  /** Shown between rows; `null` shows none. */
  divider?: ComponentType<never> | null;
  verticalDivider?: boolean;
  emptyListMessage?: string;
  allowDeselect?: boolean;
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  theme?: PartialTheme | null;
}

/** Whether the element is a row: it has a value and isn't hidden. */
export const isValidChildForSelection = (child: ReactNode): child is Row =>
  isValidElement<Partial<RowProps>>(child) && 'value' in child.props && child.props.visible !== false;

const createStyles = ({ singleSpace }: TvTheme) => ({
  container: {
    backgroundColor: 'transparent',
    alignItems: 'stretch' as const,
    justifyContent: 'flex-start' as const,
    paddingVertical: singleSpace,
  },
  header: { paddingVertical: singleSpace * 2, paddingHorizontal: 0 },
  empty: { textAlign: 'center' as const },
  rows: { backgroundColor: 'transparent', alignItems: 'stretch' as const },
  verticalDivider: { height: 'auto' as const, width: 2 },
});

export const TvSelectionList = ({
  children,
  multiple = true,
  values,
  value,
  initialValues = [],
  initialValue = null,
  onChange,
  header,
  divider = Divider as ComponentType<never>,
  verticalDivider = false,
  emptyListMessage = kitText('noOptions'),
  allowDeselect = true,
  style,
  containerStyle,
  theme,
}: TvSelectionListProps) => {
  const current = useTvThemeMode(theme);
  const styles = useStyleSheet(current, createStyles);
  // Read on the first render only; later changes to the initial values have no effect. A
  // multiple-choice list combines both props: initialValues ['a'] with initialValue 'b' starts
  // with both selected.
  const [own, setOwn] = useState(() => new Set([...(multiple ? initialValues : []), ...(initialValue === null ? [] : [initialValue])]));
  // For a single choice, null is a controlled value and only undefined leaves the list in charge.
  // For multiple choices, null leaves it in charge as well.
  const isControlled = multiple ? Array.isArray(values) : value !== undefined;
  // Sets compare objects by identity, so a selected object must be the very one that its row has
  // as value.
  const selection = useMemo(() => {
    if (!isControlled) return own;
    return new Set(multiple ? values : [value]);
  }, [isControlled, multiple, own, value, values]);
  // toArray flattens arrays, drops empty children and gives each element a key. It doesn't open
  // fragments, so rows wrapped in one are filtered out.
  const rows = useMemo(() => Children.toArray(children).filter(isValidChildForSelection), [children]);

  // One handler serves all rows, because each row passes its own value along with its new state.
  const press = useCallback(
    (isSelected: boolean, pressed: unknown) => {
      // A copy, so the current selection is never changed in place. A single choice starts empty,
      // so the new value replaces the old one. A set keeps the order of insertion: with 'b'
      // selected, pressing 'a' reports ['b', 'a'], whatever the order of the rows.
      const next = new Set(multiple ? selection : []);
      if (isSelected) next.add(pressed);
      else next.delete(pressed);
      // A controlled list only reports; storing the set here would have no visible effect.
      if (!isControlled) setOwn(next);
      const report = onChange as ((changed: unknown) => void) | undefined;
      // 0 and "" are valid values. Only an empty selection is reported as null.
      report?.(multiple ? [...next] : next.size > 0 ? [...next][0] : null);
    },
    [isControlled, multiple, onChange, selection],
  );

  const DividerLine = divider as ComponentType<{ theme?: unknown; style?: StyleProp<ViewStyle> }> | null;
  return (
    <View style={[styles.container, containerStyle]}>
      <TvSectionRender section={header} style={styles.header} />
      {rows.length === 0 && <TvHelperText style={styles.empty}>{emptyListMessage}</TvHelperText>}
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={[styles.rows, style]}>
        {rows.map((row, index) => (
          <Fragment key={row.key}>
            {cloneElement(row, {
              selected: selection.has(row.props.value),
              onPress: press,
              allowDeselect,
              theme: current,
            })}
            {DividerLine && index < rows.length - 1 ? (
              <DividerLine theme={current} style={verticalDivider && styles.verticalDivider} />
            ) : null}
          </Fragment>
        ))}
      </ScrollView>
    </View>
  );
};
