/*
 * Draws the selected rank as a card on a textured banner, with an arrow on either side. It keeps
 * no selection of its own: pressing an arrow calls onPrevious or onNext, and the parent answers by
 * passing another rank. The program, and for one program also the rank's name, decides the shape
 * behind the picture. The store adds one fact, whether the rank record is still unread, and that
 * hides everything which depends on the scout's progress.
 */
import { ImageBackground, StyleSheet, View } from 'react-native';
import type { ImageSourcePropType } from 'react-native';
import { AppText } from 'app/components/library/app-text';
import { CircleImage } from 'app/components/library/circle-image';
import { generalImages } from 'app/components/library/general-images';
import { ImageLoad } from 'app/components/library/image-load';
import { getElementIds, getTestId } from 'app/components/library/test-ids';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { getRankImage } from 'app/components/rank-image';
import { PROGRAM_CODES } from 'app/config/programs';
import { useTranslate } from 'app/i18n/utils-provider';
import { useAppSelector } from 'app/state/hooks';
import type { UserRank } from 'app/state/ranks/types';
import type { UserProgram } from 'app/state/user/types';
import { TvIconButton, TvProgressBar } from 'kit';
import { readableColor } from 'kit/utils/colors';
import { camelCase } from 'kit/utils/text';
import { useRankStatusText } from './rank-status-text';
import { isRankRecordUnread } from './ranks-status';

interface RankCarouselProps {
  rank: Partial<UserRank>;
  program: UserProgram;
  /** Why the rank can't be started yet. */
  rankNote?: string;
  /**
   * Besides choosing the picture, night mode overrides the tint and gives the percentage text the
   * theme's plain text colour.
   */
  nightMode?: boolean;
  /** The colour of the rank's den. */
  tint?: string;
  hidePrevBtn?: boolean;
  hideNextBtn?: boolean;
  /**
   * Called without arguments: the parent knows which rank is shown and finds the neighbour itself.
   */
  onPrevious: () => void;
  onNext: () => void;
}

interface ArrowProps {
  direction: 'previous' | 'next';
  isHidden: boolean;
  onPress: () => void;
}

/**
 * A hidden arrow still renders its 56 wide container. The row spreads its children with
 * space-between, so without the empty slot the picture would move sideways at the first and last
 * rank.
 */
const Arrow = ({ direction, isHidden, onPress }: ArrowProps) => {
  const translate = useTranslate();
  const { TEXT } = useAppTheme();
  return (
    <View style={styles.arrow}>
      {isHidden ? null : (
        <TvIconButton
          accessibilityLabel={translate(`global.${direction}`)}
          color={TEXT}
          name={direction === 'next' ? 'chevron-right' : 'chevron-left'}
          onPress={onPress}
          size={40}
          testID={getTestId('rank', direction, 'link').testID}
        />
      )}
    </View>
  );
};

const RankPicture = ({ rank, program, image }: { rank: Partial<UserRank>; program: UserProgram; image?: ImageSourcePropType }) => {
  const { BACKGROUND } = useAppTheme();
  const backing = { backgroundColor: BACKGROUND };
  // This program gets a round backing. The radius of 58 is half of 116, which makes a full circle,
  // and a picture 90 high leaves 13 above and below it.
  if (program.code === PROGRAM_CODES.SCOUTS_TRV) {
    return (
      <View style={[styles.backing, styles.oval, backing]}>
        <CircleImage backgroundColor="transparent" borderColor="transparent" borderWidth={0} height={90} source={image} />
      </View>
    );
  }
  // Compared by name instead of id, so spacing and capitals don't matter: "Lantern Crest" becomes
  // lanternCrest. A rank with another name, or with none, is not wide.
  const isWide = camelCase(rank.name) === 'lanternCrest';
  // The name only counts within SPRIG_TREVANA. A rank with the same name in another program still
  // gets the raised shape.
  const shape = program.code === PROGRAM_CODES.SPRIG_TREVANA ? (isWide ? styles.wide : styles.square) : styles.raised;
  return (
    <View style={[styles.backing, shape, backing]}>
      <ImageLoad resizeMode="contain" source={image} style={styles.picture} />
    </View>
  );
};

