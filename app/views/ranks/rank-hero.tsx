/*
 * Shows one rank as a wide row of picture, status, name and, for a rank in progress, a bar with
 * its percentage. Whether the rank is the next one or already held is the caller's decision,
 * passed as isNext. The row opens the rank's details only if a feature flag allows it. Name and
 * status take their font sizes from a measurement of the column that holds them, so they settle
 * after the first layout.
 */
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import type { ImageStyle, StyleProp } from 'react-native';
import { useFlag } from 'app/components/flags';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { getRankImage } from 'app/components/rank-image';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate } from 'app/services/navigation-ref';
import type { UserRank } from 'app/state/ranks/types';
import { TvCaption, TvH3, TvIcon, TvProgressBar, TvText } from 'kit';
import { useTvThemeMode } from 'kit/theme/theme-provider';
import { readableColor } from 'kit/utils/colors';
import { capitalizeFirstLetter } from 'kit/utils/text';
import { useWholeWords } from 'kit/utils/use-whole-words';
import { useRankStatusText } from './rank-status-text';

interface RankHeroProps {
  rank: UserRank;
  /** True if the scout works on this rank, and false if they already hold it. */
  isNext: boolean;
  nightMode?: boolean;
  /**
   * The only style that the picture gets, so its size is up to the caller.
   */
  imageStyle?: StyleProp<ImageStyle>;
}

/**
 * Decides both whether the row can be pressed and whether it shows an arrow. It is exported so
 * that other code can ask for the same flag.
 */
export const DETAILS_FLAG = ['advancements', 'ranks', 'details'] as const;

/** The scout's main rank, shown large with its picture and progress. */
export const RankHero = ({ rank, isNext, nightMode, imageStyle }: RankHeroProps) => {
  const translate = useTranslate();
  const { navigate } = useNavigate();
  const describe = useRankStatusText();
  const { BACKGROUND, FONT_SIZE_SCALE, STATUS_COLORS, TEXT } = useAppTheme();
  const hasDetails = Boolean(useFlag(DETAILS_FLAG));
  // Rounded once for the bar, the text and the spoken label, so that they agree: 45.5 gives 46 in
  // all three. NaN becomes 0.
  const progress = Math.round(rank.progress) || 0;
  const color = STATUS_COLORS[rank.status] ?? TEXT;
  // A held rank shows no percentage, so the text for it is left blank here.
  const status = isNext ? capitalizeFirstLetter(translate('global.next')) : describe(rank, '');
  const { fontSizes } = useTvThemeMode();
  // Starts from the largest size wanted and returns the size to use, with a function that must
  // receive the layout event of the surrounding column.
  const [nameSize, measureName] = useWholeWords(rank.name, fontSizes.xLarge);
  const [statusSize, measureStatus] = useWholeWords(status, fontSizes.medium);
  // The label joins only the parts that have text: a next rank is read as name, status and "46%",
  // a held one without a percentage and without a trailing comma.
  return (
    <TouchableOpacity
      accessibilityLabel={[rank.name, status, isNext ? `${progress}%` : ''].filter(Boolean).join(', ')}
      accessibilityRole="button"
      disabled={!hasDetails}
      onPress={() => navigate('RankDetails', { id: rank.id })}
      style={styles.row}
    >
      <Image resizeMode="contain" source={getRankImage(rank.id, nightMode)} style={imageStyle} />
      <View
        onLayout={(event) => {
          // Both texts fill the same column, so one layout event serves both measurements.
          measureName(event);
          measureStatus(event);
        }}
        style={styles.texts}
      >
        <TvCaption style={{ fontSize: statusSize }}>{status}</TvCaption>
        <TvH3 style={[styles.name, { fontSize: nameSize }]}>{rank.name}</TvH3>
        {isNext ? (
          <View style={styles.progress}>
            <TvProgressBar barHeight={12} progress={progress} progressColor={color} style={styles.bar} />
            <TvText
              style={[styles.percent, { color: readableColor(color, BACKGROUND), fontSize: 16 * FONT_SIZE_SCALE }]}
            >{`${progress}%`}</TvText>
          </View>
        ) : null}
      </View>
      {hasDetails ? <TvIcon name="keyboard-arrow-right" size={28} /> : null}
    </TouchableOpacity>
  );
};

/**
 * The flex of texts gives the column the width left over by the picture and the arrow. The
 * measurement relies on this, since the width must not depend on the text itself.
 */
const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1 },
  name: { marginBottom: 4 },
  progress: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  bar: { flex: 1, alignSelf: 'center' },
  percent: { fontFamily: 'Roboto-Bold', fontWeight: 'bold' },
});
