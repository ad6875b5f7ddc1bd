import type { useTranslate } from 'app/i18n/utils-provider';
import type { RefusedEntry } from 'app/state/app/types';
import { capitalizeFirstLetter } from 'kit/utils/text';

/** The title of something recorded offline, as the user knows it. */
export const entryTitle = ({ log, name = '', numbers, title }: RefusedEntry, translate: ReturnType<typeof useTranslate>): string => {
  if (log) return capitalizeFirstLetter(translate(`logs.${log}Logs.name`));
  if (title) return capitalizeFirstLetter(translate(title));
  return numbers.length > 0 ? `${name}: ${numbers.join(', ')}` : name;
};
