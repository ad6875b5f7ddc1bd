/*
 * Puts requirements in order in two ways. orderSiblings builds the keys of each node once and
 * compares two nodes by sort order if both have one, otherwise by list number without dots and
 * brackets. sortRequirements ignores sort orders and compares the list numbers as they are.
 */
import type { RequirementNode, RequirementRecord } from './types';

const collator = new Intl.Collator();

interface SortKey {
  text: string;
  number: number;
}

interface SortKeys {
  sortOrder?: SortKey;
  listNumber: SortKey;
}

/**
 * Reads only the leading number: "1a" gives 1, and "a" gives NaN.
 */
const keyOf = (text: string): SortKey => ({ text, number: parseFloat(text) });

const keysOf = ({ sortOrder, listNumber }: RequirementRecord): SortKeys => ({
  sortOrder: sortOrder === undefined || sortOrder === null || sortOrder === '' ? undefined : keyOf(String(sortOrder)),
  listNumber: keyOf(String(listNumber ?? '').replace(/[.()]/g, '')),
});

/** Sort orders are decimal numbers, not version numbers: "1.10" comes before "1.9". */
const compareKeys = (a: SortKey, b: SortKey): number => {
  const [isNumberA, isNumberB] = [!Number.isNaN(a.number), !Number.isNaN(b.number)];
  // A number and a letter have no order between them, so they count as equal.
  if (isNumberA !== isNumberB) return 0;
  // Equal numbers with different texts go on to the text comparison, which puts "1a" before "1b".
  if (isNumberA && (a.number !== b.number || a.text === b.text)) return a.number - b.number;
  return collator.compare(a.text, b.text);
};

const compareSiblings = (a: SortKeys, b: SortKeys): number =>
  a.sortOrder && b.sortOrder ? compareKeys(a.sortOrder, b.sortOrder) : compareKeys(a.listNumber, b.listNumber);

/** Sorts siblings into their printed order. Equal ones keep their order. */
export const orderSiblings = (nodes: readonly RequirementNode[]): RequirementNode[] =>
  nodes
    .map((node) => ({ node, keys: keysOf(node) }))
    .sort((a, b) => compareSiblings(a.keys, b.keys))
    .map(({ node }) => node);

/** Sorts a flat list by list number, compared as text. */
export const sortRequirements = <R extends RequirementRecord>(requirements: readonly R[]): R[] => {
  // Without a list number, the key is a word, which sorts after digits and brackets.
  const keyed = requirements.map((requirement) => ({ requirement, key: requirement.listNumber ?? 'sortOrder' }));
  return keyed.sort((a, b) => (a.key < b.key ? -1 : Number(a.key > b.key))).map(({ requirement }) => requirement);
};
