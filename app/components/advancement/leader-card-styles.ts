import { StyleSheet } from 'react-native';

/** Shared by all cards that show a youth's advancements to a leader. */
export const leaderCardStyles = StyleSheet.create({
  card: { padding: 16, marginHorizontal: 12, marginVertical: 8 },
  cardTitle: { textAlign: 'center', marginBottom: 12 },
  cardButton: { alignSelf: 'center', width: 200, marginTop: 16 },
  ranksContainer: { flexDirection: 'row', justifyContent: 'space-between' },
  rankWrapper: { flex: 1, alignItems: 'center' },
  sideRankImg: { width: 60, height: 60, alignSelf: 'center' },
  rankName: { textAlign: 'center', fontFamily: 'Roboto-Bold', fontWeight: 'bold' },
  rankLabel: { textAlign: 'center' },
});
