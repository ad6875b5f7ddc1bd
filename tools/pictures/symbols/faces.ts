/*
 * Draws a portrait as a string of SVG layers in a field of 240 by 240, with x = 120 as the mirror
 * axis. SVG paints later elements over earlier ones, so the order in `person` matters: ground,
 * back hair, shirt and neck, ears, face, features, front hair, hat, and then glasses and other
 * small extras. Hair therefore comes in two parts, one painted before the face and one after it,
 * both picked by the same `hair` value. Missing parts contribute an empty string.
 */
import { darker, lighter, thread } from '../colors';
import { area, box, dot, line, mirrored, oval, starPath } from '../svg';

const { white, black, gold, navy, red } = thread;

/**
 * A value sets only the shape; the colour comes from `hairColor`, even for 'grey-bun'. A new value
 * without cases of its own in `behind` and `before` gets no back hair and the plain default
 * fringe.
 */
export type Hair = 'short' | 'curly' | 'long' | 'bob' | 'braids' | 'buns' | 'afro' | 'ponytail' | 'waves' | 'spiky' | 'parting' | 'bald' | 'grey-bun' | 'scarf' | 'turban';
/**
 * 'cap', 'hat', 'sailor-cap' and 'headband' are drawn through `hats`; the other extras have their
 * own place in the layers of `person`.
 */
export type Extra = 'glasses' | 'freckles' | 'beard' | 'moustache' | 'hearing-aid' | 'cap' | 'hat' | 'headband' | 'sailor-cap' | 'flower' | 'earrings';

export interface Person {
  skin: string;
  hair: Hair;
  /**
   * Also colours beard and moustache. For 'scarf' and 'turban' it is the colour of the cloth, and
   * the eyebrows then take a fixed dark brown instead.
   */
  hairColor: string;
  shirt: string;
  /**
   * A neckerchief with a gold slide, not the head covering of the same name in `Hair`. Without it,
   * a collar in a lighter tint of the shirt is drawn.
   */
  scarf?: string;
  /** The background colour. Empty for a figure in a scene. */
  ground: string;
  /**
   * The order matters only for headgear, where a later piece is painted over an earlier one.
   */
  extras?: readonly Extra[];
  /**
   * Used by all four kinds of headgear, the headband included; red when left out.
   */
  hatColor?: string;
  /**
   * Gives smaller eyes, flatter cheeks and a slightly longer face; false when left out.
   */
  grown?: boolean;
}

export const skins = { pale: '#FBD9BF', light: '#F4C29A', olive: '#DFA36F', brown: '#B97845', deep: '#8C5630', dark: '#633B22' } as const;

/**
 * The part that lies behind shoulders and face, so `person` has to add it before them. `low` moves
 * only the lower edge of 'long': with the 110 passed there, the sides end at 156 and the curve is
 * pulled towards 170.
 */
const behind = (hair: Hair, color: string, low: number): string => {
  const dark = darker(color, 0.18);
  switch (hair) {
    case 'long': return area(`M64 92C58 40 182 40 176 92L184 ${low + 46}C160 ${low + 60} 80 ${low + 60} 56 ${low + 46}Z`, dark);
    case 'waves': return area('M62 94C52 36 188 36 178 94C192 112 176 124 188 142C196 164 172 176 160 168H80C68 176 44 164 52 142C64 124 48 112 62 94Z', dark);
    case 'bob': return area('M60 96C50 36 190 36 180 96L182 142C170 156 150 150 120 150S70 156 58 142Z', dark);
    case 'afro': return dot(120, 82, 68, color) + mirrored(dot(68, 104, 26, color), 120);
    case 'curly': return mirrored(dot(72, 76, 22, color) + dot(66, 102, 17, color) + dot(90, 54, 22, color), 120);
    // Each oval sits 2 further out and is 1 narrower than the one above: x 66, 64, 62, 60 with
    // half widths 12, 11, 10, 9. The shades alternate, starting with the dark one, so that the
    // strands stand apart.
    case 'braids': return mirrored([132, 150, 168, 186].map((y, index) => oval(66 - index * 2, y, 12 - index, 12, index % 2 ? color : dark)).join('') + box(50, 194, 18, 7, red, 3), 120);
    case 'buns': return mirrored(dot(72, 46, 23, color) + dot(72, 46, 12, dark), 120);
    case 'ponytail': return area('M168 62C214 50 216 104 196 148C184 134 178 108 164 92Z', dark);
    case 'grey-bun': return dot(120, 30, 24, dark);
    case 'scarf': return area('M56 100C52 26 188 26 184 100C186 142 178 176 168 190H72C62 176 54 142 56 100Z', color);
    default: return '';
  }
};

