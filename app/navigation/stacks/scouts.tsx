/*
 * Builds the stack of the adult's Scouts tab, which nests the entire scout stack as one route.
 */
import { featureStack } from '../feature-stack';
import { screens } from '../screens';
import { TvAppScout } from './scout';

export const TvAppScouts = featureStack('TvAppScouts', 'ScoutsMain', {
  ScoutsMain: screens.ScoutsMain,
  Scout: TvAppScout,
  SearchScout: screens.SearchScout,
  ConnectScout: screens.ConnectScout,
  Unit: screens.Unit,
});
