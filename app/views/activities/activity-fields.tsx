/*
 * Describes the rows of the activity form as data: which field each row edits, how it is drawn,
 * and when it is locked or hidden. The screen walks through commonFields for all activity types
 * and customFields for the type at hand, and ActivityField turns each row into a form field.
 * Functions in a row, such as options and onSearch, receive the values that the row requested with
 * fromProps and fromFormData. They keep no state, so their results follow from the current form
 * and the latest searches.
 */
import { View } from 'react-native';
import { TvBodyText } from 'kit';
import type { FormFieldConfig, RemoteOption } from 'app/components/inputs/form-field.types';
import { RadioGroup } from 'app/components/inputs/radio-group';
import { useTranslate } from 'app/i18n/utils-provider';
import { categoriesIds, ZENITH_ASSISTED_ACTIVITY } from 'app/state/activity-logs/activity-categories';
import { MIN_LOCATION_CHARS_SEARCH, NEW_OPTION, SERVICE } from 'app/state/activity-logs/activity-types';
import { disableEdition, isApproved, isNotPersonal } from 'app/state/activity-logs/measures';
import type { CampSearch } from 'app/state/activity-logs/service';
import type { Activity, ActivityType, Choice, Id, UnitActivity } from 'app/state/activity-logs/types';
import type { Camp } from 'app/state/camp-locations/types';
import { LIST_STATES } from 'app/utils/states';
import { ZENITH_SERVICE_CATEGORY_ID } from './activity-form';

/**
 * Returns true if the field is locked. The scout is needed because one activity can be approved
 * for one scout and not for another.
 */
type Rule = (data: Activity, scoutId: Id) => boolean;

/** Data and actions that the screen can pass to a row. */
export interface FieldSources {
  /**
   * Unit activities for a new form, or just the stored activity itself when one is edited.
   */
  unitActivities: readonly (UnitActivity | Activity)[];
  unitActivitiesLoading: boolean;
  campLocations: readonly Camp[];
  campLocationsLoading: boolean;
  searchCamps: (options: CampSearch) => void;
}

/** A form row for one field of the activity. Its texts are keys below "logs.detailSections.". */
export interface ActivityFieldRow {
  /**
   * Names both the value read from the activity and the field reported to onChange. It needn't be
   * unique within a table.
   */
  key: keyof Activity;
  type: FormFieldConfig['type'];
  label?: string;
  placeholder?: string;
  /**
   * Runs on the current form data, so a field can become locked while the user edits. A row
   * without a rule is editable.
   */
  disableEdition?: Rule;
  shouldHide?: (data: Activity) => boolean;
  /**
   * These values are copied in after the row's own properties, so they win if the names are equal.
   */
  fromProps?: readonly (keyof FieldSources)[];
  fromFormData?: readonly (keyof Activity)[];
  /** All other properties are passed to the field unchanged. */
  [property: string]: unknown;
}

interface QuestionProps {
  /**
   * Undefined until the question is answered, which also shows the label for a required field.
   */
  value?: 'yes' | 'no';
  disabled?: boolean;
  onChange: (value: 'yes' | 'no', name: string) => void;
}

/** Asks whether the service helped another scout's top-rank project. */
export const CustomIsPartOfZenith = ({ value, disabled, onChange }: QuestionProps) => {
  const translate = useTranslate();
  const question = translate('logs.detailSections.fields.isPartOfZenith');
  return (
    <View style={{ flex: 1, paddingVertical: 12 }}>
      <TvBodyText>{question}</TvBodyText>
      {disabled ? (
        <TvBodyText>{translate(value === 'yes' ? 'global.yes' : 'global.no')}</TvBodyText>
      ) : (
        <RadioGroup
          defaultValue={value}
          onChange={(answer) => onChange(answer, 'isPartOfZenith')}
          options={[
            { label: translate('global.yes'), value: 'yes' as const, keyName: 'isPartOfZenithYes' },
            { label: translate('global.no'), value: 'no' as const, keyName: 'isPartOfZenithNo' },
          ]}
          showRequiredLabel={!value}
        />
      )}
    </View>
  );
};

/** Keeps the chosen option in the list, even if a later search didn't find it. */
const withChosen = (options: RemoteOption[], value: Choice | undefined): RemoteOption[] => {
  // An empty or typed value needs no entry of its own. With options 3 and 4, a chosen 7 gives 7,
  // 3, 4, while a chosen 4 leaves the list as it is.
  const isListed = value?.value === undefined || value.value === NEW_OPTION || options.some((option) => option.value === value.value);
  return isListed ? options : [value as RemoteOption, ...options];
};

interface NameProps extends Pick<FieldSources, 'unitActivities'> {
  /**
   * The category in the form. The one inside value came with the chosen unit activity, and
   * comparing the two shows where the category came from.
   */
  categoryId?: number | null;
  value?: Choice & Pick<Activity, 'categoryId'>;
}

/**
 * Suppose the unit has activities in categories 11 and 12. If the user picks category 11 in its
 * own field, only the first is offered. If the user chooses the first activity, both categories
 * are 11 and the whole list stays available. Each option keeps all properties of its activity,
 * because the reducer fills in the form from them.
 */
const nameOptions = ({ unitActivities, categoryId, value }: NameProps): RemoteOption[] =>
  withChosen(
    unitActivities
      // A chosen unit activity has brought its category along. The scout must still be able to find and pick another activity.
      .filter((activity) => !categoryId || categoryId === value?.categoryId || activity.categoryId === categoryId)
      .map((activity) => ({ ...activity, label: activity.name, value: activity.id })),
    value,
  );

