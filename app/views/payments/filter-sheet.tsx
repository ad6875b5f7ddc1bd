/*
 * Shows a bottom sheet with one date picker for the paid date and one for the due date. The parent
 * owns the filters: each choice sends a complete new object through onChange, so the apply button
 * only has to close the sheet. A downward swipe closes it as well.
 */
import { useMemo } from 'react';
import { PanResponder, StyleSheet, View } from 'react-native';
import { TvButton, TvH3, TvText } from 'kit';
import { InputDatePicker } from 'app/components/inputs/input-date-picker';
import { BottomModal } from 'app/components/dialogs/bottom-modal';
import { useTranslate } from 'app/i18n/utils-provider';
import type { HistoryFilters } from './history-filters';

interface FilterSheetProps {
  visible: boolean;
  filters: HistoryFilters;
  onChange: (filters: HistoryFilters) => void;
  onClose: () => void;
}

/**
 * Each name is a key of HistoryFilters, used both to read the picker's value and to write the
 * chosen date.
 */
const ROWS = [
  { name: 'paidDateFilter', label: 'logs.payment.filters.paidDate', id: 'filter-paidDate' },
  { name: 'dueDateFilter', label: 'logs.payment.filters.dueDate', id: 'filter-dueDate' },
] as const;

/** How far the user must swipe down to close the sheet. */
const SWIPE = 60;

/** Filters the payments by date. A chosen date applies immediately. */
export const FilterSheet = ({ visible, filters, onChange, onClose }: FilterSheetProps) => {
  const translate = useTranslate();
  // The responder tracks a gesture across renders, so it is rebuilt only when onClose changes.
  // Callers should pass a stable callback.
  const swipe = useMemo(
    () =>
      PanResponder.create({
        // Claims the touch only for a clearly downward move, so that taps still reach the pickers
        // and buttons. A move of 30 down and 10 sideways is claimed, one of 8 down is not.
        onMoveShouldSetPanResponder: (_event, { dx, dy }) => dy > 10 && dy > Math.abs(dx),
        onPanResponderRelease: (_event, { dy }) => {
          // Letting go after 45 points leaves the sheet open, after 61 it closes.
          if (dy > SWIPE) onClose();
        },
      }),
    [onClose],
  );
  return (
    <BottomModal label={translate('logs.payment.filters.modalTitle')} onClose={onClose} visible={visible}>
      <View style={styles.content} testID="filter-modal" {...swipe.panHandlers}>
        <TvH3>{translate('logs.payment.filters.modalTitle')}</TvH3>
        {ROWS.map(({ name, label, id }) => (
          <View key={name} style={styles.row}>
            <TvText style={styles.label}>{translate(label)}</TvText>
            <View style={styles.field}>
              <InputDatePicker
                accessibilityLabel={translate(label)}
                icon="event"
                id={id}
                onChange={(date) => onChange({ ...filters, [name]: date })}
                placeholder={translate('global.selectDate')}
                value={filters[name]}
              />
            </View>
          </View>
        ))}
        <TvButton label={translate('logs.payment.filters.apply')} onPress={onClose} />
        <TvButton
          label={translate('logs.payment.filters.clear')}
          mode="text"
          onPress={() => {
            // The empty object drops the search text along with both dates.
            onChange({});
            onClose();
          }}
        />
      </View>
    </BottomModal>
  );
};

const styles = StyleSheet.create({
  content: { gap: 12, paddingBottom: 16, width: '100%', maxWidth: 520, alignSelf: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  label: { flex: 1 },
  field: { flex: 1.4 },
});
