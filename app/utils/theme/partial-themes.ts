export const RED_DARK = '#CA1123';
export const WHITE = '#FFFFFF';

/** Header colours of the screens before sign-in. */
export const landingTheme = { colors: { specialPrimary: RED_DARK, specialAccent: WHITE } };

/** Header colours in the light theme while no programme with its own colours is selected. */
export const parentTheme = { colors: { specialPrimary: '#515354', specialAccent: '#FFFFFF' } };
