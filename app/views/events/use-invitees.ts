import { useCallback, useEffect, useState } from 'react';
import { getEventInvitees } from 'app/state/events/thunks';
import type { AttendanceRecord, EventId, Invitee } from 'app/state/events/types';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';

const NOBODY: readonly Invitee[] = [];
const UNREAD: AttendanceRecord = {};

/** The invitees of an event, fetched once per run. */
export const useInvitees = (eventId: EventId = '') => {
  const dispatch = useAppDispatch();
  const record = useAppSelector(({ events }) => events.attendance?.[eventId]) ?? UNREAD;
  const { data = NOBODY, loaded = false, loading = false, error } = record;
  const [hasAsked, setHasAsked] = useState(false);
  const ask = useCallback(() => {
    void dispatch(getEventInvitees(eventId)).then(() => setHasAsked(true));
  }, [dispatch, eventId]);
  useEffect(() => {
    if (!loaded) ask();
    // Only when the screen opens: afterwards the user decides.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [ask]);
  return { invitees: data, loading, error, retry: ask, isUnread: hasAsked && !loaded && !loading };
};
