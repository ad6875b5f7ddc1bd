import type { RemoteOption } from './form-field.types';

/** The selected option, and the filter for the loaded options. */
export interface RemoteChoice {
  valueObject: RemoteOption;
  query: string;
  applyFilter: boolean;
}

export type RemoteChoiceAction =
  | { type: 'UPDATE_VALUE'; valueObject: RemoteOption; applyFilter: boolean }
  | { type: 'UPDATE_QUERY'; query: string; valueObject: RemoteOption; applyFilter: boolean };

export const remoteChoiceReducer = (state: RemoteChoice, action: RemoteChoiceAction): RemoteChoice => {
  switch (action.type) {
    case 'UPDATE_VALUE':
      return { ...state, valueObject: action.valueObject, applyFilter: action.applyFilter };
    case 'UPDATE_QUERY':
      return { query: action.query, valueObject: action.valueObject, applyFilter: action.applyFilter };
    default:
      throw new Error('Invalid remote search select action');
  }
};

const isEmpty = (option: RemoteOption) => Reflect.ownKeys(option).length === 0;

export const localFilter = (options: RemoteOption[], query: string): RemoteOption[] =>
  options.filter(({ label = '' }) => label.toLowerCase().includes(query));

/** The entries of the open list. The first one is hidden: it lets the closed field show the typed text. */
export const listEntries = (
  options: RemoteOption[],
  { valueObject, query, applyFilter }: RemoteChoice,
  newOptionValue: unknown,
): RemoteOption[] => {
  const isTyped = valueObject.visible === false;
  const offered = options.length === 0 && !isTyped && !isEmpty(valueObject) ? [valueObject] : options;
  const listed = applyFilter ? localFilter(offered, query) : offered;
  return [{ value: newOptionValue, label: isTyped ? valueObject.label : query, visible: false }, ...listed];
};

/** A text that only extends the last search needs no new one. It filters the loaded options instead. */
export const needsSearch = (text: string, lastSearched: string): boolean =>
  text !== '' && (lastSearched.length < 2 || !text.startsWith(lastSearched));
