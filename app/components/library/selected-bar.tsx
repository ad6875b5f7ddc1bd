import { View } from 'react-native';
import { useAppTheme } from './use-app-theme';

export interface SelectedBarProps {
  tabNames?: string[];
  tabIndex?: number;
}

const NO_TABS: string[] = [];

/** The underline of the selected tab, at the bottom edge of its parent. */
export const SelectedBar = ({ tabNames = NO_TABS, tabIndex = 0 }: SelectedBarProps) => {
  const { TAB_BORDER_COLOR } = useAppTheme(true);
  const width = 100 / Math.max(1, tabNames.length);
  return (
    <View
      style={{
        position: 'absolute',
        bottom: 0,
        left: `${width * tabIndex}%`,
        width: `${width}%`,
        height: 2,
        backgroundColor: TAB_BORDER_COLOR,
      }}
    />
  );
};
