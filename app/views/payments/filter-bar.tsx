/*
 * Lays out a search field and a filter button in one row above the payment history. It holds no
 * filter state: typed text and button presses go straight to the callbacks, and the parent decides
 * what they change.
 */
import { StyleSheet, View } from 'react-native';
import { TvIconButton } from 'kit';
import { TvSearchBar } from 'kit/components/tv-search-bar';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { useTranslate } from 'app/i18n/utils-provider';

interface FilterBarProps {
  /**
   * Receives the text as the search bar reports it, so trimming is left to the parent.
   */
  onSearch: (text: string) => void;
  onFilterPress: () => void;
}

export const FilterBar = ({ onSearch, onFilterPress }: FilterBarProps) => {
  const translate = useTranslate();
  const { BLUE } = useAppTheme();
  return (
    <View style={styles.row}>
      <View style={styles.search}>
        <TvSearchBar onSearch={onSearch} placeholder={translate('global.search')} />
      </View>
      <TvIconButton
        accessibilityLabel={translate('global.filter')}
        color="#FFFFFF"
        name="filter-list"
        onPress={onFilterPress}
        style={{ ...styles.button, backgroundColor: BLUE }}
        testID="open-payment-filters"
      />
    </View>
  );
};

/**
 * The search field takes the width that the fixed 48-point button leaves over.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16, paddingTop: 12 },
  search: { flex: 1 },
  button: { width: 48, height: 48, borderRadius: 8, alignItems: 'center', justifyContent: 'center', margin: 0 },
});
