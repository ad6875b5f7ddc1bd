/*
 * Runs takeBackRefused on a store with the real root reducer and thunk, while the HTTP client and
 * the key-value store are mocked. For each advancement type it stores one ticked requirement, lets
 * the service answer 500, and expects the tick to be gone from the device after one request for
 * that type's requirements. A second pass under a masquerading member expects no request at all.
 */
import { applyMiddleware, createStore } from 'redux';
import { thunk } from 'redux-thunk';
import { httpClient } from 'app/services/http-client';
import { storage } from 'app/services/storage';
import { globalReducer } from '../root-reducer';
import type { AppDispatch } from '../types';
import { kinds } from '../advancements/kinds';
import { takeBackRefused } from './take-back-refused';
import { readStoredRequirements, storeRequirements } from '../advancements/stored-records';
import type { AdvancementType } from '../advancements/types';

jest.mock('app/services/http-client', () => ({ httpClient: { get: jest.fn() } }));
jest.mock('app/platform/key-value-store');

const get = jest.mocked(httpClient.get);

/**
 * `asked` is the part of the path after `/advancements/`. The award also needs its `userAwardId`,
 * which follows the id in the path: 15/901. The Record type demands a case for each advancement
 * type.
 */
const cases: Record<AdvancementType, { id: number; userAwardId?: number; asked: string }> = {
  rank: { id: 5, asked: 'v2/youth/42/ranks/5/requirements' },
  adventure: { id: 12, asked: 'v2/youth/42/adventures/12/requirements' },
  meritBadge: { id: 51, asked: 'v2/youth/42/meritBadges/51/requirements' },
  award: { id: 15, userAwardId: 901, asked: 'v2/youth/42/awards/15/901/requirements' },
  elective: { id: 3, asked: 'youth/42/moElectives/3/requirements' },
};

test.each(Object.entries(cases))(
  'removes refused ticks of this type from the device, even if the service fails next: %s',
  async (name, { asked, ...ids }) => {
    const type = name as AdvancementType;
    // The reset also drops the calls of the previous case, which would otherwise count in the
    // comparison of paths below.
    get.mockReset().mockRejectedValue({ request: {}, requestBody: {}, response: { status: 500 } });
    await storage.clearKey(kinds[type].requirements);
    await storeRequirements(type, '42', ids.id, [{ id: 1, completed: 'True' }]);
    expect(Object.keys(await readStoredRequirements(type, '42'))).toHaveLength(1);
    const initial = globalReducer(undefined, { type: 'START' });
    const state = { ...initial, app: { ...initial.app, online: true }, user: { ...initial.user, token: 't', selectedProfile: '42' } };
    const { dispatch } = createStore(globalReducer, state as never, applyMiddleware(thunk as never)) as unknown as {
      dispatch: AppDispatch;
    };

    // The write belongs to the selected profile 42, so no lists of other scouts are read and the
    // requirements stay the only request.
    await dispatch(takeBackRefused([{ type, ...ids, userId: '42', requirementIds: [1] }]));

    expect(get.mock.calls.map(([url]) => url)).toEqual([expect.stringContaining(`/advancements/${asked}`)]);
    expect(await readStoredRequirements(type, '42')).toEqual({});

    // The service isn't asked while the user acts as another member.
    dispatch({ type: 'MASQUERADE_SUCCESS', payload: { user: { id: '7', token: 'of-the-member' } } } as never);
    // Clears the recorded calls but keeps the rejecting answer.
    get.mockClear();
    await dispatch(takeBackRefused([{ type, ...ids, userId: '42', requirementIds: [1] }]));
    expect(get).not.toHaveBeenCalled();
  },
);
