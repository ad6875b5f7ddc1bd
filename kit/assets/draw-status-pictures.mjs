// Draws the pictures of the alert cards: node kit/assets/draw-status-pictures.mjs
import { Buffer } from 'node:buffer';
import { fileURLToPath } from 'node:url';
import sharp from 'sharp';

/**
 * Resolved from this module's own address, so the script can be started in any directory. The
 * trailing slash is needed because the file name is appended directly.
 */
const FOLDER = fileURLToPath(new URL('./images/status-variants/', import.meta.url));
/**
 * Multiplies the pixel size but not the viewBox, so drawings keep their own units: a scene of 375
 * by 268 becomes a picture of 750 by 536 pixels.
 */
const SCALE = 2;
const INK = '#3A2418';

/**
 * SVG applies these from right to left: the content is scaled, turned about its own 0,0 and only
 * then moved. Parts are therefore drawn around their own origin. Nested scales multiply, so the
 * flame at 1.12 inside the fire at 1.25 ends up 1.4 times its size.
 */
const place = (x, y, scale, content, turn = 0) => `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${scale})">${content}</g>`;

/** A flame, 100 wide and 140 high, with its base at 0,0. */
const FLAME =
  'M0 -140 C10 -114 44 -92 44 -48 C44 -18 24 0 0 0 C-24 0 -44 -18 -44 -48 C-44 -72 -32 -84 -27 -104 C-21 -94 -16 -90 -11 -91 C-5 -104 -9 -124 0 -140 Z';

/**
 * Paints one outline three times, from the largest to the smallest, because later shapes cover
 * earlier ones. The heights are 140, about 106 and about 73. The defaults apply only when the
 * whole list is left out, so a caller passes three colours.
 */
const flame = ([outer, middle, inner] = ['#F4511E', '#FF9A1F', '#FFD45C']) => `
  <path d="${FLAME}" fill="${outer}"/>
  <g transform="translate(0 -2) scale(.8 .76)"><path d="${FLAME}" fill="${middle}"/></g>
  <g transform="translate(0 -4) scale(.58 .52)"><path d="${FLAME}" fill="${inner}"/></g>`;

/**
 * Drawn in the flame's coordinates, where y grows downwards and the base is 0, so -46 lies above
 * the base. In the open eyes both highlights are shifted 1.7 to the right, as if lit from one
 * side.
 */
const EYES = {
  open: `<g fill="${INK}"><ellipse cx="-14" cy="-46" rx="5" ry="7"/><ellipse cx="14" cy="-46" rx="5" ry="7"/></g>
    <g fill="#fff"><circle cx="-12.3" cy="-48.6" r="1.9"/><circle cx="15.7" cy="-48.6" r="1.9"/></g>`,
  happy: `<g fill="none" stroke="${INK}" stroke-width="4" stroke-linecap="round"><path d="M-20 -43 Q-14 -52 -8 -43"/><path d="M8 -43 Q14 -52 20 -43"/></g>`,
  closed: `<g fill="none" stroke="${INK}" stroke-width="3.6" stroke-linecap="round"><path d="M-20 -46 Q-14 -40 -8 -46"/><path d="M8 -46 Q14 -40 20 -46"/></g>`,
  sad: `<g fill="${INK}"><ellipse cx="-14" cy="-44" rx="4.6" ry="6"/><ellipse cx="14" cy="-44" rx="4.6" ry="6"/></g>
    <g fill="none" stroke="${INK}" stroke-width="3" stroke-linecap="round"><path d="M-21 -54 L-10 -58"/><path d="M21 -54 L10 -58"/></g>`,
};

/**
 * The middle control point makes the expression: in `smile` it lies below the ends, -23 against
 * -31, and in `sad` above them, -32 against -24.
 */
const MOUTHS = {
  laugh: `<path d="M-11 -34 Q0 -30 11 -34 Q9 -17 0 -17 Q-9 -17 -11 -34 Z" fill="${INK}"/><path d="M-6 -22 Q0 -27 6 -22 Q4 -17.5 0 -17.5 Q-4 -17.5 -6 -22Z" fill="#F2717F"/>`,
  smile: `<path d="M-8 -31 Q0 -23 8 -31" fill="none" stroke="${INK}" stroke-width="3.4" stroke-linecap="round"/>`,
  small: `<ellipse cx="0" cy="-27" rx="4.4" ry="5" fill="${INK}"/>`,
  sad: `<path d="M-8 -24 Q0 -32 8 -24" fill="none" stroke="${INK}" stroke-width="3.4" stroke-linecap="round"/>`,
};

/**
 * The names must be keys of EYES and MOUTHS; another name would put the text "undefined" into the
 * SVG. The cheeks come first, so the features lie over them.
 */
const face = (eyes, mouth, cheeks = '#FF7B54') =>
  `<g fill="${cheeks}" opacity=".65"><ellipse cx="-25" cy="-34" rx="6" ry="4"/><ellipse cx="25" cy="-34" rx="6" ry="4"/></g>${EYES[eyes]}${MOUTHS[mouth]}`;

/**
 * Lies centred on 0,0 with its cut end at the right, x = 49, so `turn` also decides which way that
 * end points.
 */
