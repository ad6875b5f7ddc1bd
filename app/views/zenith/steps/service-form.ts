/*
 * Turns a service activity into the values of a project form, offers the categories for it and
 * validates what the user entered. toProjectFields fills the form, and validateProject checks the
 * same shape against a table of rules. The result holds text keys and values for translation
 * instead of finished messages, so the caller decides how to show them.
 */
import type { TextValues } from 'app/i18n/formatter';
import type { TextKey } from 'app/i18n/texts';
import { activityCategories, type ActivityCategory } from 'app/state/activity-logs/activity-categories';
import type { ServiceActivity } from 'app/state/activity-logs/types';
import { compare } from 'app/utils/compare';
import { isBeforeToday, toDate, type DateArgument } from 'app/utils/dates';

export interface ProjectFields {
  projectName?: string | null;
  categoryId?: number | null;
  totalHours?: string | null;
  specificGroup?: string | null;
  startDateTime?: Date | null;
  endDateTime?: Date | null;
  location?: string | null;
  addressLine1?: string | null;
  addressLine2?: string | null;
  city?: string | null;
  state?: string | null;
  zip?: string | null;
}

export type ProjectField = keyof ProjectFields;

/**
 * A missing or empty date gives null, and toDate is not called for it.
 */
const asDate = (date?: DateArgument | null): Date | null => (date ? toDate(date) : null);

/**
 * Reads the first value of the first registered youth, or undefined if either list is missing or
 * empty.
 */
export const getProjectValue = (activity?: ServiceActivity) => activity?.registeredYouths?.[0]?.activityValues?.[0];

/**
 * Hours become text, and missing hours or 0 become null: 40 gives '40', while 0 gives null, which
 * validateProject then reports as required.
 */
export const toProjectFields = (activity: ServiceActivity): ProjectFields => ({
  projectName: activity.name,
  categoryId: activity.categoryId,
  totalHours: getProjectValue(activity)?.activityValue ? String(getProjectValue(activity)?.activityValue) : null,
  startDateTime: asDate(activity.startDateTime),
  endDateTime: asDate(activity.endDateTime),
  specificGroup: activity.benefitGroup,
  location: activity.location,
  addressLine1: activity.addressLine1,
  addressLine2: activity.addressLine2,
  city: activity.city,
  // The service returns the state's code followed by its name.
  state: activity.state?.slice(0, 2) ?? null,
  zip: activity.zip5,
});

/**
 * The filter in getServiceCategories makes a new array, so its sort leaves the shared
 * activityCategories in their own order. An expired category is dropped even if it is the current
 * one.
 */
const PROJECT_CATEGORIES: ReadonlySet<number> = new Set([23, 38, 16, 24, 19, 33, 25, 18, 36, 27]);

/** The categories for projects, and the current category of this one. */
export const getServiceCategories = (current?: number | null): ActivityCategory[] =>
  activityCategories
    .filter(({ id, expiryDt }) => (PROJECT_CATEGORIES.has(id) || id === current) && !(expiryDt && isBeforeToday(expiryDt)))
    .sort((one, other) => compare(one.name, other.name));

interface Rule {
  isRequired?: boolean;
  /** Required unless there is a map link. */
  isRequiredWithoutLink?: boolean;
  /**
   * The greatest length after trimming. A text of exactly this length passes.
   */
  limit?: number;
}

/** In the order in which the form reports errors. */
const scoutServiceFormSchema: Readonly<Partial<Record<ProjectField, Rule>>> = {
  projectName: { isRequired: true, limit: 65 },
  totalHours: { isRequired: true },
  endDateTime: { isRequired: true },
  startDateTime: { isRequired: true },
  specificGroup: { isRequired: true, limit: 100 },
  addressLine1: { isRequiredWithoutLink: true },
  city: { isRequiredWithoutLink: true },
  state: { isRequiredWithoutLink: true },
  zip: { isRequiredWithoutLink: true },
};

/**
 * Null, undefined and text of only spaces all become '', which counts as not filled in. A Date
 * gives text that is not empty, so it meets a required rule.
 */
const textOf = (value: unknown): string => (value instanceof Date ? value.toString() : String(value ?? '').trim());

export interface ProjectError {
  key: TextKey;
  values: TextValues;
}

export type ProjectErrors = Partial<Record<ProjectField, ProjectError>>;

/**
 * Returns an entry for each field that fails and an empty object if none does. A field gets at
 * most one error, since the length is checked only if the required check has passed. A location of
 * ' ' trims to '', so there is no link and the four address fields become required.
 */
export const validateProject = (fields: ProjectFields, labelOf: (field: ProjectField) => string): ProjectErrors => {
  const errors: ProjectErrors = {};
  const hasLink = textOf(fields.location) !== '';
  // Object.entries keeps the order in which the schema was written, so the keys of the errors come
  // out in that order too. It types the names as plain strings, hence the cast below.
  for (const [name, rule] of Object.entries(scoutServiceFormSchema)) {
    const field = name as ProjectField;
    const text = textOf(fields[field]);
    const label = labelOf(field);
    if (text === '' && (rule.isRequired || (rule.isRequiredWithoutLink && !hasLink))) {
      errors[field] = { key: 'zenithPath.scoutService.invalid.required', values: { label } };
    } else if (rule.limit && text.length > rule.limit) {
      errors[field] = { key: 'zenithPath.scoutService.invalid.tooLong', values: { label, limit: rule.limit } };
    }
  }
  return errors;
};
