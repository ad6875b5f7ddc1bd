/*
 * Frames the record of the viewed scout and starts the loads it needs. The scout's data is fetched
 * on focus, and the default advancements follow once the programmes are in the store. The context
 * passes scout, programme and night mode to everything inside the layout.
 */
import { useCallback, useDeferredValue, useMemo } from 'react';
import { SummaryBanner } from 'app/components/advancement/summary-banner';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { Layout } from 'app/components/frame/layout';
import { useTranslate } from 'app/i18n/utils-provider';
import { loadDefaultAdvancements } from 'app/state/advancements/thunks';
import { useAppDispatch, useAppSelector, useViewedScoutId } from 'app/state/hooks';
import { getUserProgramCode } from 'app/state/user/selectors';
import { getScoutData } from 'app/state/user/thunks';
import { ScoutContext } from './scout-context';
import { ScoutNavigation } from './scout-navigation';
import { useWhenFocused, useWhenShown } from 'app/components/frame/when-settled';

/** One scout's record. The state knows which scout is viewed. */
export const ScoutMain = () => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const scoutId = useViewedScoutId();
  // The programmes determine which definitions the scout needs. They may arrive after the scout was opened.
  const hasPrograms = useAppSelector(({ profiles }) => Boolean(profiles[scoutId]?.programs));
  // Until the store knows better, the user counts as an adult and gets the back button.
  const isAdult = useAppSelector(({ user }) => user.isAdult) ?? true;
  const nightMode = useAppSelector(({ settings }) => settings.user?.isNightModeEnabled) ?? false;
  const programCode = useAppSelector(getUserProgramCode) ?? '';

  // useCallback keeps the function the same between renders, so it changes only with the scout and
  // not on each render.
  useWhenFocused(
    useCallback(() => {
      // No request is sent while no scout is selected.
      if (scoutId) void dispatch(getScoutData(scoutId));
    }, [dispatch, scoutId]),
  );
  useWhenShown(
    useCallback(() => {
      // When the programmes arrive, hasPrograms turns true and gives the hook a new callback, so a
      // first pass without programmes isn't final.
      if (hasPrograms) void dispatch(loadDefaultAdvancements(scoutId));
    }, [dispatch, hasPrograms, scoutId]),
  );

  // Draw the record after the first render, in short steps, so that the page stays responsive.
  const isRecordDue = useDeferredValue(true, false);
  // Memoised because a new object would make all users of the context render again each time this
  // component does.
  const view = useMemo(() => ({ programCode, scoutUserId: scoutId, nightMode }), [nightMode, programCode, scoutId]);
  return (
    <ScoutContext.Provider value={view}>
      <Layout
        id="scout"
        isScoutScreen
        leftAction={isAdult ? <GoBackBtn /> : undefined}
        scoutSelector
        skipBorderRadius
        title={translate('profile.sceneTitle')}
      >
        <SummaryBanner />
        {isRecordDue ? <ScoutNavigation nightMode={nightMode} programCode={programCode} /> : null}
      </Layout>
    </ScoutContext.Provider>
  );
};
