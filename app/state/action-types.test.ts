import { runRead, toAction } from './read-guard';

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
  expect(toAction('GET_USER_RANKS_SUCCESS', { userId: '1', ranks: {} })).toEqual({ type: 'GET_USER_RANKS_SUCCESS', userId: '1', ranks: {} });
});