/**
 * The part painted over the forehead after the face. `person` leaves it out under a cap, hat or
 * sailor cap and draws short sideburns instead, except for 'scarf' and 'turban', which keep their
 * cloth.
 */
const before = (hair: Hair, color: string): string => {
  const light = lighter(color, 0.14);
  switch (hair) {
    case 'short': return area('M68 100C58 52 86 34 120 34S182 52 172 100C168 84 164 78 156 72C138 80 104 78 86 70C76 78 72 86 68 100Z', color) + line('M96 48C110 42 126 42 140 46', light, 5);
    case 'parting': return area('M68 100C56 50 90 32 122 34S184 54 172 100C168 86 164 80 158 76C134 76 112 70 98 56C92 72 74 78 68 100Z', color) + line('M108 44C122 42 138 46 150 54', light, 5);
    case 'spiky': return area('M68 98L58 72L70 70L66 48L84 54L90 32L106 44L122 24L134 43L154 32L156 54L176 50L168 70L182 76L172 98C168 84 164 78 156 74C136 80 104 80 84 74C76 80 72 86 68 98Z', color);
    case 'curly': return [[78, 70], [90, 54], [108, 46], [126, 44], [144, 50], [158, 62], [164, 78], [74, 86]].map(([x = 0, y = 0]) => dot(x, y, 16, color)).join('') + dot(106, 44, 6, light) + dot(140, 50, 6, light);
    case 'afro': return area('M70 96C62 44 178 44 170 96C160 68 80 68 70 96Z', color);
    // Only two patches beside the temples; the crown stays bare because `behind` draws nothing for
    // this value.
    case 'bald': return mirrored(area('M68 104C62 88 66 74 74 68C76 82 74 92 68 104Z', color), 120);
    // The lower shape goes round the chin and closes the cloth that `behind` laid around the head,
    // which is also why `person` draws no ears here.
    case 'scarf': return area('M62 108C58 40 182 40 178 108C172 64 68 64 62 108Z', color) + line('M72 72C92 50 148 50 168 72', light, 4) + area('M66 130C80 172 160 172 174 130L178 188C150 212 90 212 62 188Z', color) + line('M78 168C104 190 136 190 162 168', darker(color, 0.2), 4);
    case 'turban': return area('M60 88C50 30 98 12 120 14S190 30 180 88C160 70 140 60 120 56C100 60 80 70 60 88Z', color) + line('M66 74C88 42 118 34 150 24M72 54C92 34 112 26 132 19M174 74C154 54 136 46 120 45', darker(color, 0.22), 4);
    case 'long': case 'braids': case 'waves': return area('M66 112C54 50 88 32 120 32S186 50 174 112C170 88 154 70 120 58C86 70 70 88 66 112Z', color) + line('M120 36V56', darker(color, 0.25), 3) + line('M90 52C98 46 104 44 110 43', light, 5);
    case 'bob': return area('M64 104C54 50 88 32 120 32S186 50 176 104L166 84C138 88 102 88 74 84Z', color) + line('M90 48C106 40 130 40 146 46', light, 5);
    default: return area('M67 102C56 50 88 32 120 32S184 50 173 102C168 78 150 66 132 60C110 74 78 74 67 102Z', color) + line('M92 48C106 41 124 41 138 45', light, 5);
  }
};

/**
 * Partial, because most extras are not headgear; `person` turns a missing entry into an empty
 * string. A new piece added here hides the front hair, unless `person` makes an exception for it
 * as it does for the headband.
 */
const hats: Partial<Record<Extra, (color: string) => string>> = {
  cap: (color) => area('M62 80C56 22 184 22 178 80C150 68 90 68 62 80Z', color) + area('M56 86C78 60 162 60 184 86C160 78 142 76 120 76S80 78 56 86Z', darker(color, 0.3)) + oval(120, 37, 7, 4, lighter(color, 0.4)) + area(starPath(120, 52, 12, 5), white),
  hat: (color) => oval(120, 70, 84, 16, darker(color, 0.2)) + area('M72 68C74 20 100 24 120 30C140 24 166 20 168 68C140 76 100 76 72 68Z', color) + area('M72 58C100 68 140 68 168 58V68C140 78 100 78 72 68Z', darker(color, 0.5)),
  'sailor-cap': (color) => area('M70 56C70 26 170 26 170 56Z', color) + area('M62 54Q120 42 178 54L172 78Q120 64 68 78Z', white) + line('M68 70Q120 57 172 70', navy, 4),
  // A narrow band that leaves the crown visible, so the front hair stays and is painted before it.
  headband: (color) => area('M66 82Q120 48 174 82L172 70Q120 36 68 70Z', color),
};

