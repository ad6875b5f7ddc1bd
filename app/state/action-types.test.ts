import { runRead, toAction } from './read-guard';
import type { AppThunk } from './types';

/** Checked by the compiler: the marked lines must stay errors. */
test('a misspelt action or field does not compile', () => {
  // @ts-expect-error a misspelt type
  toAction('GET_USER_RANKS_SUCESS', { userId: '1', ranks: {} });
  // @ts-expect-error a misspelt field
  toAction('GET_USER_RANKS_SUCCESS', { userId: '1', rnaks: {} });
  // @ts-expect-error the wrong outcome
  runRead({ type: 'GET_RANKS' }, async () => ({ awards: [] }));
  // @ts-expect-error without the ids
  runRead({ type: 'GET_USER_RANKS' }, async () => ({ ranks: {} }));
  const misspelt: AppThunk = (dispatch) => {
    // @ts-expect-error a misspelt type
    dispatch({ type: 'LOAD_USER_DATA_SUCESS' });
    // @ts-expect-error a misspelt field
    dispatch({ type: 'GET_MY_SCOUTS_SUCCESS', userId: '1', scuots: [] });
  };
  expect(misspelt).toBeDefined();
  expect(toAction('GET_USER_RANKS_SUCCESS', { userId: '1', ranks: {} })).toEqual({
    type: 'GET_USER_RANKS_SUCCESS',
    userId: '1',
    ranks: {},
  });
});
