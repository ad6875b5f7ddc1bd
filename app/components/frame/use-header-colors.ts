import { useMemo } from 'react';
import { useAppTheme } from '../library/use-app-theme';

/** Gives a frame of the kit the header of the application's own, on which header buttons can be read by day and night. */
export const useHeaderColors = () => {
  const { HEADER_BACKGROUND, HEADER_TEXT } = useAppTheme(true);
  return useMemo(() => ({ colors: { specialPrimary: HEADER_BACKGROUND, specialAccent: HEADER_TEXT } }), [HEADER_BACKGROUND, HEADER_TEXT]);
};
