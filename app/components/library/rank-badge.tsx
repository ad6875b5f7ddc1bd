/*
 * Renders a rank in one of three forms. With `hideLogo`, which is the default, it's a grey shape:
 * a plain view when disabled, otherwise a button. Without it, the props go on to `Badge`, which
 * shows the picture. The programme code only affects the grey shape.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { PROGRAM_CODES } from 'app/config/programs';
import { camelCase } from 'kit/utils/text';
import { Badge } from './badge';
import type { BadgeProps } from './badge';
import { getElementIds } from './test-ids';
import { useAppTheme } from './use-app-theme';

export interface RankBadgeProps extends Omit<BadgeProps, 'style'> {
  program?: { code?: string };
  /** With `hideLogo`: a placeholder that can't be pressed. */
  disabled?: boolean;
  /** Shows a grey shape instead of the picture. */
  hideLogo?: boolean;
  /** The rank is not earned yet. */
  opaque?: boolean;
  style: StyleProp<ViewStyle>;
}

const noAction = () => undefined;

/** The picture of a rank, or a grey shape like the programme's rank badges. */
export const RankBadge = ({
  program,
  disabled = false,
  hideLogo = true,
  opaque = false,
  onPress,
  name = '',
  style,
  ...badge
}: RankBadgeProps) => {
  const { DISABLED, GRID_GUTTER_HORIZONTAL, GRID_GUTTER_VERTICAL } = useAppTheme();
  // The programme's entry comes last and overrides the base. A missing or unlisted code finds no
  // entry and leaves a plain square.
  const shape = [styles.shape, { backgroundColor: DISABLED }, shapes[program?.code ?? '']];
  if (hideLogo && disabled) {
    // The plain placeholder doesn't use `style`. Half a gutter on each side gives neighbouring
    // placeholders one full gutter between them.
    const spacing = { marginVertical: GRID_GUTTER_VERTICAL / 2, marginHorizontal: GRID_GUTTER_HORIZONTAL / 2 };
    return <View style={[shape, spacing]} />;
  }
  if (hideLogo) {
    return (
      <TouchableOpacity accessibilityRole="button" onPress={onPress ?? noAction} style={style} {...getElementIds('name', 'link')}>
        <View style={shape} />
      </TouchableOpacity>
    );
  }
  return (
    <Badge
      details={false}
      id={`trevanaRank-${camelCase(name)}`}
      name={name}
      onPress={onPress}
      opacity={opaque ? 0.4 : 1}
      style={style}
      {...badge}
    />
  );
};

const styles = StyleSheet.create({ shape: { flex: 1, aspectRatio: 1 } });

/**
 * Turns the square into a diamond or an upright oval. Transforms don't affect layout: the diamond
 * spans about 1.41 × 0.9 = 1.27 times its side, so it extends beyond its box, and the margin
 * leaves room for that.
 */
const shapes: Readonly<Record<string, ViewStyle | undefined>> = {
  [PROGRAM_CODES.SPRIG_TREVANA]: { margin: 5, transform: [{ rotate: '45deg' }, { scale: 0.9 }] },
  [PROGRAM_CODES.SCOUTS_TRV]: {
    flex: 0.9,
    borderRadius: 100,
    transform: [{ scaleY: 1.22 }],
    alignItems: 'center',
    justifyContent: 'center',
  },
};
