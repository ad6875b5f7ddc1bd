import { digestReducerObject } from '../reducer-tables';
import type { EventsState } from './types';

export const initialState: EventsState = {
  attendance: {},
  rsvp: {},
  statistics: {},
  data: [],
  meeting: {},
  advancement: {},
};

export const eventsReducer = digestReducerObject<EventsState>({}, initialState);
