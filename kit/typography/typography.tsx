/*
 * Defines the text components of the kit by binding a display name to a style entry, and gathers
 * the module's exports for `index.ts`. The factory runs at load time, not during a render, which
 * would remount the text each time.
 */
import { TypographyFactory } from './typography-factory';

export { TvText } from './tv-text';
export type { TvTextProps } from './tv-text';
export { TypographyFactory } from './typography-factory';
export type { TypographyProps } from './typography-factory';

export const TvH1 = TypographyFactory('H1', 'h1');
export const TvH2 = TypographyFactory('H2', 'h2');
export const TvH3 = TypographyFactory('H3', 'h3');
export const TvH4 = TypographyFactory('H4', 'h4');
export const TvSubtitle = TypographyFactory('Subtitle', 'subtitle');
export const TvSubtitle2 = TypographyFactory('Subtitle2', 'subtitle2');
export const TvBodyText = TypographyFactory('BodyText', 'bodyText');
export const TvCaption = TypographyFactory('Caption', 'caption');
