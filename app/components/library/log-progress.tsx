/*
 * Puts the picture of a log inside the kit's animated ring, with colours from the theme and the
 * programme.
 */
import { memo } from 'react';
import { TvAnimatedProgressCircle, TvImage } from 'kit';
import { lighten } from 'app/utils/theme/get-app-theme';
import { getLogImage } from './log-images';
import type { LogPictureType } from './log-images';
import { primaryColorOf } from './program-colors';
import { useAppTheme } from './use-app-theme';

export interface ProgressProps {
  logType: LogPictureType;
  /**
   * Passed to the ring as it is, without a limit or conversion, so it must already be in the
   * ring's unit.
   */
  progress: number;
  /**
   * Chooses the picture and the shadow colour. A programme without its own pictures still gets one
   * through `getLogImage`.
   */
  programCode: string;
}

/** The picture of a log, in a ring that shows the progress towards its goal. */
export const Progress = memo(function Progress({ logType, progress, programCode }: ProgressProps) {
  const theme = useAppTheme();
  return (
    <TvAnimatedProgressCircle
      id={logType}
      progress={progress}
      showProgressValue={false}
      style={{
        borderColor: theme.STATUS_COLORS.IN_PROGRESS,
        backgroundColor: theme.LIGHT_GRAY,
        shadowColor: lighten(primaryColorOf(theme, programCode), 50),
      }}
    >
      <TvImage height={50} resizeMode="contain" source={getLogImage(programCode, logType)} width={50} />
    </TvAnimatedProgressCircle>
  );
});
