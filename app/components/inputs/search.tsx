/*
 * Shows a text field and passes the matching entries to a list component supplied by the parent.
 * The typed text is the only state, and the entries are filtered again on each render. Picking an
 * entry is left to the list component, which receives `onSelect` untouched. Cancelling clears the
 * text and then tells the parent, which decides whether the panel goes away.
 */
import { useState } from 'react';
import type { ComponentType } from 'react';
import { StyleSheet, TextInput, TouchableOpacity, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { useTranslate } from 'app/i18n/utils-provider';
import { AppText } from '../library/app-text';
import { Icon } from '../library/icon';
import { onGround } from '../library/on-ground';
import { getTestId } from '../library/test-ids';
import { useAppTheme } from '../library/use-app-theme';

export interface SearchProps<Entry, OnSelect> {
  data: readonly Entry[];
  /**
   * Gets a new array on every render, even when the same entries match.
   */
  ListComponent: ComponentType<{ data: Entry[]; onSelect: OnSelect }>;
  /**
   * The type is left open because this component never calls it. The list component determines its
   * arguments.
   */
  onSelect: OnSelect;
  onCancel: () => void;
  /**
   * Called with the text once per render, and the function it returns then tests each entry. It
   * also runs for an empty text, so it must accept all entries there if the full list should show
   * at first.
   */
  filterFn?: (text: string) => (entry: Entry) => boolean;
  /**
   * When it is empty, the field shows no hint, but screen readers still get the translated word
   * for search.
   */
  placeholder?: string;
  containerStyle?: StyleProp<ViewStyle>;
}

/**
 * Respects case, so "pine" doesn't find "Pine Lake". An empty text matches everything. Plain
 * objects all become "[object Object]", so a list of them needs its own `filterFn`.
 */
const containsText = (text: string) => (entry: unknown) => String(entry).includes(text);

/** A search field above a list of the matching entries, from which the user picks one. */
export const Search = <Entry, OnSelect>({
  data,
  ListComponent,
  onSelect,
  onCancel,
  filterFn = containsText,
  placeholder = '',
  containerStyle,
}: SearchProps<Entry, OnSelect>) => {
  const translate = useTranslate();
  const theme = useAppTheme();
  const [value, setValue] = useState('');
  // The system's font scaling is off in the field because the size already includes the scale of
  // the theme. With a scale of 1.5, the text has size 21.
  return (
    <View style={[styles.panel, { backgroundColor: theme.BACKGROUND }, containerStyle]}>
      <View style={styles.row}>
        <View style={[styles.box, { borderColor: theme.FORM_FIELD_BORDER }]}>
          <Icon name="search" size={20} style={{ color: theme.FORM_FIELD_ICON }} />
          <TextInput
            accessibilityLabel={placeholder || translate('global.search')}
            allowFontScaling={false}
            autoCorrect={false}
            onChangeText={setValue}
            placeholder={placeholder}
            placeholderTextColor={onGround(theme.FORM_FIELD_PLACEHOLDER, theme)}
            style={[styles.input, { color: theme.FORM_FIELD_TEXT, fontSize: 14 * theme.FONT_SIZE_SCALE }]}
            testID={getTestId('search', 'input').testID}
            underlineColorAndroid="transparent"
            value={value}
          />
        </View>
        <TouchableOpacity
          accessibilityRole="button"
          hitSlop={8}
          onPress={() => {
            // Clearing matters when the parent keeps the panel mounted, because the text would
            // otherwise still be there the next time.
            setValue('');
            onCancel();
          }}
          style={styles.cancel}
          testID="search-cancel"
        >
          <AppText bold style={{ color: onGround(theme.LIGHT_BLUE, theme) }} textTransform="upperCase">
            {translate('global.cancel')}
          </AppText>
        </TouchableOpacity>
      </View>
      <ListComponent data={data.filter(filterFn(value))} onSelect={onSelect} />
    </View>
  );
};

/**
 * The box draws the border, so the input has none of its own and hides its outline.
 */
const styles = StyleSheet.create({
  panel: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', padding: 12 },
  box: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    height: 40,
    borderWidth: 1,
    borderRadius: 3,
    paddingHorizontal: 8,
  },
  input: { flex: 1, marginLeft: 8, padding: 0, borderWidth: 0, outlineColor: 'transparent' },
  cancel: { marginLeft: 12 },
});
