import { useCallback, useEffect, useState } from 'react';
import { getEventInvitees } from 'app/state/events/thunks';
import type { AttendanceRecord, EventId, Invitee } from 'app/state/events/types';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';

const NOBODY: readonly Invitee[] = [];
const UNREAD: AttendanceRecord = {};

/** The invitees of an event. They are fetched once, until the application restarts. */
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
    // Fetch only when the screen opens. After that, the user can retry.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [ask]);
  return { invitees: data, loading, error, retry: ask, isUnread: hasAsked && !loaded && !loading };
};
