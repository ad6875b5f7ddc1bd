import { Appearance } from 'react-native';

export type ColourScheme = 'light' | 'dark' | null;

const known = (scheme: unknown): ColourScheme => (scheme === 'light' || scheme === 'dark' ? scheme : null);

/** The system's current colour scheme, or null if it has no preference. */
export const readColourScheme = (): ColourScheme => known(Appearance.getColorScheme());

export const onColourSchemeChange = (listener: (scheme: ColourScheme) => void): (() => void) => {
  const subscription = Appearance.addChangeListener(({ colorScheme }) => listener(known(colorScheme)));
  return () => subscription.remove();
};
