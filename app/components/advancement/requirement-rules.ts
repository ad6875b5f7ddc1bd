import { PICTURE_HOST } from 'app/config/environments';
import { onStatusUpdate } from 'app/state/advancements/requirement-states';
import type { RequirementRow } from 'app/state/advancements/requirement-trees';
import { COMPLETED, NOT_STARTED, STARTED, isAboveStatus, isBelowStatus } from 'app/state/advancements/status';
import { extractLineBreak } from 'app/utils/html';
import { isNilOrEmpty } from 'app/utils/records';

export type Selection = Readonly<Record<string, boolean>>;

const rowKey = ([, { id }]: RequirementRow): string => String(id);

/** A requirement with parts counts as started as soon as one part is past "started". */
export const getStatusAsParent = (rows: readonly RequirementRow[], status = ''): string => {
  if (!isBelowStatus(status, COMPLETED)) return status;
  return rows.slice(1).some(([, row]) => isAboveStatus(row.status, STARTED)) ? STARTED : NOT_STARTED;
};

/** The ticks that a card starts with. */
export const initSelection = (rows: readonly RequirementRow[]): Selection =>
  Object.fromEntries(
    rows
      .filter(([, { dateCompleted, dateEarned }]) => !isNilOrEmpty(dateCompleted) || !isNilOrEmpty(dateEarned))
      .map((row) => [rowKey(row), true]),
  );

/** Keeps the user's ticks when a read ends after the first tick. Only rows whose recorded state has changed are reset. */
export const keepTicks = (
  rows: readonly RequirementRow[],
  initial: Selection,
  last: { initial: Selection; current: Selection },
): Selection => {
  const kept = rows
    .map(rowKey)
    .filter((key) => Boolean(initial[key]) === Boolean(last.initial[key]) && key in last.current)
    .map((key) => [key, last.current[key] ?? false]);
  return { ...initial, ...Object.fromEntries(kept) };
};

/** The rows that the user has ticked or cleared. Rows with a closed status are left out: sending one would overwrite its date. */
export const getChangedIds = (rows: readonly RequirementRow[], initial: Selection, current: Selection): string[] =>
  rows
    .filter(([, { status }]) => onStatusUpdate[status ?? NOT_STARTED] !== undefined)
    .map(rowKey)
    .filter((key) => Boolean(initial[key]) !== Boolean(current[key]));

/** Completes the addresses of pictures. The texts contain only their paths on the picture host. */
export const resolvePictures = (html: string): string =>
  html.replace(/(<img\b[^>]*?\ssrc=["'])(?![a-z][a-z\d+.-]*:|\/\/)\/?/gi, `$1${PICTURE_HOST}/`);

export const transformTextForHTML = (text?: string | null): string => `<p>${extractLineBreak(text).replaceAll('<ul>', '</br><ul>')}</p>`;
