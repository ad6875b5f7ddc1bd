/*
 * Keeps two kinds of records for a youth: activity logs with amounts that count toward a goal, and
 * a payment account with a balance. Totals, percentages and the balance are not stored but added
 * up from the entries on each read, so a change to an entry needs no further update. AMOUNTS
 * decides for each log which fields are saved and which are totalled. What is sent passes through
 * entryOf or paymentOf before it is stored, both for new entries and for changed ones.
 */
import { asNumber, asText, type Fields } from '../http/fields';
import { bodyOf, openRoute, route, Answer, type MemberCall } from '../http/router';
import { refuse } from '../http/service-error';
import { LOG_TYPES, type LogEntry, type LogType } from '../seed/activities';
import { today } from '../seed/dates';
import type { PaymentLog } from '../seed/payments';
import { findCharge } from '../state/people';
import { newId } from '../state/service-state';
import { paymentPage } from './payment-page';

/** The amounts in each log, in the order of its totals. The last total is the headline and the one with a goal. */
const AMOUNTS: Readonly<Record<LogType, { counted: readonly string[]; further: readonly string[]; goal: number }>> = {
  campingLogs: { counted: ['days', 'nights'], further: ['frostPoints'], goal: 20 },
  hikingLogs: { counted: ['miles'], further: [], goal: 100 },
  serviceLogs: { counted: ['hours'], further: [], goal: 16 },
  longCruiseLogs: { counted: ['days'], further: [], goal: 20 },
};

/**
 * Turns the path text into a known type, so that the lookups in AMOUNTS and in the stored logs
 * cannot miss because of an unknown name.
 */
const logType = (name: string): LogType => LOG_TYPES.find((type) => type === name) ?? refuse(404, 'There is no such log');

/**
 * Amounts are stored in an object of their own, but sent side by side with the other fields.
 */
const shown = ({ amounts, ...entry }: LogEntry) => ({ ...entry, ...amounts });

/**
 * Builds an entry from the known fields only, so other fields in the body are dropped. Amounts
 * stay text, and a missing one becomes 0: a camping entry sent with just 2 days and 1 night gets 0
 * frostPoints.
 */
const entryOf = (type: LogType, id: number, sent: Fields): LogEntry => {
  const names = [...AMOUNTS[type].counted, ...AMOUNTS[type].further];
  if (!asText(sent.completedDate)) refuse(422, 'A date is required');
  return {
    id,
    location: asText(sent.location),
    completedDate: asText(sent.completedDate).slice(0, 10),
    comments: asText(sent.comments),
    amounts: Object.fromEntries(names.map((name) => [name, asText(sent[name]) || '0'])),
  };
};

/**
 * These types lower the balance and are stored as negative amounts. The other two raise it.
 */
const NEGATIVE: ReadonlySet<string> = new Set(['Charge', 'Debit']);
const PAYMENT_TYPES = ['Charge', 'Payment', 'Credit', 'Debit'] as const;

const LOGS = '/esb/advancements/youth/:userId/scoutLogs/:type';

/**
 * The sign follows from the type alone, so a Charge of 25 or of -25 is stored as -25. Editing
 * relies on this: a stored -25 comes in again, and after a change of type to Payment it becomes
 * 25.
 */
const paymentOf = (userId: number, paymentLogId: number, body: Fields): PaymentLog => {
  const paymentType = PAYMENT_TYPES.find((type) => type === body.paymentType) ?? refuse(422, 'The payment type is not known');
  const amount = Math.abs(asNumber(body.amount));
  if (!amount) refuse(422, 'An amount is required');
  return {
    paymentLogId,
    paymentType,
    amount: NEGATIVE.has(paymentType) ? -amount : amount,
    unitId: asNumber(body.unitId),
    userId,
    description: asText(body.description),
    notes: asText(body.notes),
    category: asText(body.category),
    logDate: asText(body.logDate).slice(0, 10) || today(),
    ...(body.applyPaymentLogId ? { applyPaymentLogId: asNumber(body.applyPaymentLogId) } : {}),
    ...(body.paymentDueDate ? { paymentDueDate: asText(body.paymentDueDate) } : {}),
    ...(body.payoutBatchId ? { payoutBatchId: asText(body.payoutBatchId) } : {}),
  };
};

/**
 * Recognises a repeat by the youth and the payoutBatchId together, and answers it with the stored
 * row. Payments without a payoutBatchId are each added as new.
 */
