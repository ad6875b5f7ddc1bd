/*
 * Lists facts about the scout's membership as rows of an icon and a text, some with a link to
 * another screen. AdditionalInfo decides which rows exist and gives Row a route where a link is
 * wanted. Everything arrives as props, so the card reads nothing from the store. The contact row
 * has no condition, so the card is never empty.
 */
import { StyleSheet, View } from 'react-native';
import { TvBodyText, TvCard, TvIcon, TvTouchableText } from 'kit';
import type { Route } from 'app/config/routes';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate } from 'app/services/navigation-ref';

interface RowProps {
  icon: string;
  text: string;
  /**
   * Leaving it out gives a row of plain text without the "view" link.
   */
  route?: Route;
}

/**
 * The links all show the same word, so the accessibility label adds the row's text to tell them
 * apart in a screen reader.
 */
const Row = ({ icon, text, route }: RowProps) => {
  const translate = useTranslate();
  const { navigate } = useNavigate();
  return (
    <View style={styles.row}>
      <TvIcon name={icon} />
      <TvBodyText style={styles.text}>{text}</TvBodyText>
      {route ? (
        <TvTouchableText accessibilityLabel={`${translate('global.view')} ${text}`} onPress={() => navigate(route)}>
          {translate('global.view').toUpperCase()}
        </TvTouchableText>
      ) : null}
    </View>
  );
};

/**
 * A null, undefined or empty name drops its row.
 */
interface AdditionalInfoProps {
  councilName?: string | null;
  unitName?: string | null;
  /** Den, crew or patrol. */
  group: string;
  unitSubscription?: boolean;
  /**
   * Adds the row that links to the unit's leaders.
   */
  isUserParent: boolean;
}

/** The scout's council, unit and group, with links to the unit's people. */
export const AdditionalInfo = ({ councilName, unitName, group, unitSubscription = false, isUserParent }: AdditionalInfoProps) => {
  const translate = useTranslate();
  return (
    <TvCard style={styles.card}>
      {councilName ? <Row icon="location-city" text={councilName} /> : null}
      {unitName ? <Row icon="location-on" route="MyUnit" text={unitName} /> : null}
      {group ? <Row icon="device-hub" text={group} /> : null}
      {unitSubscription ? <Row icon="check-circle" text={translate('profile.subscriptionApproved')} /> : null}
      {isUserParent ? <Row icon="supervisor-account" route="MyLeaders" text={translate('profile.unitLeaders')} /> : null}
      <Row icon="supervisor-account" route="RosterContact" text={translate('profile.rosterContact')} />
    </TvCard>
  );
};

const styles = StyleSheet.create({
  card: { marginHorizontal: 16, paddingVertical: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 48, paddingHorizontal: 16, paddingVertical: 8 },
  text: { flex: 1 },
});
