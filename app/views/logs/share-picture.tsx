import { useEffect, useMemo } from 'react';
import { useTranslate } from 'app/i18n/utils-provider';
import type { Translate } from 'app/i18n/formatter';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { WebView } from 'app/platform/web-view';
import { useAppSelector } from 'app/state/hooks';
import { getLevel } from 'app/state/scout-logs/log-levels';
import { getLogShare } from 'app/state/scout-logs/selectors';
import type { ActivityLog, LogShareData } from 'app/state/scout-logs/types';
import { getShareImageHtml } from './log-pages';

/** Give up after this time in ms, so that a page that never answers doesn't block the screen. */
const LONGEST_WAIT = 10_000;

/** "+ 3 nights" for one entry, "total nights: 12" for a whole log. */
const getShareLabels = ({ shareType, total = [] }: LogShareData, translate: Translate): string[] =>
  total.map(({ unit, amount }) =>
    (shareType === 'entry'
      ? `+ ${amount}\n${translate(`global.${unit}`, { amount })}\n`
      : `${translate('global.totalWithUnit', { unit: translate(`global.${unit}`, { amount: 2 }) })}:\n${amount}`
    ).toUpperCase(),
  );

interface LogsProgressProps {
  type: ActivityLog;
  progress: number;
  programCode: string;
  /** Called with the PNG as a data URL, or with nothing after a timeout. A new function restarts the timeout. */
  onEnd: (picture?: string) => void;
}

/** Draws the picture to share, outside the visible screen. */
export const LogsProgress = ({ type, progress, programCode, onEnd }: LogsProgressProps) => {
  const translate = useTranslate();
  const shareData = useAppSelector(getLogShare);
  const { SCREEN_HEIGHT } = useAppTheme();
  const html = useMemo(
    () => getShareImageHtml(progress, type, getShareLabels(shareData, translate), programCode, getLevel(progress), shareData.time),
    [programCode, progress, shareData, translate, type],
  );
  useEffect(() => {
    const timer = setTimeout(onEnd, LONGEST_WAIT);
    return () => clearTimeout(timer);
  }, [onEnd]);
  return <WebView html={html} onMessage={onEnd} style={{ position: 'absolute', top: -SCREEN_HEIGHT, width: 200, height: 200 }} title="" />;
};
