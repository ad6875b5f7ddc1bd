/*
 * Translates between the gallery's view and the query string, so that a reload or a shared URL
 * shows the same view.
 */
import { Platform } from 'react-native';

/** What to show, read from the URL: `?section=button&program=scoutsTRV&night=1&width=360`. */
export interface GalleryView {
  section: string;
  program: string;
  isNight: boolean;
  /**
   * 0 stands for no fixed width; a missing or non-numeric value in the URL also becomes 0.
   */
  width: number;
}

const isBrowser = Platform.OS === 'web' && typeof window !== 'undefined';

export const readView = (): GalleryView => {
  const query = new URLSearchParams(isBrowser ? window.location.search : '');
  return {
    section: query.get('section') ?? '',
    program: query.get('program') ?? '',
    isNight: query.get('night') === '1',
    width: Number(query.get('width')) || 0,
  };
};

export const writeView = ({ section, program, isNight, width }: GalleryView): void => {
  if (!isBrowser) return;
  // Starts empty and adds only values that differ from the defaults of `readView`. Replacing the
  // history entry keeps the back button free of single choices.
  const query = new URLSearchParams();
  if (section) query.set('section', section);
  if (program) query.set('program', program);
  if (isNight) query.set('night', '1');
  if (width) query.set('width', String(width));
  window.history.replaceState(null, '', `?${query.toString()}`);
};
