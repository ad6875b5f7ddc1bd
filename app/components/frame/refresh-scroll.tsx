/*
 * Wraps a container so that it can be pulled to refresh. A pull accepts the refresh hint in the
 * store, turns the indicator on and, a moment later, calls the screen's read. From then on the
 * screen's loading flag drives a small state machine that decides when the indicator goes off. The
 * container gets its own props along with this state and a ready refresh control, which it must
 * attach to whatever it scrolls.
 */
import { useEffect, useRef, useState } from 'react';
import type { ComponentType, ReactElement } from 'react';
import { useTranslate } from 'app/i18n/utils-provider';
import { RefreshControl } from 'app/platform/refresh-control';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import { acceptRefreshMessage } from 'app/state/refresh/thunks';
import { useAppTheme } from '../library/use-app-theme';

export interface RefreshProps {
  onRefresh?: () => void;
  /** The screen's loading flag. */
  refreshing?: boolean;
  /**
   * When false there is no refresh control, and the loading flag for the container stays false as
   * well.
   */
  enableRefresh?: boolean;
  /** Also shows the indicator for loads that the screen starts by itself. */
  showsEveryLoad?: boolean;
  spinnerColor?: string;
  progressBackgroundColor?: string;
  refreshControlBackground?: string;
}

/** The props that `refreshScroll` adds to its container. */
export interface RefreshedContainerProps {
  shouldDisplayLoading: boolean;
  onAcceptedRefresh: () => void;
  refreshControl?: ReactElement;
  nightMode: boolean;
  refreshAccepted?: boolean;
}

/**
 * In ms. The read waits this long, so that the change to the indicator can be rendered before it
 * starts.
 */
const REFRESH_DELAY = 10;
/** In ms. Stops the indicator when the read never reports that it is loading. */
const LONGEST_START = 3000;

/** Adds pull to refresh: the indicator shows from the pull until the screen has loaded. */
export const refreshScroll = <Props extends object>(
  Container: ComponentType<Props & RefreshedContainerProps>,
): ComponentType<Props & RefreshProps> => {
  // Each call of the outer function makes a new component type, so call it once per container at
  // module level. Called during a render, it would mount the content again each time.
  const RefreshScroll = (props: Props & RefreshProps) => {
    const { onRefresh, refreshing = false, enableRefresh = true, showsEveryLoad = false } = props;
    const { spinnerColor, progressBackgroundColor, refreshControlBackground } = props;
    const translate = useTranslate();
    const dispatch = useAppDispatch();
    const nightMode = useAppSelector((state) => state.settings?.user?.isNightModeEnabled) ?? false;
    const refreshAccepted = useAppSelector((state) => state.refresh?.accepted);
    const theme = useAppTheme(true);

    // A pull leads from idle to started, and the screen's flag leads on to loading and back to
    // idle. The middle step is needed because the flag is still false just after a pull; without
    // it the indicator would go off at once.
    const [phase, setPhase] = useState<'idle' | 'started' | 'loading'>('idle');
    // Adjusted while rendering, so no frame shows an outdated phase. A pull during a running load
    // passes straight to loading and ends with that load.
    if (refreshing && phase === 'started') setPhase('loading');
    if (!refreshing && phase === 'loading') setPhase('idle');

    const fetchTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
    // Drops a waiting read when the screen is left.
    useEffect(() => () => clearTimeout(fetchTimer.current), []);
    // The limit covers the started phase only. Its cleanup stops the timer once loading is
    // reported, so a read of 20 seconds keeps its indicator. A second pull in the same phase
    // doesn't restart the limit.
    useEffect(() => {
      if (phase !== 'started') return undefined;
      const timer = setTimeout(() => setPhase('idle'), LONGEST_START);
      return () => clearTimeout(timer);
    }, [phase]);

    const onAcceptedRefresh = () => {
      void dispatch(acceptRefreshMessage());
    };
    const pull = () => {
      onAcceptedRefresh();
      setPhase('started');
      // Two pulls within 10 ms lead to one read, because the second replaces the first.
      clearTimeout(fetchTimer.current);
      fetchTimer.current = setTimeout(() => onRefresh?.(), REFRESH_DELAY);
    };

    // A load that the screen starts itself leaves the phase at idle, so it shows only if the
    // screen asks for that.
    const shouldDisplayLoading = enableRefresh && (phase !== 'idle' || (showsEveryLoad && refreshing));
    // A given colour wins; otherwise white at night, and by day the programme's colour if there is
    // one.
    const color = spinnerColor ?? (nightMode ? theme.WHITE : (theme.PROGRAM_PRIMARY ?? theme.PRIMARY));
    return (
      <Container
        {...props}
        nightMode={nightMode}
        onAcceptedRefresh={onAcceptedRefresh}
        refreshAccepted={refreshAccepted}
        refreshControl={
          enableRefresh ? (
            <RefreshControl
              colors={[color]}
              labelStyle={{
                color: spinnerColor ?? theme.TEXT,
                fontFamily: theme.FONT_FAMILY,
                fontSize: Math.floor(12 * theme.FONT_SIZE_SCALE),
              }}
              label={translate('refresh.action')}
              onRefresh={pull}
              progressBackgroundColor={progressBackgroundColor ?? theme.BACKGROUND}
              refreshing={shouldDisplayLoading}
              style={refreshControlBackground ? { backgroundColor: refreshControlBackground } : undefined}
              testID="refresh-control"
              tintColor={color}
            />
          ) : undefined
        }
        shouldDisplayLoading={shouldDisplayLoading}
      />
    );
  };
  return RefreshScroll;
};
