import { createContext, useContext } from 'react';
import type { ImageSourcePropType } from 'react-native';

export interface Invitation {
  id: number;
  name: string;
  image: ImageSourcePropType;
  status: 'pending';
}

interface Creation {
  attendance: readonly Invitation[];
  /** The current values of the form, by field. */
  details: Readonly<Record<string, unknown>>;
  onDetailChange: (value: unknown, name: string) => void;
  goBack: () => void;
  onSubmit: () => void;
}

const nothing = () => undefined;

/** Shares the new event between the two screens of the form. */
export const CreationContext = createContext<Creation>({
  attendance: [],
  details: {},
  onDetailChange: nothing,
  goBack: nothing,
  onSubmit: nothing,
});
export const useCreation = (): Creation => useContext(CreationContext);
