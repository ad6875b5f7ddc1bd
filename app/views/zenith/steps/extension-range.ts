import { parseBool } from 'kit/utils/text';
import { parseDateToUTC } from 'app/utils/dates';

export interface ZenithExtension {
  isZenithExtension?: boolean | string;
  zenithExtEffectiveDt?: string | null;
  zenithExtExpiryDt?: string | null;
  gender?: string;
}

/**
 * False if the date breaks the rule of the extension, which applies to girls who joined the first class. Its last day is
 * included.
 */
export const isInExtension = (date: Date, extension: ZenithExtension = {}): boolean => {
  const { isZenithExtension, zenithExtEffectiveDt, zenithExtExpiryDt, gender } = extension;
  if (!parseBool(isZenithExtension) || gender !== 'F') return true;
  // The chosen day, independent of the time zone.
  const day = Date.UTC(date.getFullYear(), date.getMonth(), date.getDate());
  const [first, last] = [parseDateToUTC(zenithExtEffectiveDt ?? ''), parseDateToUTC(zenithExtExpiryDt ?? '')];
  return !(day < first || day > last);
};
