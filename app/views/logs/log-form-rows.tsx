/*
 * Renders the inputs of a log form from a list of specs: the number pickers side by side, and the
 * other fields below each other. Both components take the same props, and each filters out the
 * specs it can show. The parent owns the values. They come in through the form, go out through
 * onChange under the name of the spec, and each control that can be checked is handed over through
 * register.
 */
import { StyleSheet, View } from 'react-native';
import { FormField } from 'app/components/inputs/form-field';
import type { FormFieldHandle } from 'app/components/inputs/form-field.types';
import { NumberPicker } from 'app/components/inputs/number-picker';
import type { NumberPickerHandle } from 'app/components/inputs/number-picker';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { useTranslate } from 'app/i18n/utils-provider';
import type { FormFieldSpec, LogFieldSpec, PickerSpec } from 'app/state/scout-logs/log-forms';
import type { LogForm } from 'app/state/scout-logs/service';
import type { ActivityLog } from 'app/state/scout-logs/types';
import { capitalizeFirstLetter } from 'kit/utils/text';

/**
 * What register receives: the handle of a picker or of a field, depending on the spec behind the
 * name.
 */
export type Control = NumberPickerHandle | FormFieldHandle;

export interface LogFormRowsProps {
  type: ActivityLog;
  specs: readonly LogFieldSpec[];
  form: LogForm;
  onChange: (name: string, value: unknown) => void;
  /** Reports each mounted control, so that all can be checked before saving. */
  register: (name: string, control: Control | null) => void;
}

/**
 * As type guards, these let filter return the narrower spec type, so that the components can read
 * fields such as unit or subType without a cast.
 */
const isPicker = (spec: LogFieldSpec): spec is PickerSpec => spec.type === 'numberPicker';
const isField = (spec: LogFieldSpec): spec is FormFieldSpec => spec.type === 'formField';

export const NumberPickers = ({ specs, form, onChange, register }: LogFormRowsProps) => {
  const translate = useTranslate();
  // The count after filtering decides the layout, so a form with one picker and several fields
  // still shows that picker horizontally. A form value that isn't a number falls back to the one
  // in the spec: '2.5' shows 2.5, and undefined becomes NaN and then the default. The title always
  // uses the amount 2, so it doesn't change with the number picked.
  const pickers = specs.filter(isPicker);
  return (
    <View style={styles.pickers}>
      {pickers.map(({ name, unit, value = 0, incrementValue, decimalPlaces, min }) => (
        <NumberPicker
          decimalPlaces={decimalPlaces}
          incrementValue={incrementValue}
          key={name}
          min={min}
          onChange={(number) => onChange(name, number)}
          ref={(control) => register(name, control)}
          title={capitalizeFirstLetter(translate(`global.${unit}`, { amount: 2 }))}
          value={Number(form[name]) || value}
          vertical={pickers.length > 1}
        />
      ))}
    </View>
  );
};

/**
 * For the link row, which does nothing when it is pressed.
 */
const noAction = () => undefined;

/**
 * Keys are field names. A name that isn't listed gives undefined, and the field gets no icon.
 */
const ICONS: Readonly<Record<string, string>> = {
  location: 'location-on',
  frostPoints: 'ac-unit',
  amount: 'attach-money',
  payee: 'person',
  transactionId: 'receipt',
  completedDate: 'date-range',
};

export const FormFields = ({ type, specs, form, onChange, register }: LogFormRowsProps) => {
  const translate = useTranslate();
  const { BACKGROUND_DARKEN } = useAppTheme();
  // A plain function, not a component, so it must not call hooks. The key sits on the View around
  // its result.
  const row = ({ name, subType, required, min, decimalPlaces, maxDate }: FormFieldSpec) => {
    // The name of a spec serves as id, icon key, form key and part of the translation key:
    // location in a camping log is labelled by logs.camping.location.
    const common = {
      name,
      id: name,
      icon: ICONS[name],
      required,
      label: capitalizeFirstLetter(translate(`logs.${type}.${name}`)),
    };
    const report = (value: unknown) => onChange(name, value);
    // This function is new at each render, so React can call it with null and then with the
    // control again. The register function has to accept that and must not cause a render, or the
    // two would keep each other going.
    const ref = (control: FormFieldHandle | null) => register(name, control);
    // Looked up for each field, but only the text and multiline inputs use it.
    const placeholder = capitalizeFirstLetter(translate(`logs.${type}.${name}Placeholder`));
    switch (subType) {
      case 'number':
        return (
          <FormField
            {...common}
            decimalPlaces={decimalPlaces}
            min={min}
            onChange={report}
            ref={ref}
            type="number"
            value={Number(form[name]) || 0}
          />
        );
      case 'date':
        return <FormField {...common} maxDate={maxDate} onChange={report} ref={ref} returnUTC type="date" value={form[name] as string} />;
      case 'multiline':
        return (
          <FormField
            {...common}
            labelStyle={{ backgroundColor: BACKGROUND_DARKEN }}
            onChange={report}
            placeholder={placeholder}
            ref={ref}
            type="multiline"
            value={form[name] as string}
          />
        );
      // A link has no value and no ref, so it is never registered and takes no part in the check
      // before saving.
      case 'link':
        return <FormField {...common} hideRightArrow onPress={noAction} type="link" />;
      case 'text':
        return <FormField {...common} onChange={report} placeholder={placeholder} ref={ref} type="text" value={form[name] as string} />;
    }
  };
  return (
    <View style={styles.fields}>
      {specs.filter(isField).map((spec) => (
        <View key={spec.name}>{row(spec)}</View>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  pickers: { flexDirection: 'row', justifyContent: 'space-evenly', paddingVertical: 12 },
  fields: { gap: 2 },
});
