import DateTimePicker from '@react-native-community/datetimepicker';
import type { DateTimePickerEvent } from '@react-native-community/datetimepicker';
import { useState } from 'react';
import { mergeDateAndTime } from '../utils/dates';
import { useStableCallback } from '../utils/use-stable-callback';
import type { NativePickerProps } from './native-picker.types';

export const OPENS_ON_FOCUS = true;

type Step = 'date' | 'time';

interface Progress {
  step: number;
  /** The date chosen in the first step. */
  chosen?: Date;
}

const START: Progress = { step: 0 };

/** Android has no dialog for date and time together, so this opens one after the other. */
const AndroidPicker = ({ label, isOpen, onDismiss, onResult, date, mode, ...pickerProps }: NativePickerProps) => {
  const [{ step, chosen }, setProgress] = useState(START);
  const steps: Step[] = mode === 'datetime' ? ['date', 'time'] : [mode];
  const shown = chosen ?? date;

  // A different function would reopen the dialog and lose the date that the user has scrolled to.
  const report = useStableCallback(({ type }: DateTimePickerEvent, picked?: Date) => {
    if (type !== 'set' || !picked) {
      setProgress(START);
      onDismiss();
      return;
    }
    const next = steps[step] === 'time' && chosen ? mergeDateAndTime(chosen, picked) : picked;
    if (step < steps.length - 1) {
      setProgress({ step: step + 1, chosen: next });
      return;
    }
    setProgress(START);
    onResult(next);
  });

  if (!isOpen) return null;
  return (
    <DateTimePicker
      {...(pickerProps as object)}
      key={step}
      testID="dateTimePicker"
      value={shown}
      mode={steps[step] ?? 'date'}
      onChange={report}
    />
  );
};

export { AndroidPicker as NativePicker };
