/*
 * Keeps the wheels' position in its own state until "Ok" passes it to onResult. Dismissing the
 * dialog calls onDismiss without a date. The state starts from the date prop and is reset when
 * that prop moves to another moment.
 */
import DateTimePicker from '@react-native-community/datetimepicker';
import { useState } from 'react';
import { Dialog, Portal } from 'react-native-paper';
import { kitText } from '../texts';
import { useTvThemeMode } from '../theme/theme-provider';
import { TvH3 } from '../typography';
import type { NativePickerProps } from './native-picker.types';
import { usePressShield } from './press-shield';
import { TvButton } from './tv-button';

export const OPENS_ON_FOCUS = true;

/** The iOS date wheels in a dialog of the kit. Only "Ok" reports the date, turning the wheels doesn't. */
const IosPicker = ({ label, isOpen, onDismiss, onResult, date, mode, ...pickerProps }: NativePickerProps) => {
  const { dark } = useTvThemeMode();
  const [held, setHeld] = useState(date);
  const [start, setStart] = useState(date);
  // This dialog isn't a PopupWindow, so it has to raise the shield itself when it closes.
  usePressShield(isOpen);
  // Compares timestamps, not objects. A parent that builds an equal Date on every render would
  // otherwise set state in each render, without end.
  if (start.getTime() !== date.getTime()) {
    setStart(date);
    setHeld(date);
  }
  return (
    <Portal>
      <Dialog visible={isOpen} onDismiss={onDismiss}>
        <Dialog.Content>
          <TvH3>{label}</TvH3>
          <DateTimePicker
            {...(pickerProps as object)}
            testID="dateTimePicker"
            display="spinner"
            themeVariant={dark ? 'dark' : 'light'}
            value={held}
            mode={mode}
            onChange={(_event, picked) => picked && setHeld(picked)}
          />
        </Dialog.Content>
        <Dialog.Actions>
          <TvButton label={kitText('ok')} onPress={() => onResult(held)} />
        </Dialog.Actions>
      </Dialog>
    </Portal>
  );
};

export { IosPicker as NativePicker };
