import { navigate } from 'app/services/navigation-ref';

/** The compiler checks this: each line below must remain an error. */
test("a misspelt route or parameter doesn't compile", () => {
  // @ts-expect-error a misspelt route
  navigate('MeritBadgeDetials', { id: 1 });
  // @ts-expect-error a misspelt parameter
  navigate('RankDetails', { di: 1 });
  expect(navigate('RankDetails', { id: 1 })).toBeUndefined();
});
