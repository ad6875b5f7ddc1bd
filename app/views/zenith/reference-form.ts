import { TvFormBuilder } from 'kit';
import type { Reference } from 'app/state/path-to-zenith/types';

/**
 * Accepts empty texts, because another check handles required fields. Keyboards add a space after a suggestion, so trim
 * first.
 */
const matching =
  (pattern: RegExp) =>
  (value = ''): string | null =>
    value === '' || pattern.test(value.trim()) ? null : 'invalid';

export const checks = {
  city: matching(/^[\p{L}\p{M}.'’ʻ-]+(?:[\s-][\p{L}\p{M}./'’ʻ]+)*$/u),
  state: matching(/^[^]{2}$/),
  zip5: matching(/^\d{5}(?:[-\s]\d{4})?$/),
  phone: matching(/^\D?\d{3}\D{0,2}\d{3}\D?\d{4}$/),
  email: matching(/^[a-zA-Z0-9.!#$%&'’*+/=?^_`{|}~-]+@[a-zA-Z0-9-]+(?:\.[a-zA-Z0-9-]+)*$/),
};

const text = (check?: ReturnType<typeof matching>) => ({ type: 'text', isRequired: true, validators: check ? [check] : [] });

export const trimmed = (values: object): Reference =>
  Object.fromEntries(Object.entries(values).map(([name, value]) => [name, typeof value === 'string' ? value.trim() : value]));

/** The contact form of one reference, filled in with the known details. */
export const createReferenceForm = (reference: Reference) => {
  const form = TvFormBuilder.createForm({
    key: 'recommendation',
    performTranslation: true,
    translationBaseKey: 'zenithPath.recommendation.form',
    fields: {
      fullName: text(),
      address: { label: 'address', fields: { addressLine1: text(), city: text(checks.city) } },
      stateZip: { label: 'stateZip', inline: true, fields: { state: text(checks.state), zip5: text(checks.zip5) } },
      phone: text(checks.phone),
      email: text(checks.email),
    },
  });
  form.initializeFields({ ...reference });
  return form;
};
