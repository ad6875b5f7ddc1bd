/*
 * Draws the portraits that stand for people: named avatars for the groups and roles, and numbered
 * ones as temporary avatars. Each portrait is a plain description, built from a face and a set of
 * clothes, which person() turns into a drawing. The clothes are shared objects, and a portrait
 * spreads one of them and replaces single colours after it. The two tables at the end differ in
 * how they name their files: one by key, the other by position.
 */
import { thread } from '../colors';
import { picture } from '../svg';
import { person, skins, type Extra, type Hair, type Person } from '../symbols/faces';
import type { Picture } from './family';

const { navy, gold, yellow, orange, red, sky, green, lime, white, mint, violet, pink } = thread;

/**
 * Hair colours. Black, brown and grey differ from the thread colours of the same names, which is
 * why those three aren't taken from thread above.
 */
const black = '#2A2024';
const brown = '#5A3420';
const chestnut = '#8A4A22';
const blond = '#E7B54A';
const ginger = '#CF5F22';
const grey = '#A9AFB8';

/**
 * Looks up the skin by its key and joins the face with the clothes. The type of look leaves out
 * the four values given separately, so clothes can't replace them. With the hair 'scarf' or
 * 'turban', hairColor gets a bright colour such as '#0C8FA8' instead of one of the hair colours.
 */
const face = (skin: keyof typeof skins, hair: Hair, hairColor: string, extras: readonly Extra[], look: Omit<Person, 'skin' | 'hair' | 'hairColor' | 'extras'>): Person => ({ skin: skins[skin], hair, hairColor, extras, ...look });

/**
 * The blue shirt under the five den looks below and the sprig-scout avatars. A change here
 * recolours all of them.
 */
const junior = { shirt: '#1D4E9E' };
const wren = { ...junior, scarf: '#E8A020', hatColor: '#E8A020', ground: '#FBE08A' };
const finch = { ...junior, scarf: orange, hatColor: orange, ground: '#FFC99A' };
const heron = { ...junior, scarf: red, hatColor: red, ground: '#F7A8AE' };
const osprey = { ...junior, scarf: '#8CC8EC', hatColor: '#4A9CD4', ground: '#C6E6F8' };
const fennick = { ...junior, scarf: '#6E8F35', hatColor: '#6E8F35', ground: '#CFE0A8' };
/**
 * Also worn by the two default scout avatars, which replace only the ground with a neutral grey.
 */
const trail = { shirt: '#C2A878', scarf: red, hatColor: '#8B6B3E', ground: '#E9DCC0' };
const sea = { shirt: '#EDF3F8', scarf: navy, hatColor: white, ground: '#7FB0DA' };
const ascent = { shirt: '#2F6F4E', scarf: gold, hatColor: '#0E5534', ground: '#A9D6BC' };
/**
 * The one group look without a scarf.
 */
const work = { shirt: '#2B2F80', hatColor: '#0C7CFF', ground: '#B4D6FA' };
/**
 * The flag grown passes to all three leader portraits through the spread, also where the ground is
 * replaced.
 */
const leader = { shirt: '#C2A878', scarf: '#9C1020', hatColor: '#8B6B3E', ground: '#D9DEE6', grown: true };

/**
 * Each key is the file name below avatars/, so renaming a key renames the picture. Where an entry
 * changes its clothes, the new value must follow the spread: { ...leader, ground: '#F3C9C0' }
 * keeps the leader's shirt and scarf but not the grey ground.
 */
