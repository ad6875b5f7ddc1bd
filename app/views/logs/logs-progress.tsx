/*
 * Draws a log's progress as an HTML page in a web view, above two tilted rectangles in the
 * background colour that cut off the bottom of the coloured field. The level derived from the
 * progress sets the field's colour outside night mode and also goes into the page. The page is
 * rebuilt only when one of its inputs or the theme changes.
 */
import { memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { levelColorOf } from 'app/components/library/program-colors';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { WebView } from 'app/platform/web-view';
import { getLevel } from 'app/state/scout-logs/log-levels';
import type { ActivityLog } from 'app/state/scout-logs/types';
import { isPortrait } from 'app/utils/orientation';
import { getLogsProgressHtml } from './log-pages';

interface LogsProgressProps {
  type: ActivityLog;
  progress: number;
  programCode: string;
  shareTime?: number;
}

/** The progress to the log's goal, on a coloured field with a tip at the bottom. */
export const LogsProgress = memo(function LogsProgress({ type, progress, programCode, shareTime }: LogsProgressProps) {
  const theme = useAppTheme(true, programCode);
  const { nightMode, isTablet, SCREEN_WIDTH, SCREEN_HEIGHT, BACKGROUND } = theme;
  const level = getLevel(progress);
  const upright = isPortrait(theme.orientation);
  // The shorter side when upright and the longer one otherwise, so the result fits the orientation
  // even if the two sizes are reported the other way round.
  const width = upright ? Math.min(SCREEN_WIDTH, SCREEN_HEIGHT) : Math.max(SCREEN_WIDTH, SCREEN_HEIGHT);
  const html = useMemo(
    () => getLogsProgressHtml(progress, type, programCode, level, shareTime),
    // `theme` is a dependency because the page reads its colours from the theme itself.
    // eslint-disable-next-line react-hooks/exhaustive-deps
    [theme, progress, type, programCode, level, shareTime],
  );
  // With a width of 400 on a screen 800 high, the box is 200 high and its bottom is at 70 - 200 =
  // -130, so 70 stay visible before the rotation. At a height of 600 or less it starts fully below
  // the edge, and only the rotation lifts a part into view.
  const corner = {
    position: 'absolute',
    width,
    height: width / 2,
    bottom: (SCREEN_HEIGHT > 600 ? 70 : 0) - width / 2,
    backgroundColor: BACKGROUND,
  } as const;
  return (
    <View style={[styles.area, { backgroundColor: nightMode ? theme.BACKGROUND_DARKEN : levelColorOf(theme, programCode, level.name) }]}>
      <View style={[corner, { left: -width / 5, transform: [{ rotate: '28deg' }] }]} />
      <View style={[corner, { right: -width / 5, transform: [{ rotate: '-29deg' }] }]} />
      <WebView html={html} style={[styles.picture, { width: isTablet ? width / (upright ? 1.9 : 2.4) : '100%' }]} title="" />
    </View>
  );
});

const styles = StyleSheet.create({
  area: { flexGrow: 1, flexShrink: 1, minHeight: 345, maxHeight: 400, alignItems: 'center', overflow: 'hidden' },
  picture: { flexGrow: 1, flexShrink: 1 },
});
