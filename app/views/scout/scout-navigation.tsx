/*
 * Builds the tab bar of the scout screen from a list of entries, each pairing a route name with a
 * screen and a translated title. The programme code affects only the title of the second tab, and
 * the night mode is passed on to TabNavigator untouched.
 */
import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';
import { useMemo } from 'react';
import { TabNavigator } from 'app/components/frame/tab-navigator';
import type { TabEntry } from 'app/components/frame/tab-navigator';
import { useTranslate } from 'app/i18n/utils-provider';
import { isVocata } from 'app/state/advancements/program-rules';
import { Activities } from '../activities/activities';
import { Advancements } from '../advancement/advancements';
import { PaymentHistory } from '../payments/payment-history';
import { ProfileTab } from './profile-tab';

/**
 * Created once for the module. A navigator made during rendering would be a new component type
 * each time, so React would remount the tabs and lose their state.
 */
const Tab = createMaterialTopTabNavigator();

interface ScoutNavigationProps {
  nightMode?: boolean;
  programCode?: string;
}

/** One scout's record in four tabs. */
export const ScoutNavigation = ({ nightMode = false, programCode = '' }: ScoutNavigationProps) => {
  const translate = useTranslate();
  // Only the title key varies. The route name stays 'Advancements' for both.
  const advancements = isVocata(programCode) ? 'tabs.achievements' : 'tabs.advancements';
  const tabScreens = useMemo<TabEntry[]>(
    () => [
      { name: 'Profile', component: ProfileTab, options: { title: translate('tabs.profile') } },
      { name: 'Advancements', component: Advancements, options: { title: translate(advancements) }, scrollable: true },
      { name: 'Activities', component: Activities, options: { title: translate('tabs.activities') }, scrollable: true },
      // Not `scrollable`, because this screen is a long list that scrolls itself.
      { name: 'Payment logs', component: PaymentHistory, options: { title: translate('tabs.paymentLogs') } },
    ],
    [advancements, translate],
  );
  return <TabNavigator nightMode={nightMode} tabScreens={tabScreens} TabsNavigator={Tab} />;
};
