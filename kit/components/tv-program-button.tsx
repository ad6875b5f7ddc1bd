/*
 * Draws a chip for a programme, with its picture in a small box and a text beside it. The code is
 * looked up in separate tables for name, colour and picture, and whatever is missing is left out.
 * Highlighting uses the programme colour for the border and, faintly, for the picture's box.
 */
import { memo } from 'react';
import type { ComponentProps } from 'react';
import { Image, View } from 'react-native';
import type { ImageStyle, ViewStyle } from 'react-native';
import { PROGRAMS } from '../constants/programs';
import { colors as palette } from '../theme/colors';
import { useTvThemeMode } from '../theme/theme-provider';
import { TvText } from '../typography';
import { readableColor } from '../utils/colors';
import { TvChip } from './tv-chip';
import { programPictures } from '../assets/illustrations';

interface TvProgramButtonProps extends Omit<ComponentProps<typeof TvChip>, 'children' | 'style' | 'mode' | 'avatar'> {
  /** A programme that the kit doesn't know has no picture and no colour. */
  programCode: string;
  /**
   * When empty, the text falls back to the entry in PROGRAMS and then to an empty string.
   */
  label?: string;
  /**
   * Has no visible effect on a programme without a colour.
   */
  highlighted?: boolean;
  outlined?: boolean;
  transparent?: boolean;
}

/**
 * Reads own keys only. A code such as 'constructor' would otherwise return a value inherited from
 * Object.prototype.
 */
const lookUp = <T,>(table: Readonly<Record<string, T>>, key: string): T | undefined => (Object.hasOwn(table, key) ? table[key] : undefined);

const PICTURE: ImageStyle = { width: 24, height: 24 };

export const TvProgramButton = memo(function TvProgramButton({
  programCode,
  label = '',
  highlighted = false,
  outlined = true,
  transparent = false,
  ...chipProps
}: TvProgramButtonProps) {
  const { borderRadius, colors, dark, alpha } = useTvThemeMode();
  const isKnown = programCode in PROGRAMS;
  const color = isKnown ? lookUp(palette.program, programCode) : undefined;
  const picture = lookUp(programPictures, programCode);
  // The 28 unit box minus a padding of 2 on each side leaves exactly the 24 units of the picture.
  const avatar: ViewStyle = {
    width: 28,
    height: 28,
    padding: 2,
    margin: 2,
    borderRadius: borderRadius.regular,
    ...(highlighted && color ? { backgroundColor: alpha(color, 0.24) } : {}),
  };
  return (
    <TvChip
      {...chipProps}
      mode={outlined ? 'outlined' : 'flat'}
      style={[
        { borderRadius: borderRadius.regular },
        highlighted && color ? { borderColor: dark ? readableColor(color, colors.surface, 3) : color } : null,
        transparent ? { backgroundColor: 'transparent' } : null,
      ]}
      avatar={<View style={avatar}>{picture ? <Image source={picture} style={PICTURE} resizeMode="contain" /> : null}</View>}
    >
      <TvText>{label || lookUp(PROGRAMS, programCode) || ''}</TvText>
    </TvChip>
  );
});
