export type PickerMode = 'date' | 'time' | 'datetime';

/** Passed to the platform's picker unchanged. */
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
  /** The date that the picker shows first. */
  date: Date;
  mode: PickerMode;
  /** Browser only: the user opened the dialog with the keyboard, so it doesn't open the browser's calendar while they type. */
  isTyped?: boolean;
}
