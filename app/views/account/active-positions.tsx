/*
 * Lists the positions an adult holds in a card, each with its organisation, or a short text if
 * there are none.
 */
import { StyleSheet, View } from 'react-native';
import { TvBodyText, TvCaption, TvCard } from 'kit';
import { Spinner } from 'app/components/library/spinner';
import { useTranslate } from 'app/i18n/utils-provider';
import type { ProfilePosition } from 'app/state/profiles/types';
import { fonts } from 'kit/theme/fonts';

/**
 * Both are optional: missing positions are treated as an empty list.
 */
interface ActivePositionsProps {
  positions?: readonly ProfilePosition[];
  loading?: boolean;
}

const NO_POSITIONS: readonly ProfilePosition[] = [];

/**
 * The index is part of each row's key because name and organisation may both be missing or occur
 * twice. Two nameless rows get "--0" and "--1" instead of the same key. Long names are cut to one
 * line, so all rows keep the same height.
 */
export const ActivePositions = ({ positions = NO_POSITIONS, loading = false }: ActivePositionsProps) => {
  const translate = useTranslate();
  return (
    <TvCard style={styles.card}>
      <View style={styles.head}>
        <TvBodyText style={styles.title}>{translate('profile.activePositions')}</TvBodyText>
        {loading ? <Spinner size="small" style={styles.spinner} /> : null}
      </View>
      {positions.map(({ name, organizationName }, index) => (
        <View key={`${name ?? ''}-${organizationName ?? ''}-${index}`} style={styles.position}>
          <TvBodyText numberOfLines={1}>{name}</TvBodyText>
          <TvCaption numberOfLines={1}>{organizationName}</TvCaption>
        </View>
      ))}
      {positions.length === 0 ? <TvBodyText>{translate('profile.noActivePositions')}</TvBodyText> : null}
    </TvCard>
  );
};

const styles = StyleSheet.create({
  card: { marginHorizontal: 16, marginVertical: 8, padding: 16 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 8 },
  title: { ...fonts.bold, fontWeight: 'bold' },
  spinner: { flex: 0 },
  position: { paddingVertical: 6 },
});
