import { campGlow, evening, landscape, litTent } from '../landscape';
import { dot, picture, placed, ring } from '../svg';
import { emblem } from '../symbols/emblem';
import { ember } from '../symbols/ranks';
import { symbols } from '../symbols';
import { sitting } from '../symbols/figures';
import type { Picture } from './family';

const trees = [
  [30, 388, 130], [112, 396, 100], [290, 392, 96], [352, 398, 66], [850, 398, 74], [920, 390, 104], [1000, 394, 84], [1090, 386, 112], [1170, 394, 140],
  [-20, 600, 210], [1226, 640, 240],
].map(([x = 0, y = 0, size = 0]) => ({ x, y, size }));

const camp = (): string =>
  picture(1200, 800,
    landscape({ width: 1200, height: 800, light: evening, horizon: 0.41, sunAt: [0.5, 0.42], trees }) +
      litTent(88, 462, 92, '#D43A3A') + litTent(202, 484, 148, '#F2643C') +
      campGlow(1044, 486, 82, ember()) + sitting(974, 486, 86, '#F6B26B', '#FFD23F') + sitting(1116, 486, 86, '#A9683A', '#F2643C', true));

/**
 * Headers crop the height of this picture to as little as a fifth of its width. So the camp is at half height, beside the
 * logo.
 */
const hero = camp();

/** Neutral icons for signing in with another account: a letter and a phone. */
const letterSign = picture(96, 96, placed(0, 0, 0.96, symbols.letter));
const deviceSign = picture(96, 96, `<rect x="26" y="8" width="44" height="80" rx="10" fill="#232A33"/><rect x="31" y="18" width="34" height="56" rx="3" fill="#E4E7EC"/>${dot(48, 81, 4, '#E4E7EC')}`);

export const login = (): Picture[] => [
  { file: 'login/MKMredBack', svg: hero, quality: 78 },
  { file: 'login/MKMwLogo', svg: picture(400, 400, dot(200, 200, 196, '#FFFFFF') + ring(200, 200, 182, '#CE1126', 5) + placed(30, 30, 3.4, emblem('#CE1126'))), quality: 88 },
  { file: 'login/google-favicon', svg: letterSign },
  { file: 'login/apple-favicon', svg: deviceSign },
];
