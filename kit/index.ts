// Theme
export { ThemeContext, ThemeProvider, useTvThemeByProgram } from './theme/theme-provider';
export { themes } from './theme/themes';

// Text
export {
  TvBodyText,
  TvCaption,
  TvH1,
  TvH2,
  TvH3,
  TvH4,
  TvSubtitle,
  TvSubtitle2,
  TvText,
} from './typography';

// Drawing aids
export { TvConditionalRender } from './components/tv-conditional-render';
export { TvSectionRender } from './components/tv-section-render';

// Material components under the kit's names
export * from './components/material';
