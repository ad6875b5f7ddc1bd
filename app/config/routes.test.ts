import { navigate } from 'app/services/navigation-ref';

/** Checked by the compiler: each line below must stay an error. */
test('a misspelt route or parameter does not compile', () => {
  // @ts-expect-error a misspelt route
  navigate('MeritBadgeDetials', { id: 1 });
  // @ts-expect-error a misspelt parameter
  navigate('RankDetails', { di: 1 });
  expect(navigate('RankDetails', { id: 1 })).toBeUndefined();
});
