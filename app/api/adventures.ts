/*
 * Reads adventures and their requirements, either from the general catalogue or from one scout's
 * record. Both kinds go through one helper that adds the service address and tells bodyOf which
 * shape to expect.
 */
import { httpClient } from 'app/services/http-client';
import { bodyOf, esb } from './request';
import type { RequirementsBody, ScoutRequirementsBody } from './requirement-updates';

type Id = number | string;

/**
 * Without a second argument the body is expected to have a requirements field; a caller whose
 * answer is a bare array has to pass 'list'.
 */
const read = <Body>(path: string, promised: 'list' | string[] = ['requirements']): Promise<Body> =>
  bodyOf(httpClient.get(`${esb()}/advancements${path}`), promised);

export const fetchUserAdventures = (userId: Id): Promise<object[]> => read(`/v2/youth/${userId}/adventures`, 'list');

export const fetchAdventureRequirements = (adventureId: Id): Promise<RequirementsBody> => read(`/adventures/${adventureId}/requirements`);

export const fetchUserAdventureRequirements = (userId: Id, adventureId: Id): Promise<ScoutRequirementsBody> =>
  read(`/v2/youth/${userId}/adventures/${adventureId}/requirements`);
