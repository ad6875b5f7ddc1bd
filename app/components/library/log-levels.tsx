/*
 * Draws a row of medals, one for each entry of `levels`, behind a feature flag. `LogLevels` hands
 * the progress and the amount for the log's type to each `Level`, which compares the progress with
 * the level's threshold, picks the colours and puts the amount on a `MilestoneImage`. The caller
 * supplies the progress, and an absent one counts as 0.
 */
import { memo } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import type { FlagKeys } from 'app/config/feature-flags';
import { useTranslate } from 'app/i18n/utils-provider';
import { levels } from 'app/state/scout-logs/log-levels';
import type { LevelDefinition } from 'app/state/scout-logs/log-levels';
import { readableColor } from 'kit/utils/colors';
import { Flag } from '../flags';
import { AppText } from './app-text';
import type { AppTextSize } from './app-text';
import { levelColorOf } from './program-colors';
import { useAppTheme } from './use-app-theme';

interface MilestoneImageProps {
  /**
   * Colours the ribbon and the rim. The medal's face takes the theme's background colour.
   */
  color?: string;
  children?: ReactNode;
}

/** A medal on its ribbon. The children are shown on the medal. */
export const MilestoneImage = ({ color = '#BCBCBD', children }: MilestoneImageProps) => {
  const { BACKGROUND } = useAppTheme();
  return (
    <View style={styles.medal}>
      <Svg height="100%" style={StyleSheet.absoluteFill} viewBox="0 0 34 59.8" width="100%">
        <Path d="M8 0H26V24L17 31L8 24Z" fill={color} />
        <Path d="M13.5 0H20.5V28.3L17 31L13.5 28.3Z" fill={BACKGROUND} opacity={0.35} />
        <Circle cx={17} cy={42.8} fill={BACKGROUND} r={15} stroke={color} strokeWidth={3.6} />
      </Svg>
      <View style={styles.middle}>{children}</View>
    </View>
  );
};

interface LevelProps {
  progress: number;
  amount?: number;
  level: LevelDefinition;
}

/** One level. It is coloured once the scout has reached it. */
export const Level = ({ progress, amount, level }: LevelProps) => {
  const theme = useAppTheme(true);
  // A progress equal to the threshold already counts as reached.
  const isReached = progress >= level.level;
  // The next levels are pale but readable, because the scout is working towards them.
  const { DISABLED, BACKGROUND, TEXT_DARKEN } = theme;
  return (
    <MilestoneImage color={isReached ? levelColorOf(theme, theme.programCode ?? '', level.name) : readableColor(DISABLED, BACKGROUND, 1.6)}>
      <AppText bold disableScale size="big" style={{ color: isReached ? TEXT_DARKEN : readableColor(DISABLED, BACKGROUND) }}>
        {amount}
      </AppText>
    </MilestoneImage>
  );
};

export interface LogLevelsProps {
  summary: { progress?: number };
  /**
   * The key into each level's `amount`. A level without an entry for it shows a medal without a
   * number.
   */
  type: string;
  titleSize?: AppTextSize;
  flag?: FlagKeys;
}

/**
 * Defined outside the component, so that the default flag is the same array in each render.
 */
const LEVELS_FLAG = ['advancements', 'logs', 'levels'] as const;

export const LogLevels = memo(function LogLevels({ summary, type, titleSize = 'medium', flag = LEVELS_FLAG }: LogLevelsProps) {
  const translate = useTranslate();
  const { TEXT_DARKEN } = useAppTheme();
  return (
    <Flag name={flag}>
      <View>
        <AppText size={titleSize} style={{ color: TEXT_DARKEN }} textTransform="upperCase">
          {translate('logs.levelsTitle')}
        </AppText>
        <View style={styles.row}>
          {levels.map((level) => (
            <View key={level.name} style={styles.cell}>
              <Level amount={level.amount[type]} level={level} progress={summary.progress ?? 0} />
            </View>
          ))}
        </View>
      </View>
    </Flag>
  );
});

/**
 * These numbers belong to the drawing and must change with it. The ratio is that of the view box,
 * 34 / 59.8. The middle of `middle` lies at 48.9% + 45.4% / 2 = 71.6% of the height, which is the
 * circle's centre, 42.8 / 59.8. A cell of width 34 shows the drawing at its own scale.
 */
const styles = StyleSheet.create({
  medal: { width: '100%', aspectRatio: 0.5687 },
  middle: {
    position: 'absolute',
    top: '48.9%',
    height: '45.4%',
    left: '10%',
    right: '10%',
    alignItems: 'center',
    justifyContent: 'center',
  },
  row: { flexDirection: 'row', gap: 8, marginTop: 6 },
  cell: { width: 34 },
});
