/*
 * Pins down which dashboard panels each program shows and in what order, and tests the rules for
 * expired extensions and missing dens.
 */
import type { AdvancementsView } from 'app/state/advancements/advancements-tab';
import { isDenMissing, isExtensionExpired } from 'app/state/advancements/advancements-tab';
import { formatDateForAPI } from 'app/utils/dates';
import { getShownPanels } from './panels';

jest.mock('app/platform/key-value-store');
// The panel modules are replaced by empty objects, so the component fields in the panel list are
// undefined. That does no harm here, since getShownPanels reads only the kind and the isShown
// rule.
jest.mock('../adventures/adventures-panel', () => ({}));
jest.mock('../adventures/leader-adventures-card', () => ({}));
jest.mock('../awards/awards-panel', () => ({}));
jest.mock('../awards/leader-awards-card', () => ({}));
jest.mock('../awards/palms-panel', () => ({}));
jest.mock('../careers/careers-panel', () => ({}));
jest.mock('../careers/vocata-awards-panel', () => ({}));
jest.mock('../electives/mo-electives-panel', () => ({}));
jest.mock('../logs/service-log', () => ({}));
jest.mock('../merit-badges/leader-merit-badges-card', () => ({}));
jest.mock('../merit-badges/merit-badges-panel', () => ({}));
jest.mock('../ranks/leader-ranks-card', () => ({}));
jest.mock('../ranks/ranks-panel', () => ({}));

// Kinds are joined with spaces, so a changed order fails as well as a missing panel. Each view
// overrides the defaults of no den and no Zenith rank; the siskin den loses adventures unless a
// leader is looking.
test.each([
  ['scoutsTRV', {}, 'pathToZenith ranks meritBadges awards'],
  ['scoutsTRV', { isZenithScout: true }, 'ranks palms meritBadges awards'],
  ['sprigTrevana', { currentDen: 'heron' }, 'ranks adventures awards'],
  ['sprigTrevana', { currentDen: 'siskin' }, 'ranks awards'],
  ['sprigTrevana', { currentDen: 'siskin', viewYouthAsLeader: true }, 'ranks adventures awards'],
  ['mosselTrevana', {}, 'ranks electives awards'],
  ['vocataPost', {}, 'careerAchievements vocataAwards service'],
  ['vocataClub', {}, 'careerAchievements vocataRegularAwards'],
  ['vocataLab', {}, ''],
])('%s with %j shows %s', (code, view, kinds) =>
  expect(
    getShownPanels({ program: { code }, isZenithScout: false, currentDen: null, ...view } as AdvancementsView)
      .map(({ kind }) => kind)
      .join(' '),
  ).toBe(kinds),
);

/**
 * One day is 86,400,000 milliseconds, so day(-1) is yesterday and day(1) tomorrow.
 */
const day = (shift: number) => formatDateForAPI(new Date(Date.now() + shift * 86_400_000));

// The flag may be a boolean or a string such as 'True'. An extension that ends today, or has no
// end date, already counts as expired.
test.each([
  ['True', day(0), true],
  [true, null, true],
  [true, day(1), false],
  ['False', day(-1), false],
])('an extension %s until %s has expired: %s', (isZenithExtension, zenithExtExpiryDt, expected) =>
  expect(isExtensionExpired({ isZenithExtension, zenithExtExpiryDt })).toBe(expected),
);

test('only the junior programme needs a den', () => {
  // Program ids appear both as a number and as a string.
  expect(isDenMissing({ program: { id: 1 }, currentDen: null })).toBe(true);
  expect(isDenMissing({ program: { id: '2' }, currentDen: null })).toBe(false);
});
