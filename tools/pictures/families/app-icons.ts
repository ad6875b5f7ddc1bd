import { picture, placed, dot, ring, box } from '../svg';
import { compassStar, emblem } from '../symbols/emblem';
import type { Picture } from './family';

const RED = '#CE1126';

/** The emblem without its round frame, to fill a square. */
const filling = (size: number): string => picture(size, size, placed(0, 0, size / 100, emblem(RED).replace('<circle cx="50" cy="50" r="50"/>', '<rect width="100" height="100"/>').replace('<circle cx="50" cy="50" r="50" ', '<rect width="100" height="100" ')));

const framed = (size: number, frame: string, ground = ''): string => {
  const half = size / 2;
  return picture(size, size, (ground ? box(0, 0, size, size, ground) : '') + dot(half, half, half * 0.98, frame) + ring(half, half, half * 0.915, RED, half * 0.025) + placed(half * 0.14, half * 0.14, (half * 1.72) / 100, emblem(RED)));
};

/** Launchers crop the outer third of an adaptive icon. */
const adaptive = picture(1024, 1024, placed(182, 182, 6.6, emblem(RED)));

/** Android colours these icons itself and uses only their shape. */
const shape = compassStar('#FFFFFF', '#FFFFFF');

/** The background of the screen that waits for the first data. */
const WAITING = '#515354';

export const appIcons = (): Picture[] => [
  { file: 'shared/assets/app/icon.png', svg: filling(1024) },
  { file: 'shared/assets/app/adaptive-icon.png', svg: adaptive },
  { file: 'shared/assets/app/themed-icon.png', svg: picture(1024, 1024, placed(212, 212, 6, shape)) },
  { file: 'shared/assets/app/notification-icon.png', svg: picture(96, 96, placed(0, 0, 0.96, shape)) },
  { file: 'shared/assets/app/splash.png', svg: framed(512, '#FFFFFF') },
  { file: 'shared/assets/app/favicon.png', svg: framed(96, '#FFFFFF') },
  { file: 'app/views/loading-app/images/logo.jpg', svg: framed(448, '#FFFFFF', WAITING) },
];
