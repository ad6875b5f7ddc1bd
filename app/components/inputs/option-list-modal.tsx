/*
 * Shows the given options in a popup card, with an optional text filter above the rows and a
 * cancel button below the card. The parent owns the open state: a press on a row or on cancel only
 * calls the parent's callback, and the popup stays until the parent unmounts it. The typed filter
 * is the one piece of local state, and the visible rows are computed from it on every render. The
 * chosen row is found by comparing keys, so this component never changes the choice itself.
 */
import { useState } from 'react';
import { FlatList, Pressable, TextInput, TouchableOpacity, View } from 'react-native';
import { PopupWindow } from 'kit/components/popup-window';
import { capitalize } from 'kit/utils/text';
import { useTranslate } from 'app/i18n/utils-provider';
import { AppText } from '../library/app-text';
import { getElementIds } from '../library/test-ids';
import { useAppTheme } from '../library/use-app-theme';
import type { FormFieldStyles } from './form-field-styles';
import type { SelectModalOption } from './form-field.types';

interface OptionListModalProps {
  /** The title of the card. An empty one isn't shown. */
  title: string;
  /**
   * Keys must be unique, because they identify the rows for the list, for the test IDs and for the
   * chosen mark.
   */
  options: SelectModalOption[];
  /**
   * Without it, or when no option has this key, no row is marked as chosen.
   */
  selectedKey?: string;
  /** The placeholder of the filter field. An empty one shows "Search". Without this property, there is no filter. */
  filterPlaceholder?: string;
  /**
   * Receives the whole option, also when the row that is already chosen is pressed again.
   */
  onSelect: (option: SelectModalOption) => void;
  /**
   * Runs for the cancel button and for a close request from the popup.
   */
  onCancel: () => void;
  /**
   * Besides the styles, this holds the colour of the placeholder text.
   */
  styles: FormFieldStyles;
}

/**
 * Shared by the filter field and the rows. It is used as a minimum height, so larger text can
 * still make them grow.
 */
const ROW_HEIGHT = 48;

/**
 * Ignores case and keeps the order of the options. For example, "LAK" becomes "lak" and finds the
 * label "Pine Lake". An option whose label doesn't match is still listed if its `searchKey` does.
 */
const filterOptions = (options: SelectModalOption[], text: string): SelectModalOption[] => {
  const query = text.toLowerCase();
  // Without a query, the list gets the original array and not a copy, so it must not be modified.
  if (query === '') return options;
  return options.filter(({ label, searchKey = '' }) => label.toLowerCase().includes(query) || searchKey.toLowerCase().includes(query));
};

/** A full-screen list for choosing one option. Mount it only while it is open, so that its filter starts empty. */
export const OptionListModal = ({ title, options, selectedKey, filterPlaceholder, onSelect, onCancel, styles }: OptionListModalProps) => {
  const translate = useTranslate();
  const { FORM_FIELD_BORDER, FORM_FIELD_TEXT } = useAppTheme();
  // Holds the text as typed. Only the comparison in `filterOptions` lowers its case.
  const [filter, setFilter] = useState('');
  const cancel = translate('global.cancel');

  // With "handled" taps, a press on a row counts at once while the keyboard is open. Otherwise,
  // the first press would only close the keyboard.
  return (
    <PopupWindow accessibilityLabel={title} animationType="fade" onRequestClose={onCancel}>
      <View style={styles.overlayStyle}>
        <View accessibilityViewIsModal style={styles.listContainerStyle}>
          {/* The title is inside the card. Above the card, the text of the page would show through behind it. */}
          {title ? (
            <AppText accessibilityRole="header" size="big" style={styles.listTitleStyle}>
              {title}
            </AppText>
          ) : null}
          {filterPlaceholder === undefined ? null : (
            <TextInput
              autoCorrect={false}
              onChangeText={setFilter}
              placeholder={filterPlaceholder || capitalize(translate('global.search'))}
              placeholderTextColor={styles.placeholder}
              style={[
                styles.value,
                { minHeight: ROW_HEIGHT, paddingHorizontal: 16, borderWidth: 0, borderBottomWidth: 1, borderColor: FORM_FIELD_BORDER },
              ]}
              value={filter}
              {...getElementIds('optionList', 'filter')}
            />
          )}
          <FlatList
            ListEmptyComponent={<AppText style={{ padding: 16, color: FORM_FIELD_TEXT }}>{translate('formField.noMatches')}</AppText>}
            data={filterOptions(options, filter)}
            initialNumToRender={14}
            keyExtractor={({ key }) => key}
            keyboardShouldPersistTaps="handled"
            renderItem={({ item }) => {
              // An undefined `selectedKey` equals no key, so all rows are then drawn as not
              // chosen.
              const chosen = item.key === selectedKey;
              return (
                <Pressable
                  accessibilityLabel={item.label}
                  accessibilityRole="radio"
                  aria-checked={chosen}
                  onPress={() => onSelect(item)}
                  style={({ pressed }) => ({
                    minHeight: ROW_HEIGHT,
                    paddingHorizontal: 16,
                    justifyContent: 'center',
                    opacity: pressed ? 0.6 : 1,
                  })}
                  testID={`option-${item.key}`}
                >
                  <AppText style={chosen ? styles.selectedOptionTextStyle : styles.optionTextStyle}>{item.label}</AppText>
                </Pressable>
              );
            }}
          />
        </View>
        <View style={styles.cancelContainerStyle}>
          <TouchableOpacity
            accessibilityLabel={cancel}
            accessibilityRole="button"
            onPress={onCancel}
            style={styles.cancelButtonStyle}
            testID="option-list-cancel"
          >
            <AppText style={styles.cancelButtonTextStyle} textTransform="capitalize">
              {cancel}
            </AppText>
          </TouchableOpacity>
        </View>
      </View>
    </PopupWindow>
  );
};
