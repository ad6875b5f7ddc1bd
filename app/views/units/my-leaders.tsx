/*
 * Connects the store's leader data to PeopleScreen, which decides when to load and draws the list.
 * Nothing comes back through the load callback: it dispatches a thunk, and the leaders, loading
 * flag and error are then read from the store.
 */
import { useCallback } from 'react';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import { getAllUnitLeaders } from 'app/state/organizations/selectors';
import { getUnitLeaders } from 'app/state/organizations/thunks';
import type { UnitLeader } from 'app/state/organizations/types';
import { ContactCard, EmailRow, phoneOf, PhoneRow, TrainingRow } from './contact-card';
import { getOwnEmail, PeopleScreen } from './people-screen';

const LeaderCard = ({ leader, userEmail }: { leader: UnitLeader; userEmail: string }) => (
  <ContactCard
    name={`${leader.firstName ?? ''} ${leader.lastName ?? ''}`}
    pictureUrl={leader.pictureUrl}
    position={leader.position}
    userId={leader.userId}
  >
    <TrainingRow status={leader.sgtStatus} />
    <EmailRow email={leader.primaryEmailInfo?.emailAddress} labelKey="primaryEmail" userEmail={userEmail} />
    <PhoneRow phone={phoneOf(leader)} />
  </ContactCard>
);

/** The leaders of the viewed unit. */
export const MyLeaders = () => {
  const dispatch = useAppDispatch();
  const { loading, error } = useAppSelector(({ organizations }) => organizations.unitLeaders);
  const leaders = useAppSelector(getAllUnitLeaders);
  const userEmail = useAppSelector(getOwnEmail);
  // PeopleScreen calls load from an effect that depends on it, so an inline function here would
  // send a new request after each render.
  const load = useCallback((guid: string) => void dispatch(getUnitLeaders(guid)), [dispatch]);
  // The key joins user and position, so that one person with two positions gets two distinct rows:
  // user 7 in positions 1 and 2 gives 7-1 and 7-2.
  return (
    <PeopleScreen
      errorKey={error ? 'dashboard.unitLeaders.error' : undefined}
      id="myLeaders"
      keyOf={({ positionId, userId }) => `${userId}-${positionId}`}
      load={load}
      loading={loading}
      people={leaders}
      renderPerson={(leader) => <LeaderCard leader={leader} userEmail={userEmail} />}
      titleKey="dashboard.unitLeaders.title"
    />
  );
};
