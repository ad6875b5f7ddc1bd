/*
 * Draws one fundraiser as a card that works as a single button. It reads nothing from the store:
 * the data and the press handler come from the list, and a press hands the whole fundraiser back.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { TvCaption, TvCard, TvImage, TvText } from 'kit';
import { useTranslate } from 'app/i18n/utils-provider';
import { DEFAULT_FUNDRAISER_IMAGE } from 'app/config/environments';
import type { Fundraiser } from 'app/state/kiv/types';
import { fonts } from 'kit/theme/fonts';

interface FundraiserCardProps {
  fundraiser: Fundraiser;
  /**
   * Has to keep its identity between renders, or `memo` has no effect and each card renders again
   * with the list.
   */
  goToProducts: (fundraiser: Fundraiser) => void;
}

export const FundraiserCard = memo(function FundraiserCard({ fundraiser, goToProducts }: FundraiserCardProps) {
  const translate = useTranslate();
  // The default for `goal` covers only undefined, so a null would reach the translation.
  const { title, description, campaignName, goal = 0, pictureUrl } = fundraiser;
  return (
    <TvCard accessibilityRole="button" onPress={() => goToProducts(fundraiser)} style={styles.card}>
      <View style={styles.row}>
        <TvImage height="100%" source={{ uri: pictureUrl || DEFAULT_FUNDRAISER_IMAGE }} style={styles.picture} width={104} />
        <View style={styles.texts}>
          <TvText numberOfLines={2} style={styles.title}>
            {title}
          </TvText>
          <TvText numberOfLines={2}>{description}</TvText>
          <TvCaption style={styles.campaign}>{campaignName}</TvCaption>
          <TvCaption style={styles.goal}>{translate('kiv.fundraiserInfo.goal', { goal })}</TvCaption>
        </View>
      </View>
    </TvCard>
  );
});

/**
 * The picture fills the height of the row, which is at least 112 and grows with the texts.
 * `marginTop: 'auto'` pushes the goal to the bottom of its column, so it sits at the lower edge
 * even when the description is short.
 */
const styles = StyleSheet.create({
  card: { marginVertical: 6, overflow: 'hidden' },
  row: { flexDirection: 'row', minHeight: 112 },
  picture: { borderTopLeftRadius: 12, borderBottomLeftRadius: 12 },
  texts: { flex: 1, gap: 2, padding: 12 },
  title: { ...fonts.bold, fontWeight: 'bold' },
  campaign: { fontStyle: 'italic' },
  goal: { textAlign: 'right', marginTop: 'auto' },
});
