/*
 * Connects one career from the store to the shared details frame. The route's id picks the career
 * among the post and club careers. Whether the scout already has an award record for it decides
 * which requirements are read and, while offline, which status is forced on them. Changes made in
 * the frame go through submit to the award thunks.
 */
import { useCallback } from 'react';
import { AdvancementBanner } from 'app/components/advancement/advancement-banner';
import { careerImageOf } from 'app/components/pictures/career-images';
import { PROGRAM_CODES } from 'app/config/programs';
import { useTranslate } from 'app/i18n/utils-provider';
import { useRouteParams } from 'app/services/navigation-ref';
import { APPROVED, DISABLED } from 'app/state/advancements/status';
import type { RequirementChanges, RequirementNode } from 'app/state/advancements/types';
import { getVocataAwards } from 'app/state/awards/selectors';
import { getAwardRequirements, getUserAwardRequirements, setUserAwardRequirements } from 'app/state/awards/thunks';
import { useAppDispatch, useAppSelector, useViewedScoutId } from 'app/state/hooks';
import { getUserProgramCode } from 'app/state/user/selectors';
import { DetailsFrame } from '../advancement/details-frame';
import { forcedStatuses } from '../advancement/forced-statuses';

/**
 * One shared array, because a new one in each render would give submit a new identity each time.
 */
const NO_REQUIREMENTS: RequirementNode[] = [];

const FORCED_STATUSES = forcedStatuses(APPROVED);

const Details = ({ id }: { id: number }) => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const { clubCareers, postCareers } = useAppSelector(getVocataAwards);
  // A career that isn't in the store leaves this undefined, and the defaults below then fill in
  // the fields.
  const career = [...postCareers, ...clubCareers].find((award) => award.id === id);
  const scoutId = useViewedScoutId();
  const online = useAppSelector(({ app }) => app.online);
  const isClub = useAppSelector(getUserProgramCode) === PROGRAM_CODES.VOCATA_CLUB;
  const { userAwardId, name = '', status, requirements = NO_REQUIREMENTS, error, loading } = career ?? {};
  // With a userAwardId the scout's own requirements are read, without one the general list. The
  // callback changes when that id arrives.
  const read = useCallback(() => {
    void dispatch(userAwardId ? getUserAwardRequirements(id, userAwardId, name, scoutId) : getAwardRequirements(id, name));
  }, [dispatch, id, name, userAwardId, scoutId]);
  const submit = useCallback(
    (changes: RequirementChanges) => dispatch(setUserAwardRequirements(id, userAwardId, scoutId, requirements, changes)),
    [dispatch, id, requirements, userAwardId, scoutId],
  );
  // Without an award record and offline, the requirements are forced to DISABLED. Otherwise the
  // career's status decides, and a missing status uses the UNKNOWN_STATUS entry. The id comes
  // after the spread, so the frame has it even if no career was found.
  return (
    <DetailsFrame
      advancement={{ ...career, id }}
      canApprove={false}
      error={typeof error === 'string' && error ? translate(`myAdvancements.vocata.errors.${error}`) : ''}
      forcedRequirementStatus={!userAwardId && !online ? DISABLED : FORCED_STATUSES[status ?? 'UNKNOWN_STATUS']}
      hasBookmark={false}
      id="career-details"
      kindTitle={translate('myAdvancements.vocata.careers')}
      loading={loading}
      onSubmit={submit}
      read={read}
      renderHead={() => (
        <AdvancementBanner advancement={{ ...career, dateCompleted: career?.dateEarned }} id="career" image={careerImageOf(id)} />
      )}
      title={translate(isClub ? 'myAdvancements.vocata.clubAwardDetails' : 'myAdvancements.vocata.careerDetails')}
      type="award"
    />
  );
};

/** One career of the viewed scout and its requirements. */
export const CareerDetails = () => {
  const id = Number(useRouteParams('VocataCareerDetails').careerId);
  // The key remounts Details for another career, so no state of the previous one is carried over.
  return <Details id={id} key={id} />;
};
