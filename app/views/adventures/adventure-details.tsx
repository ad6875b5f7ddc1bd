/*
 * Shows one adventure with its status and requirements and lets the user submit changes to them.
 * `AdventureDetails` reads the id from the route, and `Details` combines the stored adventure with
 * the route parameters. `DetailsFrame` receives the result, along with one function that reads the
 * requirements and one that submits changes. If the status changes while the screen is open,
 * `useChange` reloads the ranks where needed and may offer a survey.
 */
import { useCallback } from 'react';
import { AdvancementBanner } from 'app/components/advancement/advancement-banner';
import { adventureImages } from 'app/components/pictures/adventures';
import { useTranslate } from 'app/i18n/utils-provider';
import { openUrl } from 'app/platform/url-opener';
import { useNavigate, useRouteParams } from 'app/services/navigation-ref';
import { isRecordUnread } from 'app/state/advancements/panel-helpers';
import { COMPLETED, LEADER_APPROVED, NOT_STARTED, adventureSurveyLink, isAtLeastStatus } from 'app/state/advancements/status';
import type { RequirementChanges, RequirementNode } from 'app/state/advancements/types';
import { getCurrentAdventure } from 'app/state/adventures/current-den';
import { getAdventures, getAdventuresHelpers } from 'app/state/adventures/selectors';
import { getAdventureRequirements, getUserAdventureRequirements, updateUserAdventureRequirements } from 'app/state/adventures/thunks';
import type { AdventureEntry } from 'app/state/adventures/types';
import { useAppDispatch, useAppSelector, useViewedScoutId } from 'app/state/hooks';
import { forceGetUserRanks } from 'app/state/ranks/thunks';
import { DetailsFrame } from '../advancement/details-frame';
import { forcedStatuses } from '../advancement/forced-statuses';
import { useChange } from '../advancement/use-change';
import { useDenColors, useDenTitle } from './den-look';

/**
 * Used while the store has no adventure with this id. All its fields are undefined, so the
 * defaults in `Details` apply.
 */
const NO_ADVENTURE: Partial<AdventureEntry> = {};
/**
 * One shared array, because a new `[]` on each render would also give `submit` a new identity each
 * time.
 */
const NO_REQUIREMENTS: RequirementNode[] = [];

const FORCED_STATUSES = forcedStatuses(LEADER_APPROVED);

const Details = ({ id }: { id: number }) => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const navigation = useNavigate();
  const params = useRouteParams('AdventureDetails');
  const adventure = useAppSelector((state) => getAdventures(state)[id]) ?? NO_ADVENTURE;
  const currentDen = useAppSelector(getCurrentAdventure);
  const scoutId = useViewedScoutId();
  const isYouthLeader = useAppSelector(({ user }) => user.viewYouthAsLeader) ?? false;

  // The den named in the route wins over the scout's current one, so an adventure opened from
  // another den keeps that den's title and colours.
  const den = params.rankName ?? currentDen;
  const title = useDenTitle(den);
  const denColors = useDenColors(den);
  const { status = NOT_STARTED, requirements = NO_REQUIREMENTS, error } = adventure;
  const isListLoading = useAppSelector((state) => getAdventuresHelpers(state).loading);
  const loading = adventure.loading || isListLoading || false;
  // The name from the route bridges the time until the adventure is in the store.
  const name = adventure.name ?? params.name ?? '';
  // Decides which request reads the requirements: those with the scout's own progress if the
  // adventure has an `adventureId`, otherwise the general ones, which are requested without a
  // scout.
  const isOnRecord = Boolean(adventure.adventureId);

  const fetchRequirements = useCallback(() => {
    void dispatch(isOnRecord ? getUserAdventureRequirements(id, scoutId) : getAdventureRequirements(id));
  }, [dispatch, id, isOnRecord, scoutId]);

  const isUnread = useAppSelector((state) => isRecordUnread('adventure', state));
  // An unread record is passed as `undefined`, so the first status that arrives looks like a
  // change from `undefined`, and the guard below ignores it. Otherwise, merely loading an
  // adventure that is already approved would open the survey. A change from `NOT_STARTED` to
  // `LEADER_APPROVED` on a record that has been read passes the guard.
  useChange(isUnread ? undefined : status, (before) => {
    if (isUnread || before === undefined) return;
    // The adventure now counts for the ranks that require it, or no longer does.
    if (isAtLeastStatus(before, COMPLETED) !== isAtLeastStatus(status, COMPLETED)) void dispatch(forceGetUserRanks(scoutId));
    // The survey is offered only when the status becomes exactly `LEADER_APPROVED`, and not while
    // `viewYouthAsLeader` is set. The ranks above are reloaded in either case.
    if (status !== LEADER_APPROVED || isYouthLeader) return;
    navigation.openModal('StateDialog', {
      title: translate('adventures.survey.title'),
      variant: 'confirmation',
      message: translate('adventures.survey.message', { adventureName: adventure.adventureName ?? name }),
      actionLabel: translate('adventures.survey.action'),
      onAction: () => void openUrl(adventureSurveyLink),
      secondaryActionLabel: translate('adventures.survey.secondaryAction'),
      onSecondaryAction: () => undefined,
    });
  });

  // `requirements` has to be a dependency. Without it, the thunk would receive new changes
  // together with a list from an earlier render.
  const submit = useCallback(
    (changes: RequirementChanges) => dispatch(updateUserAdventureRequirements(scoutId, id, requirements, changes)),
    [dispatch, id, requirements, scoutId],
  );

  // `id` and `name` follow the spread, so they override the stored values and are present even
  // before the adventure has loaded. Only an error that is a string gives a message, because it
  // becomes part of the translation key; anything else gives an empty text.
  return (
    <DetailsFrame
      advancement={{ ...adventure, id, name }}
      error={typeof error === 'string' ? translate(`adventures.error.${error}`) : ''}
      forcedRequirementStatus={FORCED_STATUSES[status]}
      headerBackgroundColor={denColors.background}
      headerTextColor={denColors.text}
      id="adventure-details"
      kindTitle={title}
      loading={loading}
      onSubmit={submit}
      read={fetchRequirements}
      renderHead={(approval) => (
        <AdvancementBanner
          advancement={{ ...adventure, name }}
          category={adventure.category ? translate(`adventures.category.${adventure.category}`) : undefined}
          id="adventure"
          image={adventureImages[id]}
          tint={denColors.background}
        >
          {approval}
        </AdvancementBanner>
      )}
      title={title}
      type="adventure"
    />
  );
};

/** One adventure of the viewed scout, with its progress and its requirements. */
export const AdventureDetails = () => {
  // The key mounts `Details` again for another id. Otherwise, `useChange` would compare the
  // statuses of two different adventures and could take the difference for a new approval.
  const id = Number(useRouteParams('AdventureDetails').id);
  return <Details id={id} key={id} />;
};
