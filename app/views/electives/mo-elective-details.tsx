/*
 * Connects one elective from the store to the shared details frame. The route gives the id, the
 * selector finds the elective, and read and submit send their requests for the viewed scout. The
 * elective's own status decides which status is forced on its requirements.
 */
import { useCallback } from 'react';
import { AdvancementBanner } from 'app/components/advancement/advancement-banner';
import { moElectiveImages } from 'app/components/pictures/mo-elective-images';
import { useTranslate } from 'app/i18n/utils-provider';
import { useRouteParams } from 'app/services/navigation-ref';
import { APPROVED } from 'app/state/advancements/status';
import type { RequirementChanges } from 'app/state/advancements/types';
import { useAppDispatch, useAppSelector, useViewedScoutId } from 'app/state/hooks';
import { getMoElectiveById } from 'app/state/mo-electives/selectors';
import { getUserMoElectiveRequirements, updateUserMoElectiveRequirements } from 'app/state/mo-electives/thunks';
import { DetailsFrame } from '../advancement/details-frame';
import { forcedStatuses } from '../advancement/forced-statuses';

/**
 * Worked out once at load, as it depends only on APPROVED.
 */
const FORCED_STATUSES = forcedStatuses(APPROVED);

const Details = ({ id }: { id: number }) => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const elective = useAppSelector((state) => getMoElectiveById(state, id));
  const scoutId = useViewedScoutId();
  // Without an elective in the store, the name is empty and the rest undefined, so the frame can
  // be drawn before the data arrives.
  const { name = '', status, error, loading } = elective ?? {};
  const read = useCallback(() => {
    void dispatch(getUserMoElectiveRequirements(id, scoutId));
  }, [dispatch, id, scoutId]);
  // Hands the result of the dispatch back to the frame, unlike read, which drops it.
  const submit = useCallback(
    (changes: RequirementChanges) => dispatch(updateUserMoElectiveRequirements(id, scoutId, changes)),
    [dispatch, id, scoutId],
  );
  // The id follows the spread, so it is set even if no elective was found. A missing status uses
  // the UNKNOWN_STATUS entry.
  return (
    <DetailsFrame
      advancement={{ ...elective, id }}
      canApprove={false}
      error={typeof error === 'string' ? translate(`moElectives.error.${error}`) : ''}
      forcedRequirementStatus={FORCED_STATUSES[status ?? 'UNKNOWN_STATUS']}
      id="elective-details"
      kindTitle={translate('myAdvancements.moElectives.title')}
      loading={loading}
      onSubmit={submit}
      read={read}
      // Electives have levels, but no overall progress.
      renderHead={() => <AdvancementBanner advancement={{ name }} id="elective" image={moElectiveImages[id]} />}
      title={translate('moElectives.titleDetails')}
      type="elective"
    />
  );
};

/** One elective of Mossel Trevana and its requirements, by level. */
export const MoElectiveDetails = () => {
  const { id, moElective } = useRouteParams('MoElectiveDetails');
  // The id inside moElective wins over the bare one: 7 there and 12 beside it give 7. If only the
  // text "12" is passed, the result is the number 12. As the key, it gives each elective a fresh
  // Details.
  const electiveId = Number(moElective?.id ?? id);
  return <Details id={electiveId} key={electiveId} />;
};
