/*
 * Shows the application's form rows in the gallery, one below the other, as `FormField` draws them
 * from configuration records. `Fields` holds the entered values in one object, keyed by field
 * name. A change goes through `set` into that object, and the next render builds the rows again
 * with the new values.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormField } from 'app/components/inputs/form-field';
import type { FormFieldConfig } from 'app/components/inputs/form-field.types';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { AppFrame } from '../app-frame';

/**
 * The select stores a `key`, not a label: the initial 'TX' stands for Texas.
 */
const STATES = [
  { key: 'TX', label: 'Texas' },
  { key: 'NM', label: 'New Mexico' },
  { key: 'NY', label: 'New York' },
];

/**
 * A component of its own, so that `useAppTheme` runs below `AppFrame`, after the settings have
 * been bound. Called in `AppFormsSection`, it would run before that.
 */
const Fields = () => {
  const { BACKGROUND } = useAppTheme();
  // Starts with an unfinished email address, a switch that is on and a chosen state; the other
  // fields have no entry yet. `AppFrame` remounts its children when the brightness or tablet
  // layout changes, which brings these values back.
  const [values, setValues] = useState<Record<string, unknown>>({ email: 'ada@', night: true, state: 'TX' });
  // Takes the value first and the name second, the order in which the fields report a change.
  // Updating from `held` keeps both entries when two fields report before the next render.
  const set = (value: unknown, name: string) => setValues((held) => ({ ...held, [name]: value }));
  // Gives text fields a string in any case: 'place' has no entry at first and yields an empty
  // string instead of 'undefined'.
  const text = (name: string) => String(values[name] ?? '');
  const noAction = () => undefined;

  // Rows that read from `values` follow the input. Those with a literal value, such as 12 miles or
  // text size 1, are handed the same value on each render. The switch has no name in its record,
  // so its callback adds 'night' itself.
  const rows: FormFieldConfig[] = [
    { type: 'link', label: 'Account', icon: 'person', link: 'Account', onPress: noAction },
    { type: 'link', label: 'Invitees', icon: 'group', tag: 3, onPress: noAction },
    { type: 'link', label: 'Version', linkLabel: '2.4.0', onPress: noAction },
    { type: 'link', label: 'Notifications', subLabel: 'What we may write to you about', icon: 'notifications', onPress: noAction },
    { type: 'button', label: 'Share the log', icon: 'share', note: 'Sends a picture', onPress: noAction },
    {
      type: 'text',
      name: 'place',
      label: 'Location',
      placeholder: 'Where was it?',
      icon: 'place',
      required: true,
      value: text('place'),
      onChange: set,
    },
    { type: 'email', name: 'email', label: 'Email', placeholder: 'name@example.org', icon: 'mail', value: text('email'), onChange: set },
    { type: 'date', name: 'start', label: 'Start', value: values.start as Date, onChange: set },
    { type: 'number', name: 'miles', label: 'Miles', decimalPlaces: 2, min: 1, max: 50, value: 12, onChange: set },
    { type: 'multiline', name: 'notes', label: 'Comments', placeholder: 'How did it go?', onChange: set },
    { type: 'address', label: 'Address', icon: 'home', onChange: set },
    {
      type: 'phone',
      label: 'Phone',
      icon: 'phone',
      extensionFlag: true,
      contryCodes: [
        { id: '636', name: 'USA (+1)' },
        { id: '52', name: 'Mexico' },
      ],
      onChange: set,
    },
    {
      type: 'zipCode',
      name: 'zip',
      label: 'Zip code',
      placeholder: '00000',
      showExtension: true,
      value: values.zip as object,
      onChange: set,
    },
    {
      type: 'select',
      name: 'kind',
      label: 'Service category',
      values: [
        { value: 1, label: 'Conservation' },
        { value: 2, label: 'Community', helpText: 'Helping people nearby' },
      ],
      onChange: set,
    },
    {
      type: 'selectModal',
      name: 'state',
      label: 'State',
      placeholder: 'Choose a state',
      options: STATES,
      value: text('state'),
      onChange: set,
    },
    {
      type: 'remoteSearchSelect',
      name: 'camp',
      label: 'Camp',
      options: [
        { value: 'a', label: 'Pine Lake' },
        { value: 'b', label: 'Red Rock' },
      ],
      onChange: set,
    },
    { type: 'radio', keyName: 'all', label: 'All notifications', selected: values.all === true, onSelect: set },
    { type: 'checkBox', name: 'done', label: 'Completed only', checked: values.done === true, onChange: set },
    { type: 'switch', label: 'Night mode', icon: 'brightness-3', value: values.night === true, onChange: (on) => set(on, 'night') },
    {
      type: 'slider',
      label: 'Text size',
      value: 1,
      min: 0.7,
      max: 1.3,
      iconLeft: 'text-fields',
      iconRight: 'text-fields',
      onChange: noAction,
    },
    { type: 'uploadImage', name: 'pictures', onChange: noAction },
    { type: 'link', label: 'Not available', icon: 'lock', disabled: true, onPress: noAction },
  ];
  // Many rows share the type 'link', so the index makes the key unique. It is stable as long as
  // rows aren't added, removed or moved while the section is shown.
  return (
    <View style={[styles.card, { backgroundColor: BACKGROUND }]}>
      {rows.map((row, index) => (
        <FormField key={`${row.type}-${index}`} {...row} underline />
      ))}
    </View>
  );
};

export const AppFormsSection = () => (
  <AppFrame>
    <Fields />
  </AppFrame>
);

const styles = StyleSheet.create({ card: { borderRadius: 8, overflow: 'hidden' } });
