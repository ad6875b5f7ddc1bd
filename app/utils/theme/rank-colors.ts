import type { ColorTable } from './palette.types';

export const rankColors: ColorTable = {
  WREN: '#F0B323',
  WRENS: '#F0B323',
  FINCH: '#F68D2E',
  FINCHES: '#F68D2E',
  SISKIN: '#0588CB',
  SISKINS: '#0588CB',
  HERON: '#C8102E',
  HERONS: '#C8102E',
  FENNICK: '#67823A',
  OSPREY: '#9BCBEB',
  OSPREYS: '#9BCBEB',
  LANTERN_CREST: '#67823A',
};

export const rankFontColors = ({ dark, light }: { dark: string; light: string }): ColorTable => ({
  WREN: dark,
  WRENS: dark,
  FINCH: '#1A1A1A',
  FINCHES: '#1A1A1A',
  SISKIN: light,
  SISKINS: light,
  HERON: light,
  HERONS: light,
  FENNICK: light,
  OSPREY: dark,
  OSPREYS: dark,
  LANTERN_CREST: light,
});

/**
 * Converts the name of a den to its key in the colour tables: "Lantern Crest", "lanternCrest" and "lantern-crest" give the
 * same key.
 */
export const denColorKey = (den = ''): string =>
  den
    .trim()
    .replace(/([a-z])([A-Z])/g, '$1_$2')
    .replace(/[\s-]+/g, '_')
    .toUpperCase();