/** A friendly face in the middle of the field, to be cut to a circle. */
export const person = ({ skin, hair, hairColor, shirt, scarf, ground, extras = [], hatColor = red, grown = false }: Person): string => {
  const shade = darker(skin, 0.14);
  const has = (extra: Extra): boolean => extras.includes(extra);
  // Also serves as a test further down: a string that is not empty means that some headgear is
  // worn. With both 'cap' and 'headband' the two are drawn, and the headband keeps the front hair.
  const hat = extras.map((extra) => hats[extra]?.(hatColor) ?? '').join('');
  // Half the width of an eye; height and highlight follow from it. A child's 7 gives a half height
  // of 8.75 and a highlight of radius 2.66, a grown-up's 5.6 gives 7 and about 2.13.
  const eyes = grown ? 5.6 : 7;
  return (
    (ground ? box(0, 0, 240, 240, ground) + dot(120, 108, 104, lighter(ground, 0.25)) : '') +
    behind(hair, hairColor, 110) +
    area('M24 250C24 196 66 180 120 180S216 196 216 250Z', shirt) + mirrored(line('M66 206V240', darker(shirt, 0.25), 4), 120) +
    area('M98 150H142V186C136 204 104 204 98 186Z', shade) +
    (scarf
      ? area('M78 184C96 198 144 198 162 184L170 196L126 226H114L70 196Z', scarf) + area('M116 222L96 250H118L122 224ZM124 222L144 250H122L118 224Z', darker(scarf, 0.2)) + line('M80 196L116 218M160 196L124 218', lighter(scarf, 0.5), 3.5) + box(111, 212, 18, 14, gold, 5)
      : area('M98 180L120 210L84 200ZM142 180L120 210L156 200Z', lighter(shirt, 0.35))) +
    (hair === 'scarf' ? '' : mirrored(dot(67, 112, 12, skin) + dot(67, 112, 6, shade), 120)) +
    (has('earrings') ? mirrored(dot(66, 127, 4.5, gold), 120) : '') +
    area(grown ? 'M68 96C68 58 172 58 172 96C172 142 152 168 120 168S68 142 68 96Z' : 'M66 102C66 58 174 58 174 102C174 144 152 166 120 166S66 144 66 102Z', skin) +
    oval(120, 84, 49, 38, skin) +
    (has('beard') ? area('M68 104C72 116 78 124 90 126C104 120 136 120 150 126C162 124 168 116 172 104C174 150 152 178 120 178S66 150 68 104Z', hairColor) + oval(120, 140, 17, 10, skin) : '') +
    mirrored(oval(88, 130, 11, 7, '#F0706A').replace('/>', ' opacity="0.38"/>'), 120) +
    mirrored(oval(97, 110, eyes, eyes * 1.25, black) + dot(99.5, 106.5, eyes * 0.38, white) + line(grown ? 'M86 92Q97 86 107 91' : 'M87 92Q97 87 106 92', darker(hair === 'scarf' || hair === 'turban' ? '#3A2A20' : hairColor, 0.25), 4), 120) +
    line('M117 122Q120 126 124 122', darker(skin, 0.3), 4) +
    area('M100 136Q120 142 140 136Q136 156 120 156T100 136Z', '#8A2430') + area('M104 138Q120 143 136 138L134 143Q120 147 106 143Z', white) +
    (has('moustache') ? area('M120 130C112 126 100 130 94 138C104 140 114 138 120 134C126 138 136 140 146 138C140 130 128 126 120 130Z', hairColor) : '') +
    (has('freckles') ? mirrored([[80, 122], [88, 119], [94, 125], [84, 129]].map(([x = 0, y = 0]) => dot(x, y, 1.9, darker(skin, 0.3))).join(''), 120) : '') +
    (hat && !has('headband') && hair !== 'scarf' && hair !== 'turban' ? mirrored(area('M66 104C62 90 66 76 74 68H88C76 78 70 88 66 104Z', hairColor), 120) : before(hair, hairColor)) +
    hat +
    (has('glasses') ? mirrored(`<circle cx="96" cy="110" r="17" fill="#FFFFFF" fill-opacity="0.22" stroke="${navy}" stroke-width="4.5"/>` + line('M79 107L68 103', navy, 4.5), 120) + line('M113 108Q120 104 127 108', navy, 4.5) : '') +
    (has('hearing-aid') ? line('M62 100C54 104 56 120 62 124', '#2CB5D8', 6) + dot(69, 114, 4, '#2CB5D8') : '') +
    (has('flower') ? [0, 72, 144, 216, 288].map((angle) => `<g transform="rotate(${angle} 164 62)">${dot(164, 52, 8, '#FF8FA8')}</g>`).join('') + dot(164, 62, 6, gold) : '')
  );
};

