import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';
import { useMemo } from 'react';
import { TabNavigator } from 'app/components/frame/tab-navigator';
import type { TabEntry } from 'app/components/frame/tab-navigator';
import { isVocata } from 'app/state/advancements/program-rules';
import { Activities } from '../activities/activities';
import { Advancements } from '../advancement/advancements';
import { PaymentHistory } from '../payments/payment-history';
import { ProfileTab } from './profile-tab';

const Tab = createMaterialTopTabNavigator();

interface ScoutNavigationProps {
  nightMode?: boolean;
  programCode?: string;
}

/** One scout's record in four tabs. Their titles stay English in every language. */
export const ScoutNavigation = ({ nightMode = false, programCode = '' }: ScoutNavigationProps) => {
  const advancements = isVocata(programCode) ? 'Achievements' : 'Advancements';
  const tabScreens = useMemo<TabEntry[]>(
    () => [
      { name: 'Profile', component: ProfileTab },
      { name: 'Advancements', component: Advancements, options: { title: advancements }, scrollable: true },
      { name: 'Activities', component: Activities, scrollable: true },
      // It is one long list, which scrolls by itself.
      { name: 'Payment logs', component: PaymentHistory },
    ],
    [advancements],
  );
  return <TabNavigator nightMode={nightMode} tabScreens={tabScreens} TabsNavigator={Tab} />;
};
