import { StyleSheet, View } from 'react-native';
import { TvBodyText, TvCheckbox } from 'kit';
import { FormField } from 'app/components/inputs/form-field';
import type { FormFieldConfig } from 'app/components/inputs/form-field.types';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { useTranslate } from 'app/i18n/utils-provider';
import { NEW_OPTION } from 'app/state/activity-logs/activity-types';
import type { Activity, Choice, Id } from 'app/state/activity-logs/types';
import type { ActivityFieldRow, FieldSources } from './activity-fields';

interface ActivityFieldProps {
  row: ActivityFieldRow;
  data: Activity;
  scoutId: Id;
  allDay: boolean;
  /** The latest end that the user can choose, set when the form opens. */
  latestEnd: Date;
  sources: FieldSources;
  onChange: (value: unknown, name: string) => void;
  onToggleAllDay: () => void;
}

const take = <Source extends object>(source: Source, names: readonly (keyof Source)[] = []) =>
  Object.fromEntries(names.map((name) => [name, source[name]]));

/** A typed name or place isn't offered as an option in the list. */
const shownValue = (value: unknown, key: string): unknown => {
  if ((value as Choice | undefined)?.value === NEW_OPTION) return { ...(value as Choice), visible: false };
  // The service returns the state's code followed by its name.
  return key === 'state' && typeof value === 'string' ? value.slice(0, 2) : value;
};

/** One row of the activity form, from its entry in the field tables. */
export const ActivityField = (props: ActivityFieldProps) => {
  const { row, data, scoutId, allDay, latestEnd, sources, onChange, onToggleAllDay } = props;
  const translate = useTranslate();
  const { FORM_FIELD_BACKGROUND, PADDING_HORIZONTAL } = useAppTheme();
  const { key, label, placeholder, disableEdition, shouldHide, fromProps, fromFormData, ...own } = row;
  const isEnd = key === 'endDateTime';
  const disabled = (disableEdition?.(data, scoutId) ?? false) || (isEnd && allDay);
  if (shouldHide?.(data) || (key === 'description' && !(disabled && data.description))) return null;
  const textOf = (text?: string) => (text ? translate(`logs.detailSections.${text}`) : undefined);
  const config = {
    name: key,
    label: textOf(label),
    placeholder: textOf(placeholder),
    onChange,
    value: shownValue(data[key], key),
    ...(isEnd && { maxDate: latestEnd }),
    ...own,
    ...take(sources, fromProps),
    ...take(data, fromFormData),
    disabled,
  };
  return (
    <View style={{ backgroundColor: FORM_FIELD_BACKGROUND }}>
      {key === 'startDateTime' && !disabled ? (
        <View style={[styles.allDay, { paddingHorizontal: PADDING_HORIZONTAL }]}>
          <TvCheckbox accessibilityLabel={translate('logs.allDay')} onSelect={onToggleAllDay} selected={allDay} testID="allDayEvent" />
          <TvBodyText onPress={onToggleAllDay}>{translate('logs.allDay')}</TvBodyText>
        </View>
      ) : null}
      {/* The cast is needed because the field tables contain rows of all types. */}
      <FormField {...(config as unknown as FormFieldConfig)} />
    </View>
  );
};

const styles = StyleSheet.create({ allDay: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingTop: 12 } });
