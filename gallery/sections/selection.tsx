/*
 * Shows the kit's checkboxes, radios, form fields, selection list and steppers on one page.
 * Controlled fields get their value from local state and write back through their change handlers,
 * while the selection list and the number picker are given only an initial value. The state lives
 * in the section and is lost when it unmounts.
 */
import { useState } from 'react';
import {
  TvBodyText,
  TvCheckbox,
  TvCheckboxGroupInput,
  TvNumberPicker,
  TvRadio,
  TvRadioGroupInput,
  TvSelectableItem,
  TvSelectionList,
  TvSequencePicker,
} from 'kit';
import { TvCheckboxInput } from 'kit/components/tv-checkbox-input';
import { Sample } from '../parts';

/**
 * An option may be a plain string or an object with its own label and value. Trail mix is known as
 * 'mix' in the selected values, and it is disabled.
 */
const MEALS = ['Pancakes', 'Chili', { label: 'Trail mix', value: 'mix', disabled: true }];
const TENTS = ['Two', 'Three', 'Four'];

export const ChoicesSection = () => {
  // Shared by the first checkbox and the first radio, so pressing either changes both.
  const [isChecked, setIsChecked] = useState(false);
  const [meals, setMeals] = useState<readonly unknown[]>(['Chili']);
  const [tent, setTent] = useState<unknown>('Two');
  // Null counts as not agreed, so the error shows from the first render and goes once the value is
  // truthy.
  const [agreed, setAgreed] = useState<unknown>(null);
  const [place, setPlace] = useState(0);
  return (
    <>
      <Sample title="Indicators" row>
        <TvCheckbox selected={isChecked} onSelect={() => setIsChecked(!isChecked)} accessibilityLabel="Tick" />
        <TvCheckbox selected accessibilityLabel="Ticked" />
        <TvCheckbox selected disabled accessibilityLabel="Ticked, disabled" />
        <TvCheckbox selected color="#039B03" accessibilityLabel="Green" />
        <TvRadio selected={isChecked} onSelect={() => setIsChecked(!isChecked)} accessibilityLabel="Choose" />
        <TvRadio selected accessibilityLabel="Chosen" />
        <TvRadio selected disabled accessibilityLabel="Chosen, disabled" />
      </Sample>
      <Sample title="Form fields">
        <TvCheckboxInput
          label="I have read the packing list"
          value={agreed}
          onChange={setAgreed}
          hasError={!agreed}
          errorInfo={{ errorMessage: 'Please read it first' }}
        />
        <TvCheckboxGroupInput label="What will you eat?" options={MEALS} value={meals} onChange={(next) => setMeals(next ?? [])} />
        <TvRadioGroupInput label="People in your tent" options={TENTS} value={tent} onChange={setTent} />
        <TvCheckboxGroupInput label="No options" value={[]} />
      </Sample>
      <Sample title="Selection list that keeps its selection, side by side">
        <TvSelectionList multiple={false} initialValue="week" allowDeselect={false} verticalDivider style={{ flexDirection: 'row' }}>
          <TvSelectableItem value="week" />
          <TvSelectableItem value="month" label="Month" />
        </TvSelectionList>
      </Sample>
      <Sample title="Steppers">
        <TvNumberPicker start={0} end={10} step={5} initialValue={7} />
        <TvSequencePicker value={place} onPrevious={() => setPlace(place - 1)} onNext={() => setPlace(place + 1)} style={{ marginTop: 8 }}>
          <Place />
        </TvSequencePicker>
      </Sample>
    </>
  );
};

/**
 * Adds one for display, as the position counts from zero: 0 reads "Stop 1" and 2 reads "Stop 3".
 * The section renders it without a value, so the default covers the case where none arrives.
 */
const Place = ({ value = 0 }: { value?: number }) => <TvBodyText>Stop {value + 1}</TvBodyText>;
