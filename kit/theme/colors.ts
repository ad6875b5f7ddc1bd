/**
 * Defines the fixed palette in groups and exports it as one object. The light and dark themes pick
 * their colours from these groups, so a changed value here reaches each theme colour that is built
 * from it.
 */
const primary = {
  trevanaRed: '#CE1126',
  trevanaBlue: '#003F87',
  trevanaTan: '#D6CEBD',
  trevanaGray: '#515354',
  trevanaWhite: '#FFFFFF',
} as const;

const secondary = {
  trevanaDarkRed: '#860D1A',
  trevanaDarkBlue: '#003366',
  trevanaDarkTan: '#AD9D7B',
  trevanaDarkGray: '#232528',
  trevanaLightRed: '#C54250',
  trevanaPaleBlue: '#9AB3D5',
  trevanaLightTan: '#E9E9E4',
  trevanaPaleGray: '#969897',
} as const;

/**
 * `generateProgramsTheme` looks these up by theme key, so the names must match the programme and
 * den keys.
 */
const program = {
  sprigTrevana: '#FDC116',
  scoutsTRV: '#AD9D7B',
  ascenda: '#0D7549',
  mosselTrevana: '#003366',
  vocataPost: '#221850',
  vocataClub: '#221850',
  vocataLab: '#221850',
  wren: '#F0B323',
  finch: '#F68D2E',
  heron: '#C8102E',
  osprey: '#9BCBEB',
  fennick: '#67823A',
} as const;

/**
 * Runs from the lightest, gray1, to the darkest, gray10.
 */
const grayScale = {
  gray1: '#F2F2F2',
  gray2: '#E6E6E6',
  gray3: '#CCCCCC',
  gray4: '#B3B3B3',
  gray5: '#999999',
  gray6: '#808080',
  gray7: '#666666',
  gray8: '#4D4D4D',
  gray9: '#333333',
  gray10: '#1A1A1A',
} as const;

const trafficLight = {
  black: '#000000',
  alertRed: '#DD0000',
  alertOrange: '#FF6200',
  alertYellow: '#FFB225',
  confirmationGreen: '#039B03',
  informativeBlue: '#067EEB',
} as const;

/**
 * Used by `darkColors` to replace the light values.
 */
const dark = {
  darkGray: '#212121',
  accent: '#969897',
  background: '#303030',
  surface: '#515354',
  cta: '#65ADFF',
} as const;

const components = { avatarBackground: '#CDE5FB' } as const;

/** The colours of the brand, the same in every theme. Colours that depend on the theme are in `theme.colors`. */
export const colors = { primary, secondary, program, grayScale, trafficLight, dark, components } as const;
