/*
 * Draws a dropdown that can search for its entries while the user types. The reducer's choice and
 * the options together give `entries`, which fill the list and are also where `change` looks up
 * what was picked. Text that matches no entry either starts a delayed search or becomes a filter
 * query, and is reported to the form in both cases.
 */
import { memo, useEffect, useMemo, useReducer, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { TvActivityIndicator, TvCaption, TvDropdown, TvDropdownItem } from 'kit';
import { useTranslate } from 'app/i18n/utils-provider';
import { debounce } from 'app/utils/debounce';
import { getElementIds } from '../library/test-ids';
import { FormIcon, KitField } from './form-parts';
import type { RemoteSearchSelectFieldConfig, StyledRow } from './form-field.types';
import { listEntries, needsSearch, remoteChoiceReducer } from './remote-search-choice';

const SEARCH_PAUSE = 300;
/** Never equals the value of an entry, so that the closed field shows its label. */
const NO_CHOICE = Symbol('no choice');

export const FormRemoteSearchSelect = memo(function FormRemoteSearchSelect(row: RemoteSearchSelectFieldConfig & StyledRow) {
  // What remains in `otherProperties` goes along with each search and is also where the loading
  // flag is looked up, under the name in `loadingProp`.
  const {
    onChange,
    onSearch,
    name = '',
    loadingProp,
    options,
    newOptionValue = null,
    label,
    disabled = false,
    keyboardType = 'default',
    maxLength,
    value,
    ...otherProperties
  } = row;
  const translate = useTranslate();
  // `value` only sets the first state. After that, the choice changes through `dispatch`.
  const [choice, dispatch] = useReducer(remoteChoiceReducer, {
    valueObject: value ?? {},
    query: '',
    applyFilter: false,
  });
  const lastSearched = useRef('');
  // Kept between renders, because a new debounced function on each keystroke would not know of the
  // call that is still waiting.
  const search = useMemo(() => (onSearch ? debounce(onSearch, SEARCH_PAUSE) : undefined), [onSearch]);
  // Drops a waiting search on unmount or when `onSearch` is replaced.
  useEffect(() => () => search?.cancel(), [search]);

  const entries = listEntries(typeof options === 'function' ? options(row) : options, choice, newOptionValue);

  const change = (passed: unknown) => {
    // Compared strictly, so the number 5 doesn't match the text "5".
    const picked = entries.find((entry) => entry.value === passed);
    if (picked) {
      onChange(picked, name);
      dispatch({ type: 'UPDATE_VALUE', valueObject: picked, applyFilter: false });
      return;
    }
    const typed = typeof passed === 'string' ? passed : undefined;
    // The label keeps the text as typed, while the search and the query use lower case: "Milk" is
    // reported as "Milk" and searched as "milk".
    const valueObject = { value: newOptionValue, label: typed, visible: false };
    const text = (typed ?? '').toLowerCase();
    if (search && needsSearch(text, lastSearched.current)) {
      search(text, otherProperties);
      // Set only when a search is requested, so the next text is compared with the last one
      // searched and not with the last one typed.
      lastSearched.current = text;
      dispatch({ type: 'UPDATE_VALUE', valueObject, applyFilter: false });
    } else {
      dispatch({ type: 'UPDATE_QUERY', query: text, valueObject, applyFilter: true });
    }
    onChange(valueObject, name);
  };

  return (
    <KitField containerStyle={row.containerStyle} styles={row.styles}>
      <TvDropdown
        allowNewOption
        disabled={disabled}
        helper={
          <View style={styles.helper}>
            <TvCaption>{label}</TvCaption>
            {loadingProp && otherProperties[loadingProp] ? <TvActivityIndicator /> : null}
          </View>
        }
        label={label}
        left={row.icon ? <FormIcon {...row} /> : undefined}
        newOptionProps={{
          placeholder: translate('global.searchOrAddOption'),
          keyboardType,
          maxLength,
          ...getElementIds('formField', 'text', name),
        }}
        onChange={change}
        value={choice.valueObject.label ? choice.valueObject.value : NO_CHOICE}
      >
        {entries.map((entry, index) => (
          <TvDropdownItem key={entry.id ?? `entry-${index}`} label={entry.label} value={entry.value} visible={entry.visible} />
        ))}
      </TvDropdown>
    </KitField>
  );
});

const styles = StyleSheet.create({
  helper: { paddingHorizontal: 16, paddingVertical: 8 },
});
