/*
 * Draws a centred card with an advancement's picture, category, name and progress on a textured
 * background. The advancement may be incomplete, so missing values get defaults first, and the
 * status then decides whether the bar and its text appear. The caller supplies the buttons as
 * children, and the test ids are built from its prefix.
 */
import type { ReactNode } from 'react';
import { ImageBackground, StyleSheet, View } from 'react-native';
import type { ImageSourcePropType } from 'react-native';
import { TvProgressBar } from 'kit';
import { readableColor } from 'kit/utils/colors';
import { useUtils } from 'app/i18n/utils-provider';
import { NOT_STARTED } from 'app/state/advancements/status';
import type { AdvancementEntry } from 'app/state/advancements/types';
import { AppText } from '../library/app-text';
import { generalImages } from '../library/general-images';
import { ImageLoad } from '../library/image-load';
import { getElementIds } from '../library/test-ids';
import { useAppTheme } from '../library/use-app-theme';

interface AdvancementBannerProps {
  advancement: Partial<AdvancementEntry>;
  /**
   * Wins over the advancement's own image address. With neither, the picture gets no source.
   */
  image?: ImageSourcePropType;
  /** Shown above the name. */
  category?: string;
  /** The colour around the card. */
  tint?: string;
  /** Prefix of the texts' test ids: `<id>Category` and `<id>Name`. */
  id: string;
  /** Buttons at the bottom of the card. */
  children?: ReactNode;
}

/** The top of a detail screen: the advancement's picture, name and progress. */
export const AdvancementBanner = ({ advancement, image, category, tint, id, children }: AdvancementBannerProps) => {
  const { translate, formatDate } = useUtils();
  const { BACKGROUND, BACKGROUND_DARKEN, STATUS_COLORS, TEXT, nightMode } = useAppTheme();
  // A missing status counts as not started, which hides the bar and its text even if there is
  // progress.
  const { name = '', status = NOT_STARTED, leaderApprovedDate, dateCompleted } = advancement;
  // 66.6 becomes 67. The last `|| 0` turns NaN, which `??` lets through, into 0.
  const progress = Math.round(advancement.progress ?? 0) || 0;
  // A status without a colour of its own uses the text colour.
  const color = STATUS_COLORS[status] ?? TEXT;

  // The approval comes first: with both dates the text names the approval, and the percentage
  // shows only when neither is set.
  const describe = (): string => {
    if (leaderApprovedDate) return translate('global.approvedOn', { dateApproved: formatDate(leaderApprovedDate) });
    if (dateCompleted) return translate('global.completedOn', { dateCompleted: formatDate(dateCompleted) });
    return translate('global.completed', { progress: String(progress) });
  };

  // Night mode ignores the tint. By day the progress text's colour goes through `readableColor`
  // with the card's background, while the bar keeps the plain status colour.
  return (
    <ImageBackground
      imageStyle={styles.texture}
      resizeMode="repeat"
      source={generalImages.texture}
      style={[styles.banner, { backgroundColor: nightMode || !tint ? BACKGROUND_DARKEN : tint }]}
    >
      <View style={[styles.card, { backgroundColor: BACKGROUND }]}>
        <ImageLoad
          resizeMode="contain"
          source={image ?? (advancement.image ? { uri: advancement.image } : undefined)}
          style={styles.picture}
        />
        {category ? (
          <AppText style={styles.centred} textTransform="upperCase" {...getElementIds(`${id}Category`)}>
            {category}
          </AppText>
        ) : null}
        <AppText bold size="big" style={styles.centred} {...getElementIds(`${id}Name`)}>
          {name}
        </AppText>
        {status === NOT_STARTED ? null : (
          <>
            <TvProgressBar barHeight={8} progress={progress} progressColor={color} style={styles.progress} />
            <AppText
              bold
              style={[styles.centred, { color: nightMode ? TEXT : readableColor(color, BACKGROUND) }]}
              textTransform="upperCase"
            >
              {describe()}
            </AppText>
          </>
        )}
        {children}
      </View>
    </ImageBackground>
  );
};

/**
 * The card stops growing at 560. Its inner width is then 528, and 70% of that would be about 370,
 * so the bar stops at 320.
 */
const styles = StyleSheet.create({
  banner: { padding: 16 },
  // Without a size, browsers draw the whole picture, far beyond the edge of the screen.
  texture: { width: '100%', height: '100%', opacity: 0.25 },
  card: { borderRadius: 16, padding: 16, alignItems: 'center', alignSelf: 'center', width: '100%', maxWidth: 560, gap: 6 },
  picture: { width: 120, height: 120, borderRadius: 16 },
  centred: { textAlign: 'center' },
  progress: { alignSelf: 'center', width: '70%', maxWidth: 320, marginTop: 6 },
});
