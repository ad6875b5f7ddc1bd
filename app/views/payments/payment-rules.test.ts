/*
 * Checks the plain functions behind the payment history and the payment page, without rendering a
 * screen or calling a service. Most cases build their entries with one row helper, pass them to a
 * rule, a filter or the script builder, and compare the result. The clock stands still for the
 * whole run, because the status of a charge depends on the current day. The last two tests cover
 * both directions of the exchange with the payment page: reading its reply and handing it a
 * charge.
 */
import { createFormatter } from 'app/i18n/formatter';
import type { PaymentLogRow } from 'app/state/payments/types';
import { applyFilters, getFilterTitle } from './history-filters';
import { getDateLine, getEntryStatus, shouldShowPayBtn } from './payment-rules';
import { getPaymentScript, readPaymentReply } from './payment-reply';

/**
 * Starts from a charge of -50 entered on 2024-04-01, so a test names only the fields that matter
 * to it. The total and the payments are accepted as well, because charges carry them on top of the
 * fields of a plain row.
 */
const row = (fields: Partial<PaymentLogRow> & { total?: number; payments?: object[] }) =>
  ({ paymentLogId: 1, paymentType: 'Charge', amount: -50, logDate: '2024-04-01', ...fields }) as PaymentLogRow;

// Months count from 0, so this is 9:00 local time on 1 May 2024. With the real clock, the charge
// "due tomorrow" would be long overdue and turn red.
beforeAll(() => jest.useFakeTimers({ now: new Date(2024, 4, 1, 9) }));
afterAll(() => jest.useRealTimers());

// Money owed is negative, and the tag shows it without the sign: a total of -30 is expected as 30.
// The last column says whether the entry can be paid if the unit has a client ID.
test.each<[string, Parameters<typeof row>[0], object, boolean]>([
  ['a settled charge', { total: 0 }, { color: 'green', label: 'paid' }, false],
  ['a charge due tomorrow', { total: -30, paymentDueDate: '2024-05-02' }, { color: 'orange', label: 'due', amount: 30 }, true],
  ['a charge due today', { total: -30, paymentDueDate: '2024-05-01' }, { color: 'red', label: 'due', amount: 30 }, true],
  ['a charge without a due date', { total: -30, paymentDueDate: '' }, { color: 'orange', label: 'due', amount: 30 }, true],
  ['a credit', { paymentType: 'Credit', amount: 15 }, { color: 'green', label: 'credit', amount: 15 }, false],
  ['a debit', { paymentType: 'Debit', amount: -7 }, { color: 'red', label: 'debit', amount: 7 }, false],
])('shows the status of %s, and whether it can be paid', (_name, fields, status, canPay) => {
  const entry = row(fields);
  expect(getEntryStatus(entry)).toMatchObject(status);
  // Credits and debits have no total here. A missing total doesn't count as settled, so only their
  // type keeps the button away.
  const rule = { entryTotal: fields.total, paymentType: entry.paymentType };
  expect(shouldShowPayBtn({ ...rule, paypalClientId: 'client' })).toBe(canPay);
  expect(shouldShowPayBtn({ ...rule, paypalClientId: '' })).toBe(false);
});

test('shows the due date of a charge, or the date of its entry if it has none', () => {
  // An empty due date changes the label together with the date, so the entry's own date is never
  // presented as a due date.
  expect(getDateLine(row({ paymentDueDate: '2024-05-02' }))).toEqual({ label: 'logs.payment.history.dueOn', date: '05/02/2024' });
  expect(getDateLine(row({ paymentDueDate: '' }))).toEqual({ label: 'logs.payment.history.datedOn', date: '04/01/2024' });
});

test('filters the history by text and dates at the same time', () => {
  const rows = [
    row({ paymentLogId: 1, paymentType: 'Payment', description: 'Cash', notes: 'for the LAKE camp', paymentDueDate: '2024-05-02' }),
    row({ paymentLogId: 2, payments: [{ logDate: '2024-04-01' }], logDate: '2024-03-01' }),
    row({ paymentLogId: 3, paymentType: 'Credit', description: 'Lake' }),
  ];
  const ids = (filters: Parameters<typeof applyFilters>[1]) => applyFilters(rows, filters).map(({ paymentLogId }) => paymentLogId);
  // The time of 18:00 shows that only the day counts. Row 1 matches as a payment entered that day,
  // and row 2 through a payment inside it, despite its own date in March. Row 3 has the same date
  // but is a credit, so it stays out.
  const paidDateFilter = new Date(2024, 3, 1, 18);
  // Blanks and capitals don't matter: row 1 is found by its notes, row 3 by its description.
  expect(ids({ searchValue: ' lake ' })).toEqual([1, 3]);
  expect(ids({ paidDateFilter })).toEqual([1, 2]);
  // Rows 1 and 2 pass the paid date, but only row 1 is also due on 2 May.
  expect(ids({ paidDateFilter, dueDateFilter: new Date(2024, 4, 2) })).toEqual([1]);
  const { translate } = createFormatter('en');
  expect(getFilterTitle({}, translate)).toBe('All');
  expect(getFilterTitle({ searchValue: 'lake', paidDateFilter }, translate)).toBe(
    `Paid date ${paidDateFilter.toLocaleDateString()}, Contains "lake"`,
  );
});

const reply = (status: string, id?: string) =>
  JSON.stringify({
    status,
    paypalData: { id, create_time: 'now', purchase_units: [{ payments: { captures: [{ amount: { value: '30.10' } }] } }] },
  });

// The amount asked for is 20, so 30.1 must come from the reply and 20 from the fallback. The text
// "null" is valid JSON and gets past the parser, unlike the HTML.
test.each([
  ['success', reply('SUCCESS', 'PAY-1'), { paypalId: 'PAY-1', payAmount: 30.1, paypalCreateTime: 'now' }],
  ['success but no amount', '{"status":"SUCCESS","paypalData":{"id":"PAY-1"}}', { paypalId: 'PAY-1', payAmount: 20, paypalCreateTime: '' }],
  ['no id', reply('SUCCESS', ''), undefined],
  ['a refusal', reply('FAILED', 'PAY-1'), undefined],
  ['no data', '{"status":"SUCCESS"}', undefined],
  ['null', 'null', undefined],
  ['no JSON', '<html>', undefined],
])('reads a reply of the payment page with %s', (_name, text, payment) => {
  expect(readPaymentReply(text, 20)).toEqual(payment);
});

test('passes a charge to the payment page as data, so that its description never runs as a script', () => {
  // Put into the page unchanged, this text would end both the string and the script element around
  // it.
  const words = '</script>";alert(1);//';
  const script = getPaymentScript({ ...row({ description: words, clientId: 'a&b' }), total: -35.5, payments: [] });
  // Takes the handed object back out of the script. Parsing it restores the escaped "<", so the
  // description must equal the original words.
  const handed = /window\.__trv = (.*);\n/.exec(script)?.[1] ?? '';
  expect(JSON.parse(handed)).toMatchObject({ amount: 35.5, description: words });
  expect(script).not.toContain('</script>');
  expect(script).toContain('client-id=a%26b');
});
