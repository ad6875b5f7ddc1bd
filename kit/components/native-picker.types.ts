export type PickerMode = 'date' | 'time' | 'datetime';

/** Handed to the platform's picker unchanged. */
export interface PickerProps {
  minimumDate?: Date | null;
  maximumDate?: Date | null;
  disabled?: boolean;
  minuteInterval?: 1 | 2 | 3 | 4 | 5 | 6 | 10 | 12 | 15 | 20 | 30;
  locale?: string;
}

export interface NativePickerProps extends PickerProps {
  label: string;
  isOpen: boolean;
  onDismiss: () => void;
  onResult: (date: Date) => void;
  /** Where the picker starts. */
  date: Date;
  mode: PickerMode;
  /** In the browser: whoever opened it by keyboard goes on typing, without the calendar. */
  isTyped?: boolean;
}
