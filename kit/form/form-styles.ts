/*
 * Builds the styles of a form from the theme. `TvForm` creates them through `useStyleSheet` and
 * passes them on to its fields.
 */
import type { TextStyle, ViewStyle } from 'react-native';
import type { TvTheme } from '../theme/types';

/**
 * Half a space around a field leaves one full space between neighbours: with a `singleSpace` of 8,
 * 4 + 4.
 */
export const createFormStyles = ({ colors, fontSizes, roundness, singleSpace }: TvTheme) => ({
  form: { borderWidth: 1, borderColor: colors.informative, borderRadius: roundness } as ViewStyle,
  title: { fontSize: fontSizes.big, color: colors.primary, padding: singleSpace } as TextStyle,
  section: { paddingVertical: singleSpace } as ViewStyle,
  sectionLabel: { fontSize: fontSizes.large, color: colors.primary, paddingHorizontal: singleSpace } as TextStyle,
  inlineFields: { flexDirection: 'row', justifyContent: 'flex-start', alignItems: 'flex-start' } as ViewStyle,
  field: { padding: singleSpace / 2 } as ViewStyle,
  inRowField: { flex: 1, padding: singleSpace / 2 } as ViewStyle,
  label: { color: colors.primary } as TextStyle,
});

export type FormStyles = ReturnType<typeof createFormStyles>;
