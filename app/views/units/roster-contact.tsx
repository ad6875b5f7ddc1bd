/*
 * Joins two separately read groups into one list. Each group has its own thunk and store slice;
 * their items are wrapped in tagged Contact values and passed to PeopleScreen. The tag later
 * selects the card layout and the key format. The two loading flags and errors are merged too, so
 * the screen counts as loading until both reads have ended.
 */
import { useCallback, useMemo } from 'react';
import { capitalizeFirstLetter } from 'kit/utils/text';
import { useTranslate } from 'app/i18n/utils-provider';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import { getAllUnitLeaders, getAllUnitParents } from 'app/state/organizations/selectors';
import { getUnitLeaders, getUnitParents } from 'app/state/organizations/thunks';
import type { UnitLeader, UnitParent } from 'app/state/organizations/types';
import { ContactCard, EmailRow, phoneOf, PhoneRow, TrainingRow } from './contact-card';
import { getOwnEmail, PeopleScreen } from './people-screen';

/**
 * The tag is what lets TypeScript know which payload is present, so test type before reading
 * leader or parent.
 */
type Contact = { type: 'leader'; leader: UnitLeader } | { type: 'parent'; parent: UnitParent };

/**
 * The rest pattern puts the tag and its payload back together as one Contact, which keeps the
 * narrowing by type working below.
 */
const RosterCard = ({ userEmail, ...contact }: Contact & { userEmail: string }) => {
  const translate = useTranslate();
  if (contact.type === 'leader') {
    const { leader } = contact;
    return (
      <ContactCard
        name={`${leader.firstName ?? ''} ${leader.lastName ?? ''}`}
        pictureUrl={leader.pictureUrl}
        position={leader.position}
        userId={leader.userId}
      >
        <EmailRow email={leader.primaryEmailInfo?.emailAddress} labelKey="email" userEmail={userEmail} />
        <PhoneRow phone={phoneOf(leader)} />
        <TrainingRow status={leader.sgtStatus} />
      </ContactCard>
    );
  }
  // parentInformation can be missing; the empty object lets the destructuring succeed, and the
  // name defaults then keep "undefined" off the card.
  const { firstName = '', lastName = '', email, mobilePhone, homePhone, workPhone } = contact.parent.parentInformation ?? {};
  // The phone uses || and not ??, so a blank number is skipped as well as a missing one: a blank
  // mobilePhone with homePhone 555 shows 555. The order sets the preference.
  return (
    <ContactCard
      name={`${firstName} ${lastName}`}
      position={capitalizeFirstLetter(translate('global.parent'))}
      userId={contact.parent.parentUserId}
    >
      <EmailRow email={email} labelKey="email" userEmail={userEmail} />
      <PhoneRow phone={mobilePhone || homePhone || workPhone} />
    </ContactCard>
  );
};

/**
 * The prefix keeps a leader and a parent with the same user id apart: user 7 can be both
 * leader-7-3 and parent-7. The position separates the several posts one leader may hold.
 */
const keyOf = (contact: Contact): string =>
  contact.type === 'leader' ? `leader-${contact.leader.userId}-${contact.leader.positionId}` : `parent-${contact.parent.parentUserId}`;

/** The unit's leaders, followed by its parents. */
export const RosterContact = () => {
  const dispatch = useAppDispatch();
  const unitLeaders = useAppSelector(({ organizations }) => organizations.unitLeaders);
  const unitParents = useAppSelector(({ organizations }) => organizations.unitParents);
  const leaders = useAppSelector(getAllUnitLeaders);
  const parents = useAppSelector(getAllUnitParents);
  const userEmail = useAppSelector(getOwnEmail);
  // The wrappers are new objects each time, so the memo keeps the list's identity until one of the
  // groups changes.
  const people = useMemo(
    () => [
      ...leaders.map((leader): Contact => ({ type: 'leader', leader })),
      ...parents.map((parent): Contact => ({ type: 'parent', parent })),
    ],
    [leaders, parents],
  );
  const load = useCallback(
    (guid: string) => {
      // Neither dispatch is awaited, so the parents don't wait for the leaders, and one failed
      // read doesn't hold back the other group.
      void dispatch(getUnitLeaders(guid));
      void dispatch(getUnitParents(guid));
    },
    [dispatch],
  );
  // Shown only if the leaders were read without an error. When both fail, the leaders' message
  // wins, and trying again reads both groups.
  const parentsError = unitParents.error ? 'dashboard.unitParents.error' : undefined;
  return (
    <PeopleScreen
      errorKey={unitLeaders.error ? 'dashboard.unitLeaders.error' : parentsError}
      id="rosterContact"
      keyOf={keyOf}
      load={load}
      loading={unitLeaders.loading || unitParents.loading}
      people={people}
      renderPerson={(contact) => <RosterCard {...contact} userEmail={userEmail} />}
      titleKey="dashboard.rosterContact.title"
    />
  );
};