const people: Readonly<Record<string, Person>> = {
  'parent-leader-f': face('light', 'waves', chestnut, ['earrings'], { ...leader, ground: '#F3C9C0' }),
  'parent-leader-m': face('brown', 'short', black, ['beard'], { ...leader, ground: '#BFD6E8' }),
  'default-avatar-parent-leader': face('olive', 'parting', grey, ['hat'], leader),
  'wren-scouts-f': face('light', 'buns', brown, [], wren),
  'wren-scouts-m': face('deep', 'curly', black, [], wren),
  'finch-scouts-f': face('brown', 'braids', black, [], finch),
  'finch-scouts-m': face('pale', 'spiky', ginger, ['freckles'], finch),
  'heron-scouts-f': face('pale', 'ponytail', blond, ['headband'], heron),
  'heron-scouts-m': face('olive', 'parting', black, ['glasses'], heron),
  'osprey-scouts-f': face('dark', 'afro', black, ['flower'], osprey),
  'osprey-scouts-m': face('light', 'short', chestnut, ['cap'], osprey),
  'fennick-scouts-f': face('olive', 'bob', black, ['glasses'], fennick),
  'fennick-scouts-m': face('dark', 'short', black, ['cap'], fennick),
  'scouts-trv-f': face('brown', 'long', black, ['hat'], trail),
  'scouts-trv-m': face('light', 'parting', brown, [], trail),
  'mossel-scouts-f': face('pale', 'braids', ginger, ['sailor-cap', 'freckles'], sea),
  'mossel-scouts-m': face('deep', 'short', black, ['sailor-cap'], sea),
  'ascenda-f': face('deep', 'curly', black, ['headband'], { ...ascent, hatColor: gold }),
  'ascenda-m': face('olive', 'spiky', brown, [], ascent),
  'vocata-f': face('light', 'scarf', '#0C8FA8', [], work),
  'vocata-m': face('brown', 'parting', black, ['glasses'], work),
  'sprig-scout-avatar-1': face('light', 'ponytail', brown, ['freckles'], { ...junior, scarf: yellow, ground: mint }),
  'sprig-scout-avatar-2': face('dark', 'short', black, ['glasses'], { ...junior, scarf: yellow, ground: '#FFB88A' }),
  'sprig-scout-avatar-3': face('olive', 'scarf', '#D4517A', [], { ...junior, ground: '#FBE08A' }),
  'sprig-scout-avatar-4': face('brown', 'turban', '#F08A24', [], { ...junior, scarf: yellow, ground: sky }),
  'sprig-scout-avatar-5': face('pale', 'bob', ginger, ['flower'], { ...junior, scarf: yellow, ground: '#C9B8EA' }),
  'sprig-scout-avatar-6': face('deep', 'buns', black, ['earrings'], { ...junior, scarf: yellow, ground: pink }),
  'sprig-scout-avatar-7': face('light', 'spiky', blond, ['hearing-aid'], { ...junior, scarf: yellow, ground: '#BFE08A' }),
  'sprig-scout-avatar-8': face('olive', 'long', black, [], { ...junior, scarf: yellow, ground: '#9ADCE0' }),
  'sprig-scout-avatar-9': face('brown', 'curly', brown, ['cap'], { ...junior, scarf: yellow, hatColor: '#1D4E9E', ground: '#FFD98A' }),
  'default-avatar-female': face('olive', 'long', brown, [], { shirt: violet, ground: '#DDE3EB' }),
  'default-avatar-male': face('light', 'short', brown, [], { shirt: '#4D8FBF', ground: '#DDE3EB' }),
  'default-avatar-scout-female': face('brown', 'ponytail', black, [], { ...trail, ground: '#DDE3EB' }),
  'default-avatar-scout-male': face('pale', 'curly', chestnut, [], { ...trail, ground: '#DDE3EB' }),
};

/**
 * The order is part of the file names: the first entry becomes person-1 and the eighth person-8.
 * Add new people at the end, because one inserted earlier would give the later faces different
 * numbers.
 */
const placeholders: readonly Person[] = [
  face('light', 'bob', chestnut, [], { shirt: red, ground: '#FBE08A' }),
  face('deep', 'short', black, ['beard'], { shirt: green, ground: '#BFE6F2', grown: true }),
  face('olive', 'grey-bun', grey, ['glasses', 'earrings'], { shirt: '#7A4FA3', ground: '#F7C7CC', grown: true }),
  face('pale', 'bald', grey, ['moustache'], { shirt: '#2F6FB0', ground: '#CFE0A8', grown: true }),
  face('dark', 'afro', black, ['earrings'], { shirt: orange, ground: '#D8CCF0' }),
  face('brown', 'spiky', black, [], { shirt: lime, ground: '#FFC99A' }),
  face('pale', 'waves', blond, [], { shirt: '#148C8C', ground: '#DDE3EB' }),
  face('light', 'parting', ginger, ['freckles', 'glasses'], { shirt: navy, ground: '#A9DCC4' }),
];

export const avatars = (): Picture[] => [
  ...Object.entries(people).map(([name, look]) => ({ file: `avatars/${name}`, svg: picture(240, 240, person(look)) })),
  ...placeholders.map((look, index) => ({ file: `temporary-avatars/person-${index + 1}`, svg: picture(240, 240, person(look)) })),
];
