import { useMemo } from 'react';
import { useAppTheme } from '../library/use-app-theme';

/** Gives the kit's frames the colours of the application's header, so that header buttons are readable by day and night. */
export const useHeaderColors = () => {
  const { HEADER_BACKGROUND, HEADER_TEXT } = useAppTheme(true);
  return useMemo(() => ({ colors: { specialPrimary: HEADER_BACKGROUND, specialAccent: HEADER_TEXT } }), [HEADER_BACKGROUND, HEADER_TEXT]);
};
