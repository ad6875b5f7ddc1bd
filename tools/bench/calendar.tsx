/*
 * Fills the application's real store with made-up events and renders the real events view inside
 * the providers that it needs. The events go through the same row builder as the application's own
 * data, and reach the store as success actions, without any request.
 */
import { NavigationContainer } from '@react-navigation/native';
import { useState } from 'react';
import { RootProviders } from 'app/navigation/root-providers';
import { buildEventRows } from 'app/state/events/transforms';
import { store } from 'app/state/store';
import type { AppAction } from 'app/state/types';
import { formatDateForAPI } from 'app/utils/dates';
import { Events } from 'app/views/events/events';

const FAMILY = [11, 12, 13];

/** A whole year's events on one day, each for three members of the family. */
const fillCalendar = (): void => {
  const day = formatDateForAPI(new Date());
  // 500 events with three invited members each make 1500 invitations.
  const events = buildEventRows(
    Array.from({ length: 500 }, (_, place) => ({
      id: place + 1,
      name: `Event ${place + 1}`,
      eventType: 'Troop Meeting',
      startDate: `${day}T00:00:00`,
      endDate: `${day}T23:59:59`,
      location: 'Orchard Hall',
      description: '<p>Bring a pencil and something to drink.</p>',
      rsvp: true,
      invitedUsers: FAMILY.map((userId) => ({ userId, fullName: `Member ${userId}`, rsvp: null })),
    })),
  );
  store.dispatch({ type: 'GET_MY_SCOUTS_SUCCESS', scouts: FAMILY.map(String), userId: '10' } as AppAction);
  store.dispatch({ type: 'GET_MY_SCOUTS_EVENT_SUCCESS', events, userId: '10' } as AppAction);
};

/** The calendar of a family with as many events as a family can have. */
export const Calendar = () => {
  // The initializer runs once, in the first render and before `Events` renders. An effect would
  // fill the store only after the view had rendered without data.
  useState(fillCalendar);
  return (
    <RootProviders theme={{}}>
      <NavigationContainer>
        <Events />
      </NavigationContainer>
    </RootProviders>
  );
};
