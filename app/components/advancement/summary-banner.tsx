/*
 * Shows a banner that invites the user to open a scout's yearly summary, until it has been viewed
 * or dismissed for that scout. The selector takes both lists of scout ids from the user's
 * settings. Either button adds the selected id to one list and dispatches the settings update, and
 * the banner stays hidden once the store holds that id.
 */
import { memo } from 'react';
import { TvBannerAlert } from 'kit';
import { PROGRAM_CODES } from 'app/config/programs';
import { useTranslate } from 'app/i18n/utils-provider';
import { openModal } from 'app/services/navigation-ref';
import { SUMMARY_YEAR, shouldDisplaySummary } from 'app/state/advancements/yearly-summary';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import { updateUserSettings } from 'app/state/settings/thunks';
import type { RootState } from 'app/state/types';
import { programSelector } from 'app/state/user/selectors';
import { createSelector } from 'app/utils/create-selector';

/**
 * One shared array, so that missing settings don't yield a new list each time the selector
 * recomputes.
 */
const NOBODY: string[] = [];
const PROGRAMS: readonly string[] = [PROGRAM_CODES.SCOUTS_TRV, PROGRAM_CODES.SPRIG_TREVANA];

export const summaryBannerSelector = createSelector(
  [({ settings }: RootState) => settings.user.summary?.[SUMMARY_YEAR], ({ user }: RootState) => user.selectedProfile, programSelector],
  (summary, selectedProfile, program) => ({
    dismissed: summary?.dismissed ?? NOBODY,
    viewed: summary?.viewed ?? NOBODY,
    selectedUserId: selectedProfile ?? '',
    program,
  }),
);

/** Invites the user to look at the summary of a year, once per scout. */
export const SummaryBanner = memo(function SummaryBanner(_props: { navigation?: unknown }) {
  const translate = useTranslate();
  const dispatch = useAppDispatch();
  const { dismissed, viewed, selectedUserId, program } = useAppSelector(summaryBannerSelector);
  const isDone = viewed.includes(selectedUserId) || dismissed.includes(selectedUserId);
  // This return has to stay below the hooks, because React needs them to run in the same order on
  // every render.
  if (!shouldDisplaySummary(SUMMARY_YEAR) || isDone || !PROGRAMS.includes(program.code ?? '')) return null;

  // Takes both lists, the unchanged one included. With `viewed` holding "7" and scout "9"
  // selected, viewing sends "7" and "9" as viewed and `dismissed` as it was.
  const remember = (lists: { viewed: string[]; dismissed: string[] }) =>
    void dispatch(updateUserSettings({ summary: { [SUMMARY_YEAR]: lists } }));
  return (
    <TvBannerAlert
      // The banner closes itself. The key opens a new one for another scout.
      key={selectedUserId}
      actionLabel={translate('global.view').toUpperCase()}
      message={translate('myAdvancements.summary.description')}
      onAction={() => {
        remember({ dismissed, viewed: [...viewed, selectedUserId] });
        openModal('Summary2022', { program: program.code });
      }}
      onSecondaryAction={() => remember({ dismissed: [...dismissed, selectedUserId], viewed })}
      secondaryActionLabel={translate('global.dismiss').toUpperCase()}
      title={translate('myAdvancements.summary.title')}
    />
  );
});
