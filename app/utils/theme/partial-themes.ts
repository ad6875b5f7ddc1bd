export const RED_DARK = '#CA1123';
export const WHITE = '#FFFFFF';

/** Header colours of the screens before the sign-in. */
export const landingTheme = { colors: { specialPrimary: RED_DARK, specialAccent: WHITE } };

/** Header colours by day while no programme with colours of its own is selected. */
export const parentTheme = { colors: { specialPrimary: '#515354', specialAccent: '#FFFFFF' } };