interface PlaceProps extends Pick<FieldSources, 'campLocations' | 'searchCamps'> {
  value?: Choice;
}

/**
 * The camp's properties stay in the option, so that the reducer can copy address fields from it.
 * The label and value come last and replace any of the same name.
 */
const placeOptions = ({ campLocations, value }: PlaceProps): RemoteOption[] =>
  withChosen(
    campLocations.map((camp) => ({ ...camp, label: camp.campName, value: camp.id })),
    value,
  );

const searchPlace = (typed: string, { searchCamps }: PlaceProps): void => {
  // Trimming first means that spaces don't count towards the minimum length. A long enough "lake "
  // is sent as "lake%", while a shorter text sends nothing and leaves the earlier results in
  // place.
  const text = typed.trim();
  if (text.length >= MIN_LOCATION_CHARS_SEARCH) searchCamps({ name: `${text}%` });
};

/** On a new form the name stays editable, so that the user can choose another activity or type a name. */
const disableIdentifier: Rule = (data, scoutId) => isApproved(data, scoutId) || (isNotPersonal(data) && data.isNew !== true);

/** A known camp has its own address, which the user can't edit. */
const disableLocationDependant: Rule = (data, scoutId) =>
  disableEdition(data, scoutId) || (data.location.value !== undefined && data.location.value !== NEW_OPTION);

/**
 * The order of sections and rows is their order on the screen, and each section's name is part of
 * its title's translation key. The name must stay the first row, because the tests take its
 * options by position. The description appears only when it is locked and has a text.
 */
export const commonFields: Readonly<Record<'specificInformation' | 'location', readonly ActivityFieldRow[]>> = {
  specificInformation: [
    {
      key: 'activityIdentifier',
      type: 'remoteSearchSelect',
      label: 'eventName',
      placeholder: 'eventName',
      maxLength: 40,
      newOptionValue: NEW_OPTION,
      fromProps: ['unitActivities', 'unitActivitiesLoading'],
      fromFormData: ['categoryId'],
      loadingProp: 'unitActivitiesLoading',
      options: nameOptions,
      disableEdition: disableIdentifier,
    },
    {
      key: 'startDateTime',
      type: 'date',
      mode: 'datetime',
      icon: 'date-range',
      label: 'fields.from',
      returnUTC: true,
      disableEdition,
    },
    {
      key: 'endDateTime',
      type: 'date',
      mode: 'datetime',
      icon: 'date-range',
      label: 'fields.to',
      returnUTC: true,
      disableEdition,
    },
    { key: 'description', type: 'multiline', label: 'fields.description', disableEdition },
  ],
  location: [
    {
      key: 'location',
      type: 'remoteSearchSelect',
      label: 'fields.location',
      newOptionValue: NEW_OPTION,
      fromProps: ['campLocations', 'searchCamps', 'campLocationsLoading'],
      loadingProp: 'campLocationsLoading',
      options: placeOptions,
      onSearch: searchPlace,
      disableEdition,
    },
    { key: 'addressLine1', type: 'text', label: 'fields.address', required: true, disableEdition: disableLocationDependant },
    { key: 'city', type: 'text', label: 'fields.city', required: true, disableEdition: disableLocationDependant },
    {
      key: 'state',
      type: 'selectModal',
      icon: 'location-on',
      label: 'fields.state',
      options: LIST_STATES,
      required: true,
      disableEdition: disableLocationDependant,
    },
    { key: 'zip', type: 'zipCode', label: 'fields.zip', required: true, disableEdition: disableLocationDependant },
  ],
};

/**
 * The two category rows of a service exclude each other: "no" shows the list, "yes" shows the
 * fixed category, and without an answer neither appears. Types without an entry have no additional
 * rows.
 */
export const customFields: Readonly<Partial<Record<ActivityType, readonly ActivityFieldRow[]>>> = {
  [SERVICE]: [
    {
      key: 'isPartOfZenith',
      type: 'custom',
      // Rendered as an element and not called as a function, so that its hooks belong to a
      // component of its own.
      children: (row: QuestionProps) => <CustomIsPartOfZenith {...row} />,
      disableEdition,
    },
    {
      key: 'categoryId',
      type: 'select',
      label: 'fields.categoryId',
      placeholder: 'fields.categoryId',
      values: categoriesIds[SERVICE].map(({ id, name, helpText }) => ({ value: id, label: name, helpText })),
      disableEdition: (data, scoutId) => disableEdition(data, scoutId) || data.isPartOfZenith === 'yes',
      shouldHide: ({ isPartOfZenith }) => isPartOfZenith !== 'no',
    },
    {
      key: 'categoryId',
      type: 'select',
      label: 'fields.categoryId',
      placeholder: 'fields.categoryId',
      value: ZENITH_SERVICE_CATEGORY_ID,
      values: [{ value: ZENITH_SERVICE_CATEGORY_ID, label: ZENITH_ASSISTED_ACTIVITY?.name }],
      // The row only displays the category. Its own value property replaces the one from the form,
      // and the reducer stores the category when the answer is "yes".
      disableEdition: () => true,
      shouldHide: ({ isPartOfZenith }) => isPartOfZenith !== 'yes',
    },
  ],
};