const addPayment = (call: MemberCall<'userId'>): PaymentLog => {
  const { userId } = findCharge(call.state, call.member, call.params.userId);
  const body = bodyOf(call);
  // If the application misses the response, it sends the payment again. The payment must not be counted twice.
  const known = body.payoutBatchId
    ? call.state.payments.find((row) => row.userId === userId && row.payoutBatchId === body.payoutBatchId)
    : undefined;
  if (known) return known;
  const row = paymentOf(userId, newId(call.state), body);
  call.state.payments.push(row);
  return row;
};

export const logRoutes = [
  route('GET', LOGS, ({ state, member, params }) => {
    const type = logType(params.type);
    const entries = state.scoutLogs[findCharge(state, member, params.userId).userId]?.[type] ?? [];
    const { counted, goal } = AMOUNTS[type];
    // For camping entries adding up to 18 days and 15 nights, the totals are days 18 and nights
    // 15. The last one, 15 of 20, gives 75%, and the keys become totalNumberOfDays and
    // totalNumberOfNights. Further amounts such as frostPoints are not totalled, and the
    // percentage stops at 100.
    const totals = counted.map((name) => [name, entries.reduce((sum, { amounts }) => sum + asNumber(amounts[name]), 0)] as const);
    return {
      [type]: entries.map(shown),
      percentCompleteTowardGoal: `${Math.min(100, Math.round((100 * (totals.at(-1)?.[1] ?? 0)) / goal))}%`,
      ...Object.fromEntries(totals.map(([name, sum]) => [`totalNumberOf${name.charAt(0).toUpperCase()}${name.slice(1)}`, String(sum)])),
    };
  }),

  route('POST', LOGS, (call) => {
    const type = logType(call.params.type);
    const entry = entryOf(type, newId(call.state), bodyOf(call));
    const logs = (call.state.scoutLogs[findCharge(call.state, call.member, call.params.userId).userId] ??= {});
    logs[type] = [...(logs[type] ?? []), entry];
    return shown(entry);
  }),

  route('PUT', `${LOGS}/:logId`, (call) => {
    const type = logType(call.params.type);
    const entries = call.state.scoutLogs[findCharge(call.state, call.member, call.params.userId).userId]?.[type] ?? [];
    const index = entries.findIndex(({ id }) => String(id) === call.params.logId);
    if (index < 0) refuse(404, 'There is no such entry');
    // The entry is rebuilt from the body alone and keeps only its id. An amount left out of the
    // body therefore becomes 0 rather than keeping its old value.
    const entry = entryOf(type, asNumber(call.params.logId), bodyOf(call));
    entries[index] = entry;
    return shown(entry);
  }),

  route('DELETE', `${LOGS}/:logId`, ({ state, member, params }) => {
    const type = logType(params.type);
    const logs = state.scoutLogs[findCharge(state, member, params.userId).userId];
    const remaining = logs?.[type]?.filter(({ id }) => String(id) !== params.logId);
    // An unchanged length means that no entry had this id. The same refusal covers a youth who has
    // no logs, or none of this type.
    if (!logs || !remaining || remaining.length === logs[type]?.length) return refuse(404, 'There is no such entry');
    logs[type] = remaining;
    return {};
  }),

  route('GET', '/esb/advancements/:userId/paymentLogs', ({ state, member, params }) => {
    const { userId } = findCharge(state, member, params.userId);
    const paymentLogs = state.payments.filter((row) => row.userId === userId);
    // Adds whole cents, because sums of binary fractions drift: 0.1 + 0.2 is not exactly 0.3, but
    // 10 + 20 cents divided by 100 is.
    const cents = paymentLogs.reduce((sum, { amount }) => sum + Math.round(amount * 100), 0);
    return { paymentLogs, balanceDetails: { balance: cents / 100 } };
  }),

  route('POST', '/esb/advancements/:userId/paymentLogs', addPayment),
  route('POST', '/esb/advancements/:userId/payment-logs', addPayment),

  route('PUT', '/esb/advancements/:userId/payment-logs/:logId', (call) => {
    const { userId } = findCharge(call.state, call.member, call.params.userId);
    // If nothing matches, the index is -1, which reads as undefined on the next line and leads to
    // the 404.
    const index = call.state.payments.findIndex((row) => row.userId === userId && String(row.paymentLogId) === call.params.logId);
    const known = call.state.payments[index] ?? refuse(404, 'There is no such entry');
    // Unlike a log entry, a payment is merged: fields that are not sent keep their stored values,
    // and the result is checked again by paymentOf. The ids are passed separately, so the body
    // cannot change them.
    return (call.state.payments[index] = paymentOf(userId, known.paymentLogId, { ...known, ...bodyOf(call) }));
  }),

  openRoute('GET', '/payment', () => paymentPage),
  // The payment page has its own buttons, so the provider's script is empty.
  openRoute('GET', '/payment/provider.js', () => new Answer('', 'text/javascript; charset=utf-8')),
];
