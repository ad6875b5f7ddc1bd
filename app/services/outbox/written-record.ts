/** Names what a write changes: one person's records of one kind. Only writes of the same record have to keep their order. */
export interface WrittenRecord {
  /** As it appears in the address. Absent if every kind is meant. */
  kind?: string;
  /** Absent for records of the users themselves. */
  person?: string;
}

interface Write {
  input: string;
  init: { method: string; body?: unknown };
}

const KIND = /\/(ranks|adventures|meritBadges|awards|moElectives|scoutLogs|notification)(?=\/|$)/;
/** An address that takes back approvals of every kind. */
const UNAPPROVAL = /\/unapprove$/;

/** A rank is added at one address, and its requirements are saved at another. The person's id is in the address or the body. */
export const recordOf = ({ input, init }: Write): WrittenRecord => {
  const [path = ''] = input.split('?');
  const kind = UNAPPROVAL.test(path) ? undefined : (KIND.exec(path)?.[1] ?? path.replace(/\/\d+(?=\/|$)/g, ''));
  const [body] = typeof init.body === 'string' ? ([JSON.parse(init.body)].flat() as ({ userId?: unknown } | null)[]) : [];
  const person = /\/youth\/(\d+)(?=\/|$)/.exec(path)?.[1] ?? body?.userId;
  return { kind, person: person === undefined || person === null ? undefined : String(person) };
};

export const isSameRecord = (one: WrittenRecord, other: WrittenRecord): boolean =>
  one.person === other.person && (one.kind === undefined || other.kind === undefined || one.kind === other.kind);

/** The service that a write goes to: the address up to the first part of its path. Several services are sent to in parallel. */
export const serviceOf = ({ input }: Write): string => input.split('/').slice(0, 4).join('/');
