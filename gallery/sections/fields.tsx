/*
 * Shows text, password, date and time fields in their various states. Editable examples keep their
 * values in local state, while others get a fixed value to show one appearance, such as an error
 * or a disabled field. The paired pickers share state, and a line at the end prints the chosen
 * date and time.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TvBodyText, TvDatePicker, TvHelperText, TvIcon, TvInputPassword, TvInputText, TvInputTextModal, TvTimePicker } from 'kit';
import { Sample } from '../parts';

/**
 * Receives the text and returns what should replace it: "ab1" becomes "AB1".
 */
const upperCase = (text: string) => text.toUpperCase();

export const FieldsSection = () => {
  const [name, setName] = useState('');
  const [note, setNote] = useState('');
  // Both enabled date pickers read and write this, so a date typed in one appears in the other.
  // Null means nothing chosen and prints as 'none'.
  const [date, setDate] = useState<Date | null>(null);
  // Months count from zero, so 4 is May: the start value is 20 May 2024, 07:30 local time.
  const [time, setTime] = useState<Date | null>(new Date(2024, 4, 20, 7, 30));
  // Cutting the time's string at 21 characters drops seconds and zone, leaving "Mon May 20 2024
  // 07:30".
  return (
    <View style={styles.fields}>
      <TvInputText label="First name" placeholder="As on the card" value={name} onChangeText={setName} testID="name" />
      <TvInputText placeholder="Without a label" leftChildren={<TvIcon name="search" />} />
      <TvInputText label="Filled" value="Robin" />
      <View>
        <TvInputText label="E-mail" value="robin@" showInlineValidation hasError />
        <TvHelperText variant="error" style={styles.help}>
          This address is not complete
        </TvHelperText>
      </View>
      <TvInputText label="Valid" value="robin@example.org" showInlineValidation isValid />
      <TvInputText label="Disabled" value="Can't be changed" editable={false} />
      <TvInputText label="In capitals" mask={upperCase} testID="capitals" />
      <TvInputPassword label="Password" value="campfire" />
      <TvInputTextModal label="Typed over the whole screen" value={note} onChangeText={setNote} testID="modal" />
      <Sample title="Date and time">
        <View style={styles.fields}>
          <TvDatePicker label="Date" value={date} onChange={setDate} testID="date" />
          <TvDatePicker label="Typed date" value={date} onChange={setDate} allowInput testID="typed-date" />
          <TvTimePicker label="Time" value={time} onChange={setTime} testID="time" />
          <TvTimePicker label="Typed time" value={time} onChange={setTime} allowInput testID="typed-time" />
          <TvDatePicker label="Disabled date" value={new Date(2024, 4, 20)} onChange={setDate} disabled />
          <TvBodyText testID="chosen">{`${date?.toDateString() ?? 'none'}, ${time?.toString().slice(0, 21) ?? 'none'}`}</TvBodyText>
        </View>
      </Sample>
    </View>
  );
};

/**
 * The fields style is used for the outer column and again inside the date sample, so a change to
 * its gap or width affects both.
 */
const styles = StyleSheet.create({
  fields: { gap: 16, maxWidth: 480 },
  help: { paddingHorizontal: 16, marginTop: 4 },
});
