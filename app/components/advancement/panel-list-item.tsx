/*
 * Draws a list row with a title, an optional description and a chevron, separated by a thin line
 * from the row below.
 */
import { StyleSheet } from 'react-native';
import { TvIcon, TvList, TvSubtitle2 } from 'kit';
import { useAppTheme } from '../library/use-app-theme';

export interface PanelListItemProps {
  title: string;
  /**
   * Also read aloud after the title: "Ranks" with "3" gives "Ranks, 3". An empty description is
   * left out, together with its comma.
   */
  description?: string;
  /**
   * Without a handler, the row isn't announced as a button.
   */
  onPress?: () => void;
  isLast?: boolean;
}

/**
 * Defined outside the row, so `right` gets the same function in each render.
 */
const Chevron = () => <TvIcon name="chevron-right" />;

/** A row of a `LeaderCard`. */
export const PanelListItem = ({ title, description = '', onPress, isLast = false }: PanelListItemProps) => {
  const { COMPONENT_SEPARATOR } = useAppTheme();
  return (
    <TvList.Item
      accessibilityLabel={[title, description].filter(Boolean).join(', ')}
      accessibilityRole={onPress ? 'button' : undefined}
      description={description ? () => <TvSubtitle2>{description}</TvSubtitle2> : undefined}
      onPress={onPress}
      right={Chevron}
      style={isLast ? undefined : { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: COMPONENT_SEPARATOR }}
      title={title}
      titleStyle={styles.title}
    />
  );
};

const styles = StyleSheet.create({ title: { fontFamily: 'RobotoSlab-Bold' } });
