/*
 * Draws the applicant's part of the application from the table of rows: a heading and a card for
 * each group, with one input per row, chosen by the row's `kind`. It stores no entries itself;
 * values come in through `formData` and leave through `onChange` with the field's name. The fields
 * are memoised, so typing in one leaves the others alone, provided that the caller passes a stable
 * `onChange`.
 */
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TvCheckboxItem, TvIcon, TvInputText } from 'kit';
import { FormField } from 'app/components/inputs/form-field';
import { SectionHeader } from 'app/components/library/section-header';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { useTranslate } from 'app/i18n/utils-provider';
import type { ApplicantInformation, ZipRecord } from 'app/state/path-to-zenith/types';
import { LIST_STATES } from 'app/utils/states';
import { zenithApplicationForm, type ApplicantRow } from './application-rows';

/**
 * Copied once when the module loads, so that the state fields share one array instead of getting a
 * new one at each render.
 */
const STATES = [...LIST_STATES];
const GREY = '#999999';

const ICON = { container: { marginRight: 16 }, icon: { color: GREY } };

/**
 * The value is `unknown` because each kind reports its own type: a text gives a string, a date
 * field a `Date`, and a checkbox a boolean. `name` is the key under which the parent stores it.
 */
export type ChangeApplicant = (value: unknown, name: string) => void;

interface FieldProps<Value> {
  row: ApplicantRow;
  value: Value;
  onChange: ChangeApplicant;
  /**
   * The last day that a date field lets the user pick.
   */
  latest: Date;
}

/**
 * `value` is cast in each case without a check at run time, so the `kind` in the table has to fit
 * the type of that entry in `ApplicantInformation`.
 */
const ApplicantField = memo(function ApplicantField({ row, value, onChange, latest }: FieldProps<unknown>) {
  const translate = useTranslate();
  const { name, icon } = row;
  // Spread into each `FormField`. The kit's text input and checkbox take only the label from it,
  // since their props differ.
  const common = {
    name,
    icon,
    iconStyle: ICON,
    containerStyle: styles.row,
    label: translate(`zenithPath.application.label.${name}`),
    onChange,
  };
  switch (row.kind) {
    // A missing value becomes an empty text, which keeps the input controlled from its first
    // render.
    case 'text':
      return (
        <TvInputText
          containerStyle={styles.text}
          inputMode={row.isPhone ? 'tel' : 'text'}
          label={common.label}
          leftChildren={icon ? <TvIcon color={GREY} name={icon} size={20} /> : undefined}
          onChangeText={(text) => onChange(text, name)}
          placeholder={translate(`zenithPath.application.placeholder.${row.name}`)}
          value={(value as string | undefined) ?? ''}
        />
      );
    case 'state':
      return (
        <FormField
          {...common}
          options={STATES}
          placeholder={translate(`zenithPath.application.placeholder.${row.name}`)}
          type="selectModal"
          value={value as string | undefined}
        />
      );
    case 'zipCode':
      return (
        <FormField
          {...common}
          placeholder={translate(`zenithPath.application.placeholder.${row.name}`)}
          type="zipCode"
          value={value as ZipRecord | undefined}
        />
      );
    case 'email':
      return (
        <FormField
          {...common}
          placeholder={translate(`zenithPath.application.placeholder.${row.name}`)}
          type="email"
          value={value as string | undefined}
        />
      );
    // `containerStyle` and `onChange` must stay below the spread, because they replace the shared
    // ones.
    case 'date':
      return (
        <FormField
          {...common}
          maxDate={latest}
          containerStyle={styles.date}
          mode="date"
          // The field also reports its value when it appears. Only a day that the user has picked is a `Date`.
          onChange={(day) => {
            // Passing on the first report would put an untouched date among the user's changes,
            // and the screen would then ask before it is left.
            if (day instanceof Date) onChange(day, name);
          }}
          placeholder={translate('zenithPath.application.placeholder.selectDate')}
          type="date"
          value={value as string | Date | null | undefined}
        />
      );
    // Only `checkBox` rows get here. Comparing with true makes an unanswered question behave like
    // a "no": the first tap turns undefined into true, the next one turns true into false.
    default:
      return <TvCheckboxItem label={common.label} onPress={() => onChange(value !== true, name)} selected={value === true} value={name} />;
  }
});

interface ApplicationProps {
  formData: ApplicantInformation;
  onChange: ChangeApplicant;
}

/** The application's fields about the applicant. */
export const Application = ({ formData, onChange }: ApplicationProps) => {
  const translate = useTranslate();
  const { FORM_FIELD_BACKGROUND } = useAppTheme();
  // Created once per mount. A new `Date` at each render would be a changed prop for each field and
  // defeat their `memo`.
  const [latest] = useState(() => new Date());
  return Object.entries(zenithApplicationForm).map(([group, lines]) => (
    <View key={group}>
      <SectionHeader style={styles.heading} title={translate(`zenithPath.application.${group as keyof typeof zenithApplicationForm}`)} />
      <View style={[styles.card, { backgroundColor: FORM_FIELD_BACKGROUND }]}>
        {lines.map((line) => (
          <View key={line[0]?.name} style={styles.line}>
            {line.map((row) => (
              <View key={row.name} style={styles.field}>
                <ApplicantField latest={latest} onChange={onChange} row={row} value={formData[row.name]} />
              </View>
            ))}
          </View>
        ))}
      </View>
    </View>
  ));
};

/**
 * `flex: 1` with `minWidth: 0` gives two fields on one line equal widths, even if the content of
 * one is wider.
 */
const styles = StyleSheet.create({
  heading: { backgroundColor: 'transparent', paddingHorizontal: 16 },
  // Aligns the application's rows with the kit's fields.
  row: { paddingHorizontal: 16 },
  date: { paddingHorizontal: 0 },
  text: { backgroundColor: 'transparent' },
  card: { borderRadius: 12, overflow: 'hidden', paddingVertical: 4 },
  line: { flexDirection: 'row' },
  field: { flex: 1, minWidth: 0 },
});
