/*
 * Draws a ring with one open quarter, turning around an upright logo, with an optional title
 * below. The size picks the measurements, and the colour comes from the caller, night mode or the
 * theme, in that order. The ring and the logo are siblings in one fixed box, so the rotation turns
 * the ring but not the logo.
 */
import { Animated, Easing, StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { AppText } from './app-text';
import { ImageLoad } from './image-load';
import { useAppTheme } from './use-app-theme';
import { useLoop } from './use-loop';
import { programLogos } from './program-logos';

/**
 * Outer and inner diameter of the ring, and the side of the logo. The border is half the
 * difference of the diameters: (40 - 34) / 2 = 3 for small, (100 - 88) / 2 = 6 for large.
 */
const SIZES = {
  small: { ring: 40, inner: 34, logo: 24 },
  large: { ring: 100, inner: 88, logo: 40 },
};

export interface ProgramSpinnerProps {
  size?: keyof typeof SIZES;
  programCode?: string;
  spinnerColor?: string;
  /** The colour inside the ring. By default, the background shows through. */
  refreshControlBackground?: string;
  nightMode?: boolean;
  title?: string;
  style?: StyleProp<ViewStyle>;
}

/** The loading indicator: three quarters of a ring that turn around an optional programme logo. */
export const ProgramSpinner = ({
  size = 'small',
  programCode,
  spinnerColor,
  refreshControlBackground = 'transparent',
  nightMode = false,
  title,
  style,
}: ProgramSpinnerProps) => {
  const theme = useAppTheme(true);
  // Linear easing keeps the speed constant, and 0 and 360 degrees look the same, so the start of
  // the next turn isn't visible.
  const turn = useLoop(1, 1500, Easing.linear);

  const { ring, inner, logo } = SIZES[size];
  // Stays undefined without a code or without an entry for it, which lets the theme's own colours
  // take over below.
  const programColor = programCode ? theme.programColors[programCode]?.PROGRAM_PRIMARY : undefined;
  // Programmes without their own colours still need a visible ring.
  const color = spinnerColor ?? (nightMode ? theme.WHITE : (programColor ?? theme.PROGRAM_PRIMARY ?? theme.PRIMARY));
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });

  return (
    <View accessibilityRole="progressbar" style={[styles.container, style]}>
      <View style={{ width: ring, height: ring, marginBottom: 10 }}>
        <Animated.View
          style={{
            width: ring,
            height: ring,
            borderRadius: ring / 2,
            borderWidth: (ring - inner) / 2,
            borderColor: color,
            // The open quarter is transparent, so the ring looks right on any background.
            borderTopColor: 'transparent',
            backgroundColor: refreshControlBackground,
            transform: [{ rotate }],
          }}
        />
        {programCode ? (
          <View style={styles.logo}>
            <ImageLoad resizeMode="contain" source={programLogos[programCode]} style={{ width: logo, height: logo }} />
          </View>
        ) : null}
      </View>
      {title ? <AppText style={styles.title}>{title}</AppText> : null}
    </View>
  );
};

const styles = StyleSheet.create({
  container: { alignItems: 'center', justifyContent: 'center' },
  logo: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', zIndex: 4, elevation: 4 },
  title: { textAlign: 'center', zIndex: 3, elevation: 3 },
});