const log = (turn, dark = false) => {
  const [bark, shade, wood, ring] = dark ? ['#6B5D57', '#574A45', '#B5A79F', '#8D7E76'] : ['#8B5A38', '#6F4427', '#E3B582', '#B98552'];
  return `<g transform="rotate(${turn})">
    <rect x="-56" y="-11" width="112" height="22" rx="11" fill="${bark}"/>
    <path d="M-45 5 H40" stroke="${shade}" stroke-width="4" stroke-linecap="round"/>
    <path d="M-30 -4 H-8 M6 -5 H28" stroke="${shade}" stroke-width="2.6" stroke-linecap="round"/>
    <ellipse cx="49" cy="0" rx="8" ry="11" fill="${wood}"/><ellipse cx="49" cy="0" rx="4" ry="6" fill="none" stroke="${ring}" stroke-width="2"/></g>`;
};

/**
 * The height follows the distance from the middle: the stones at 14 sit at about 16.4 and those at
 * 62 at about 11.1, which bends the row towards the viewer. Even positions are slightly
 * transparent, so neighbours differ.
 */
const stones = (color = '#9AA3A8') =>
  [-62, -40, -14, 14, 40, 62]
    .map((x, n) => `<ellipse cx="${x}" cy="${18 - Math.abs(x) / 9}" rx="15" ry="10" fill="${color}" opacity="${n % 2 ? 1 : 0.86}"/>`)
    .join('');

/**
 * Paints the shadow, body, logs and stones in that order, so the logs hide the foot of the flame.
 * Turns of -13 and 193 mirror each other: the cut ends come to about 48 right and 48 left, both
 * raised by 11. Passing undefined keeps the default stone colour.
 */
const bonfire = (body, dark = false) => `
  <ellipse cx="0" cy="24" rx="84" ry="10" fill="#000" opacity=".18"/>
  ${body}${place(0, 4, 1, log(-13, dark))}${place(0, 4, 1, log(193, dark))}${stones(dark ? '#858D94' : undefined)}`;

/**
 * Has the default outer colour of the flame. Callers put arms before the flame and start them
 * inside its outline, so that the joint is covered.
 */
const arm = (path) => `<path d="${path}" fill="none" stroke="#F4511E" stroke-width="9" stroke-linecap="round"/>`;

/**
 * Twenty units across at size 1, so a size of 1.5 gives 30.
 */
const star = (x, y, size, color) => place(x, y, size, `<path d="M0 -10 L3 -3 L10 0 L3 3 L0 10 L-3 3 L-10 0 L-3 -3 Z" fill="${color}"/>`);

/**
 * Each entry is width, height and SVG content, and its key becomes the file name. The content must
 * fit the given size, since that is the viewBox and anything outside is cut off.
 */
const PICTURES = {
  'bonfire-confirmation': [
    230,
    335,
    `${star(38, 74, 1.5, '#FFD45C')}${star(194, 58, 1.9, '#FFD45C')}${star(208, 140, 1, '#fff')}${star(22, 138, 1, '#fff')}${star(80, 36, 1, '#fff')}
     ${place(115, 290, 1.25, bonfire(`${arm('M-36 -52 Q-62 -62 -64 -92')}${arm('M36 -52 Q62 -62 64 -92')}${place(0, 0, 1.12, flame() + face('happy', 'laugh'))}`))}`,
  ],
  'bonfire-informative': [
    240,
    224,
    `<g><path d="M176 14 h34 a18 18 0 0 1 18 18 v22 a18 18 0 0 1 -18 18 h-20 l-20 16 4 -17 a18 18 0 0 1 -14 -17 v-22 a18 18 0 0 1 16 -18 Z" fill="#fff"/>
      <circle cx="194" cy="29" r="5" fill="#067EEB"/><rect x="189.500" y="38" width="9" height="24" rx="4.500" fill="#067EEB"/></g>
     ${place(104, 190, 1.08, bonfire(`${arm('M36 -46 Q58 -52 62 -70')}${flame()}${face('open', 'small')}`))}`,
  ],
  'bonfire-caution': [
    240,
    224,
    `<rect x="186" y="78" width="7" height="112" rx="3.500" fill="#8B5A38"/>
     <path d="M189.500 26 L226 90 H153 Z" fill="#FFD45C" stroke="#3A2418" stroke-width="6" stroke-linejoin="round"/>
     <rect x="185.500" y="46" width="8" height="22" rx="4" fill="#3A2418"/><circle cx="189.500" cy="77" r="4.400" fill="#3A2418"/>
     ${place(100, 190, 1.08, bonfire(`${arm('M38 -44 Q62 -44 78 -38')}${flame()}${face('open', 'smile')}`))}`,
  ],
  'bonfire-error': [
    220,
    283,
    `<g fill="#E8EDF2"><circle cx="74" cy="66" r="28"/><circle cx="110" cy="50" r="36"/><circle cx="148" cy="66" r="28"/><rect x="50" y="62" width="122" height="32" rx="16"/></g>
     <g fill="#C9D4DE"><rect x="62" y="80" width="98" height="14" rx="7"/></g>
     <g stroke="#8FC7F5" stroke-width="5" stroke-linecap="round"><path d="M66 108 l-5 15 M94 108 l-5 15 M128 108 l-5 15 M156 108 l-5 15 M50 142 l-4 12 M174 142 l-4 12"/></g>
     ${place(110, 246, 1.12, bonfire(`${place(0, 0, 0.78, flame(['#E06A3B', '#F09A4B', '#F7CB82']) + face('sad', 'sad', '#D97B5C'))}`, true))}`,
  ],
  'bonfire-loading': [
    163,
    165,
    `${place(78, 136, 0.86, bonfire(flame() + face('closed', 'smile')))}
     <path d="M160 96 L104 52" stroke="#8B5A38" stroke-width="5" stroke-linecap="round"/>
     ${place(108, 54, 1, '<rect x="-12" y="-9" width="24" height="18" rx="7" fill="#FFF7EC"/><path d="M-8 6 H8" stroke="#E9C9A0" stroke-width="3" stroke-linecap="round"/>', 38)}`,
  ],
};

