import { parseBool } from 'kit/utils/text';
import { parseDateToUTC } from 'app/utils/dates';

export interface ZenithExtension {
  isZenithExtension?: boolean | string;
  zenithExtEffectiveDt?: string | null;
  zenithExtExpiryDt?: string | null;
  gender?: string;
}

/** False where the extension's rule is broken. It holds for girls who joined the first class; its last day counts. */
export const isInExtension = (date: Date, extension: ZenithExtension = {}): boolean => {
  const { isZenithExtension, zenithExtEffectiveDt, zenithExtExpiryDt, gender } = extension;
  if (!parseBool(isZenithExtension) || gender !== 'F') return true;
  // The day that was picked, wherever on earth it was.
  const day = Date.UTC(date.getFullYear(), date.getMonth(), date.getDate());
  const [first, last] = [parseDateToUTC(zenithExtEffectiveDt ?? ''), parseDateToUTC(zenithExtExpiryDt ?? '')];
  return !(day < first || day > last);
};
