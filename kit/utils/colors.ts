import Color from 'color';

const limited = (opacity: number) => Math.min(1, Math.max(0, opacity));

/** The colour with the given opacity. */
export const alpha = (color: string, opacity = 0.4): string => Color(color).rgb().round().alpha(limited(opacity)).string();

/** Lowers the colour's opacity by the given ratio. */
export const fade = (color: string, ratio = 0.4): string => {
  const parsed = Color(color);
  return alpha(color, parsed.alpha() * (1 - ratio));
};

/** The colour that results when `color` covers the background with the given opacity. */
export const blend = (color: string, ground: string, share: number): string => Color(ground).mix(Color(color), share).hex();

/** Lowers the colour's lightness by the given ratio. */
export const darken = (color: string, ratio: number): string => Color(color).darken(ratio).hex();

const cache = new Map<string, string>();

const findReadable = (color: string, background: string, contrast: number): string => {
  const ground = Color(background);
  const parsed = Color(color);
  const solid = parsed.alpha() < 1 ? ground.mix(parsed.alpha(1), parsed.alpha()) : parsed;
  if (solid.contrast(ground) >= contrast) return color;
  const [black, white] = [Color('#000000'), Color('#ffffff')];
  const target = black.contrast(ground) > white.contrast(ground) ? black : white;
  // Keeps a brand colour darker or lighter than the background, as it was, if that can be made readable.
  const near = solid.luminosity() > ground.luminosity() ? white : black;
  const goal = near.contrast(ground) >= contrast ? near : target;
  for (let share = 0.05; share < 1; share += 0.05) {
    const mixed = solid.mix(goal, share);
    if (mixed.contrast(ground) >= contrast) return mixed.hex();
  }
  return goal.hex();
};

/**
 * Moves the colour towards black or white, only as far as text needs to be readable on the background. Colours that are
 * already readable don't change.
 */
export const readableColor = (color: string, background: string, contrast = 4.5): string => {
  if (color === 'transparent' || background === 'transparent') return color;
  const key = `${color}|${background}|${contrast}`;
  const known = cache.get(key);
  if (known !== undefined) return known;
  const found = findReadable(color, background, contrast);
  cache.set(key, found);
  return found;
};

export interface ColorPair {
  background: string;
  label: string;
}

/**
 * If the pair is almost readable and its background is the darker colour, darkens the background a little. Otherwise
 * changes the label.
 */
export const readablePair = ({ background, label }: ColorPair): ColorPair => {
  if (background === 'transparent') return { background, label };
  const [ground, text] = [Color(background), Color(label)];
  return ground.luminosity() < text.luminosity() && ground.contrast(text) >= 3.5
    ? { background: readableColor(background, label), label }
    : { background, label: readableColor(label, background) };
};