/** The selected rank with its picture and progress, between arrows to the previous and next rank. */
export const RankCarousel = ({
  rank,
  program,
  rankNote = '',
  nightMode = false,
  tint,
  hidePrevBtn = false,
  hideNextBtn = false,
  onPrevious,
  onNext,
}: RankCarouselProps) => {
  const translate = useTranslate();
  // Receives the finished "completed" text as its second argument and decides from the rank what
  // to show, so the line under the bar need not be a percentage.
  const describe = useRankStatusText();
  // While this is true, the bar, the status line and the note are all left out. Otherwise a rank
  // whose progress isn't known yet would appear as 0%.
  const isUnread = useAppSelector(isRankRecordUnread);
  const { BACKGROUND, BACKGROUND_DARKEN, STATUS_COLORS, TEXT } = useAppTheme();
  // Missing progress counts as 0, and the last fallback also turns NaN into 0. For example, 66.6
  // becomes 67, and the bar and the text share that number.
  const progress = Math.round(rank.progress ?? 0) || 0;
  // A rank without a status, or with one that has no colour of its own, uses the text colour, so
  // the bar always has a colour.
  const statusColor = STATUS_COLORS[rank.status ?? ''] ?? TEXT;
  // The darkened background replaces the tint at night and wherever the parent passes no den
  // colour.
  return (
    <ImageBackground
      imageStyle={styles.texture}
      resizeMode="repeat"
      source={generalImages.texture}
      style={[styles.banner, { backgroundColor: nightMode || !tint ? BACKGROUND_DARKEN : tint }]}
    >
      <View style={[styles.card, { backgroundColor: BACKGROUND }]}>
        <View style={styles.row}>
          <Arrow direction="previous" isHidden={hidePrevBtn} onPress={onPrevious} />
          <RankPicture image={getRankImage(rank.id, nightMode)} program={program} rank={rank} />
          <Arrow direction="next" isHidden={hideNextBtn} onPress={onNext} />
        </View>
        <AppText bold size="big" style={styles.centred} textTransform="upperCase" {...getElementIds('scoutRankName')}>
          {rank.name ?? ''}
        </AppText>
        {isUnread ? null : (
          <>
            <TvProgressBar barHeight={8} progress={progress} progressColor={statusColor} style={styles.progress} />
            <AppText
              bold
              style={[styles.centred, { color: nightMode ? TEXT : readableColor(statusColor, BACKGROUND) }]}
              {...getElementIds('scoutRankPercentCompleated')}
            >
              {describe(rank, translate('global.completed', { progress: String(progress) }))}
            </AppText>
          </>
        )}
        {rankNote && !isUnread ? (
          <AppText style={[styles.centred, styles.note]} {...getElementIds('scoutRankNote')}>
            {rankNote}
          </AppText>
        ) : null}
      </View>
    </ImageBackground>
  );
};

/**
 * The picture measures 120 by 80, so it fits inside each of the three rectangular backings: 128 by
 * 96, 148 by 80 and 120 by 100. Enlarging it means checking all of them.
 */
const styles = StyleSheet.create({
  banner: { padding: 16 },
  // Without this size, browsers draw the whole picture, far beyond the edge of the screen.
  texture: { width: '100%', height: '100%', opacity: 0.25 },
  card: {
    borderRadius: 16,
    paddingVertical: 16,
    paddingHorizontal: 12,
    alignItems: 'center',
    alignSelf: 'center',
    width: '100%',
    maxWidth: 560,
  },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', alignSelf: 'stretch' },
  arrow: { width: 56, alignItems: 'center' },
  backing: { alignItems: 'center', justifyContent: 'center' },
  oval: { width: 116, height: 116, borderRadius: 58 },
  square: { width: 128, height: 96 },
  wide: { width: 148, height: 80 },
  raised: { width: 120, height: 100, borderRadius: 8, boxShadow: '0px 1px 4px rgba(0, 0, 0, 0.2)' },
  picture: { width: 120, height: 80 },
  centred: { textAlign: 'center', marginTop: 8 },
  progress: { alignSelf: 'center', width: '70%', maxWidth: 320, marginTop: 10 },
  note: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: '#969897', paddingTop: 8, alignSelf: 'stretch' },
});
