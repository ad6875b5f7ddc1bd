const HEX = 16;

const clamp = (value: number, max: number) => Math.max(0, Math.min(max, value));

/** Adds the amount to each colour channel. A negative amount makes the colour darker. */
export const lighten = (color: string, amount: number): string => {
  const prefix = color.startsWith('#') ? '#' : '';
  const digits = color.slice(prefix.length);
  const value = /^[\da-f]+$/i.test(digits) ? parseInt(digits, HEX) : 0;
  const channels = [value >> 16, (value >> 8) & 255, value & 255];
  return (
    prefix +
    channels
      .map((channel) =>
        clamp(channel + amount, 255)
          .toString(HEX)
          .padStart(2, '0'),
      )
      .join('')
  );
};

/** Appends the opacity (0 to 1) as two hexadecimal digits. */
export const hexColorWithOpacity = (color: string, opacity: number): string =>
  color +
  Math.floor(clamp(opacity, 1) * 255)
    .toString(HEX)
    .padStart(2, '0');
