import { badge, type Form } from '../badge';
import { thread } from '../colors';
import { area, starPath } from '../svg';
import * as symbols from '../symbols/programs';
import type { Picture } from './family';

const { cream, gold, sky, yellow, red } = thread;

const logos: readonly [name: string, form: Form, ground: string, rim: string, symbol: string, landscape?: boolean][] = [
  ['thistle-scouts', 'shield', '#F2E3C2', red, symbols.thistle()],
  ['sprig-scouts', 'shield', yellow, '#003F87', symbols.sprig()],
  ['mossel-scouts', 'shield', '#1D4483', sky, symbols.mussel(), true],
  ['halden', 'shield', cream, '#88362B', symbols.hillHouse(), true],
  ['ascenda', 'shield', '#0B7A4B', gold, symbols.ascent(), true],
  ['vocata', 'shield', '#221850', '#0C9CFF', symbols.calling()],
];

const rays = area(starPath(120, 120, 190, 40, 16), 'rgba(255,255,255,0.12)');

export const programs = (): Picture[] =>
  logos.map(([name, form, ground, rim, symbol, landscape]) => ({
    file: `programs/${name}`,
    svg: badge({ form, ground, rim, symbol, landscape, scene: rays, symbolShift: -6, symbolScale: 1.5 }),
    quality: 88,
  }));
