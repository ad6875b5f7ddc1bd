/*
 * Merges base, status, programme and den colours into the light and dark palettes. The programme
 * tables and den text colours are built once on import and shared by all the palettes, so callers
 * must not change them.
 */
import { dayColors } from './day-colors';
import { nightColors } from './night-colors';
import type { ColorTable, Palette, ProgramColorTable } from './palette.types';
import { dayProgramSets, nightProgramSets } from './program-colors';
import { rankColors, rankFontColors } from './rank-colors';
import { dayStatusColors, nightStatusColors } from './status-colors';

const withClubs = (sets: ProgramColorTable): ProgramColorTable => ({ ...sets, vocataClub: sets.vocataPost });

const dayPrograms = withClubs(dayProgramSets);
const nightPrograms = withClubs(nightProgramSets);
const dayRankFonts = rankFontColors({ dark: dayColors.TEXT_DARKEN, light: dayColors.TEXT_NEGATIVE });
const nightRankFonts = rankFontColors({ dark: nightColors.TEXT_DARKEN, light: nightColors.TEXT_NEGATIVE });

/**
 * The own-property test keeps a code such as "toString" from finding an inherited member.
 */
const setOf = (sets: ProgramColorTable, programCode: string) => (Object.hasOwn(sets, programCode) ? sets[programCode] : undefined);

/**
 * Order matters: programme colours replace base colours, and the den tables come last.
 */
export const dayPalette = (programCode = 'none'): Palette => ({
  ...dayColors,
  STATUS_COLORS: dayStatusColors as ColorTable,
  programColors: dayPrograms,
  ...setOf(dayPrograms, programCode),
  RANK_COLORS: rankColors,
  RANK_FONT_COLORS: dayRankFonts,
});

export const nightPalette = (programCode = 'none'): Palette => ({
  ...nightColors,
  STATUS_COLORS: nightStatusColors as ColorTable,
  programColors: nightPrograms,
  ...setOf(nightPrograms, programCode),
  RANK_COLORS: rankColors,
  RANK_FONT_COLORS: nightRankFonts,
});
