import { campGlow, evening, landscape, litTent } from '../landscape';
import { dot, picture, placed, ring } from '../svg';
import { emblem } from '../symbols/emblem';
import { ember } from '../symbols/ranks';
import { symbols } from '../symbols';
import { sitting } from '../symbols/figures';
import type { Picture } from './family';

const trees = [
  [30, 470, 160], [118, 480, 130], [285, 476, 120], [350, 484, 80], [860, 484, 90], [930, 472, 140], [1030, 480, 110], [1120, 474, 170],
  [-12, 620, 230], [1204, 620, 240],
].map(([x = 0, y = 0, size = 0]) => ({ x, y, size }));

const camp = (): string =>
  picture(1200, 800,
    landscape({ width: 1200, height: 800, light: evening, horizon: 0.52, sunAt: [0.5, 0.46], trees }) +
      litTent(72, 548, 110, '#D43A3A') + litTent(205, 572, 190, '#F2643C') +
      campGlow(1010, 574, 100, ember()) + sitting(926, 574, 100, '#F6B26B', '#FFD23F') + sitting(1098, 574, 100, '#A9683A', '#F2643C', true));

/** Plain signs for an account elsewhere: a letter and a phone. */
const letterSign = picture(96, 96, placed(0, 0, 0.96, symbols.letter));
const deviceSign = picture(96, 96, `<rect x="26" y="8" width="44" height="80" rx="10" fill="#232A33"/><rect x="31" y="18" width="34" height="56" rx="3" fill="#E4E7EC"/>${dot(48, 81, 4, '#E4E7EC')}`);

export const login = (): Picture[] => [
  { file: 'login/MKMredBack', svg: camp(), quality: 78 },
  { file: 'login/MKMwLogo', svg: picture(400, 400, dot(200, 200, 196, '#FFFFFF') + ring(200, 200, 182, '#CE1126', 5) + placed(30, 30, 3.4, emblem('#CE1126'))), quality: 88 },
  { file: 'login/google-favicon', svg: letterSign },
  { file: 'login/apple-favicon', svg: deviceSign },
];