/**
 * The point x,y is near the foot: the tree reaches 70 units above it and 4 below, before scaling.
 */
const pine = (x, y, scale, color) =>
  place(x, y, scale, `<path d="M0 -70 L17 -42 H9 L23 -20 H12 L28 4 H-28 L-12 -20 H-23 L-9 -42 H-17 Z" fill="${color}"/>`);

/**
 * Hills at dusk, each scene as [upper sky, lower sky, sun, far hill, near hill, ground]. A card on a phone shows only the
 * middle of the scene, about 230 wide, so the sun and the trees are placed there.
 */
const SCENES = {
  'rectangle-confirmation': ['#0B6E5C', '#7FD1A0', '#FFF1B8', '#3FA67C', '#1F7F62', '#125C49'],
  'rectangle-informative': ['#0A3E78', '#7DBBF0', '#FFFFFF', '#4A8FCB', '#2467A4', '#14487D'],
  'rectangle-caution': ['#C2541A', '#FFD08A', '#FFF3CF', '#E79450', '#B9622B', '#8A4119'],
  'rectangle-error': ['#4B1830', '#D4707A', '#FFD9CF', '#A34A60', '#792E49', '#521B34'],
};

/**
 * Layers run from back to front. Trees are painted just before the hill of their own colour, which
 * hides their feet and lets them grow out of its edge. The middle 230 units run from 72.5 to
 * 302.5, so the sun's halo, which ends at 300, just fits. The gradient id can repeat because each
 * scene is an SVG document of its own.
 */
const scene = ([top, bottom, sun, far, near, ground]) => `
  <defs><linearGradient id="sky" x2="0" y2="1"><stop stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/></linearGradient></defs>
  <rect width="375" height="268" fill="url(#sky)"/>
  <circle cx="262" cy="60" r="38" fill="${sun}" opacity=".18"/><circle cx="262" cy="60" r="24" fill="${sun}" opacity=".85"/>
  <g fill="${sun}" opacity=".7"><circle cx="44" cy="40" r="2"/><circle cx="92" cy="76" r="1.500"/><circle cx="140" cy="30" r="1.800"/><circle cx="214" cy="48" r="1.500"/><circle cx="350" cy="28" r="1.800"/></g>
  <path d="M0 176 Q58 112 118 158 T238 146 T375 160 V268 H0 Z" fill="${far}"/>
  ${pine(26, 206, 0.9, near)}${pine(62, 214, 0.66, near)}${pine(98, 208, 0.9, near)}${pine(276, 210, 0.8, near)}${pine(310, 212, 1.05, near)}${pine(350, 212, 0.8, near)}
  <path d="M0 206 Q90 178 188 204 T375 200 V268 H0 Z" fill="${near}"/>
  ${pine(16, 244, 1.1, ground)}${pine(80, 240, 0.7, ground)}${pine(298, 240, 0.7, ground)}${pine(362, 246, 0.92, ground)}
  <path d="M0 236 Q188 210 375 236 V268 H0 Z" fill="${ground}"/>`;

/**
 * Returns the promise of the written file. The target folder must exist already, and a picture of
 * the same name is replaced. With a palette the PNG stores a limited set of colours, which suits
 * flat drawings and keeps files small.
 */
const draw = (name, width, height, content) =>
  sharp(
    Buffer.from(
      `<svg xmlns="http://www.w3.org/2000/svg" width="${width * SCALE}" height="${height * SCALE}" viewBox="0 0 ${width} ${height}">${content}</svg>`,
    ),
  )
    .png({ palette: true, quality: 90, compressionLevel: 9 })
    .toFile(`${FOLDER}${name}.png`);

// Starts the five bonfires and four scenes together and waits for them. A failed one rejects the
// await and ends the script with an error. The size given for scenes has to match the numbers
// written inside `scene`.
await Promise.all([
  ...Object.entries(PICTURES).map(([name, [width, height, content]]) => draw(name, width, height, content)),
  ...Object.entries(SCENES).map(([name, colors]) => draw(name, 375, 268, scene(colors))),
]);
