/*
 * Shows one filter as a checkbox row whose value is the filter's name; the caller holds the state.
 */
import { TvCheckboxItem } from './tv-checkbox-item';

export interface FilterRowProps {
  label: string;
  name: string;
  onPress: (selected: boolean, name?: unknown) => void;
  selected: boolean;
}

export const DefaultFilter = ({ label, name, onPress, selected }: FilterRowProps) => (
  <TvCheckboxItem label={label} value={name} selected={selected} onPress={onPress} />
);
