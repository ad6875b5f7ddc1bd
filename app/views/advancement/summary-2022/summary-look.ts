/*
 * Chooses colours and pictures for the yearly summary by program and gender. The colours depend on
 * the program alone, the pictures on both.
 */
import type { ImageSourcePropType } from 'react-native';
import { yearSummaryPictures } from 'app/components/pictures/year-summary';
import { PROGRAM_CODES } from 'app/config/programs';
import type { YearSummary } from 'app/state/advancements/yearly-summary';
import { dayPalette } from 'app/utils/theme/get-app-theme';

type Gradient = readonly [string, string];

export interface SummaryLook {
  background: Gradient;
  text: string;
  /** Behind the buttons of the introduction. */
  footer: Gradient;
  bigAmount: string;
  smallAmount: string;
  card: Gradient;
  picture?: ImageSourcePropType;
  backgroundPicture?: ImageSourcePropType;
}

/**
 * The last two digits of an eight-digit colour are its opacity: 00 lets the footer start fully
 * transparent, and B3 makes the card about 70 percent opaque.
 */
const senior: SummaryLook = {
  background: ['#0EB5F7', '#0645EB'],
  text: '#FFFFFF',
  footer: ['#003F8700', '#003F87'],
  bigAmount: '#067EEB',
  smallAmount: '#067EEB',
  card: ['#0EB5F7B3', '#0645EBB3'],
};

const junior: SummaryLook = {
  background: ['#FFEDAA', '#FFB225'],
  text: dayPalette('none').DARK_BLUE,
  footer: ['#BB7A0300', '#BB7A03'],
  bigAmount: '#003F87',
  smallAmount: '#FFB225',
  card: ['#FFEDAAB3', '#FFB225B3'],
};

/**
 * Picture keys are put together from parts: gender 'X' outside the junior program gives
 * 'scoutsTrvX' and 'scoutsTrvXBackground'. A key that is not in the table leaves the picture
 * undefined.
 */
export const getSummaryLook = ({ program, gender }: Pick<YearSummary, 'program' | 'gender'>): SummaryLook => {
  const isJunior = program === PROGRAM_CODES.SPRIG_TREVANA;
  const name = `${isJunior ? 'sprigScouts' : 'scoutsTrv'}${gender}`;
  return {
    ...(isJunior ? junior : senior),
    picture: yearSummaryPictures[name],
    backgroundPicture: yearSummaryPictures[`${name}Background`],
  };
};
