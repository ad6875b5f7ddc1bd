/*
 * Filters payment rows by text, paid date and due date, and builds the heading that names the
 * active filters. Both functions are pure and read the same HistoryFilters, where a missing field
 * means no restriction.
 */
import type { Translate } from 'app/i18n/formatter';
import { PaymentTypes } from 'app/state/payments/types';
import type { Charge, PaymentLogRow } from 'app/state/payments/types';
import { formatDateForAPI } from 'app/utils/dates';

export interface HistoryFilters {
  searchValue?: string;
  paidDateFilter?: Date;
  dueDateFilter?: Date;
}

/**
 * Compares the formatted dates, not the Date objects. A row without the date never matches.
 */
const isOn = (day: Date, date?: string): boolean => Boolean(date) && formatDateForAPI(date ?? '') === formatDateForAPI(day);

/**
 * A charge counts as paid on the day of any of its payments, so one paid on 3 May and 10 May is
 * found under both.
 */
const wasPaidOn = (day: Date, row: PaymentLogRow): boolean =>
  (row.paymentType === PaymentTypes.PAYMENT && isOn(day, row.logDate)) ||
  ((row as Partial<Charge>).payments ?? []).some(({ logDate }) => isOn(day, logDate));

export const applyFilters = (
  rows: readonly PaymentLogRow[],
  { searchValue, paidDateFilter, dueDateFilter }: HistoryFilters,
): PaymentLogRow[] => {
  // A term of spaces only becomes empty and lets every row through.
  const term = searchValue?.trim().toLowerCase();
  return rows.filter(
    (row) =>
      (!term || `${row.description ?? ''} ${row.notes ?? ''}`.toLowerCase().includes(term)) &&
      (!paidDateFilter || wasPaidOn(paidDateFilter, row)) &&
      (!dueDateFilter || isOn(dueDateFilter, row.paymentDueDate)),
  );
};

export const getFilterTitle = ({ searchValue, paidDateFilter, dueDateFilter }: HistoryFilters, translate: Translate): string => {
  const parts = [
    dueDateFilter && `${translate('logs.payment.filters.dueDate')} ${dueDateFilter.toLocaleDateString()}`,
    paidDateFilter && `${translate('logs.payment.filters.paidDate')} ${paidDateFilter.toLocaleDateString()}`,
    searchValue && translate('logs.payment.filters.text', { term: searchValue }),
  ].filter(Boolean);
  return parts.length > 0 ? parts.join(', ') : translate('logs.payment.filters.all');
};
