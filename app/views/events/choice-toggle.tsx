/*
 * Renders a row of options, of which one is chosen, as radio buttons in a selection list. It keeps
 * no state: a press reaches the caller through `onChange`, and the highlight moves once the caller
 * passes the new `value` back. The type parameter holds options, value and callback to the same
 * set of strings.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { TvSelectableItem, TvSelectionList } from 'kit';
import { fonts } from 'kit/theme/fonts';
import { readablePair } from 'kit/utils/colors';
import { useAppTheme } from 'app/components/library/use-app-theme';
import type { TextKey } from 'app/i18n/texts';
import { useTranslate } from 'app/i18n/utils-provider';

interface ChoiceToggleProps<Value extends string> {
  /**
   * The values serve as React keys too, so they have to differ within one list.
   */
  options: readonly { value: Value; label: TextKey }[];
  value: Value;
  onChange: (value: Value) => void;
}

/**
 * `memo` would lose the type parameter, hence the cast on the export below. Memoizing only pays
 * off if `options` and `onChange` keep their identity, as a module constant and a state setter do.
 */
const Toggle = <Value extends string>({ options, value, onChange }: ChoiceToggleProps<Value>) => {
  const translate = useTranslate();
  const theme = useAppTheme();
  // Use these two colours together: the chosen option takes both its fill and its label from this
  // pair, while the others show the theme's text colour on the row's background.
  const chosen = readablePair({ background: theme.BLUE, label: theme.WHITE });
  return (
    <TvSelectionList
      allowDeselect={false}
      containerStyle={styles.list}
      divider={null}
      multiple={false}
      onChange={onChange}
      style={[styles.row, { backgroundColor: theme.BACKGROUND, borderColor: theme.BLUE }]}
      value={value}
    >
      {options.map((option) => {
        const isChosen = option.value === value;
        return (
          <TvSelectableItem
            containerStyle={styles.item}
            key={option.value}
            label={translate(option.label)}
            labelStyle={[styles.label, { color: isChosen ? chosen.label : theme.TEXT }]}
            role="radio"
            style={[styles.touchable, isChosen && { backgroundColor: chosen.background }]}
            value={option.value}
          />
        );
      })}
    </TvSelectionList>
  );
};

/** Switches between a few views. One of them is always selected. */
export const ChoiceToggle = memo(Toggle) as typeof Toggle;

const styles = StyleSheet.create({
  list: { paddingVertical: 0 },
  row: { flexDirection: 'row', borderWidth: 1, borderRadius: 8, overflow: 'hidden' },
  item: { flex: 1 },
  touchable: { flex: 1, minHeight: 44 },
  label: { textAlign: 'center', ...fonts.bold, fontWeight: 'bold' },
});
