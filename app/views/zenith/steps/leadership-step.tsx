/*
 * Draws the leadership step: a first row with the board of review date, then one row for each
 * position in the history. Both kinds of row use LeaderItem, which switches between an icon and a
 * position picture and between a single date and a from-to pair. The footer leads to the screen
 * where positions are viewed or added. The date texts and the position picture are exported for
 * use outside this step.
 */
import { StyleSheet, View } from 'react-native';
import { TvButton, TvCaption, TvIcon, TvText } from 'kit';
import { useTvThemeMode } from 'kit/theme/theme-provider';
import { capitalizeFirstLetter } from 'kit/utils/text';
import { ImageLoad } from 'app/components/library/image-load';
import { getPositionImage } from 'app/components/position-image';
import { useFormatDate, useTranslate } from 'app/i18n/utils-provider';
import { useNavigate } from 'app/services/navigation-ref';
import { useAppSelector } from 'app/state/hooks';
import { getLeadershipStatus } from 'app/state/path-to-zenith/selectors';
import { getKeystoneScoutDateEarned } from 'app/state/ranks/selectors';
import type { DateArgument } from 'app/utils/dates';

/**
 * Null is allowed besides undefined, and both count as no date.
 */
type DateValue = DateArgument | null;

interface DatesProps {
  startDate?: DateValue;
  endDate?: DateValue;
  placeholder?: string;
}

/** "From: 03/15/2024", "To: current". */
export const useDateTexts = () => {
  const translate = useTranslate();
  const formatDate = useFormatDate();
  // A missing start shows the placeholder, but a missing end means that the position is still
  // held. With neither date the texts read "From: 00/00/0000" and "To: current". The default also
  // applies when a caller passes undefined explicitly, as LeaderItem does for positions in the
  // history.
  return ({ startDate, endDate, placeholder = '00/00/0000' }: DatesProps) => ({
    from: `${capitalizeFirstLetter(translate('global.from'))}: ${startDate ? formatDate(startDate) : placeholder}`,
    to: `${capitalizeFirstLetter(translate('global.to'))}: ${endDate ? formatDate(endDate) : translate('global.current')}`,
  });
};

/**
 * Draws the picture in a round disc that screen readers skip. The disc keeps its size when no
 * picture is found, so the text beside it doesn't move.
 */
export const PositionPicture = ({ positionId, image, size = 24 }: { positionId?: string | number; image?: string; size?: number }) => {
  const { alpha, colors } = useTvThemeMode();
  // A radius of half the size makes the square a circle.
  const box = { width: size, height: size, borderRadius: size / 2 };
  // The id may arrive as a string, so it is converted first. A missing id becomes NaN, which
  // leaves the image URL as the other thing to go by.
  const source = getPositionImage({ positionId: Number(positionId), positionImageUrl200: image });
  return (
    <View
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      style={[styles.disc, box, { backgroundColor: alpha(colors.text, 0.12) }]}
    >
      {source ? <ImageLoad resizeMode="contain" source={source} style={{ width: size, height: size }} /> : null}
    </View>
  );
};

interface LeaderItemProps {
  position?: string;
  positionId?: string | number;
  startDate?: DateValue;
  endDate?: DateValue;
  /**
   * Shows start and end as a labelled pair. Without it the row has a single line with the start
   * date, and endDate isn't shown.
   */
  addFromToLabel?: boolean;
  image?: string;
  /**
   * Takes precedence over the picture, so image and positionId have no effect when it is set.
   */
  iconName?: string;
  startDatePlaceholder?: string;
}

/**
 * Used for the icon disc as well as the position picture, so the texts of all rows begin at the
 * same distance.
 */
const ICON_SIZE = 32;

export const LeaderItem = ({
  position,
  positionId,
  startDate,
  endDate,
  addFromToLabel = false,
  image,
  iconName,
  startDatePlaceholder,
}: LeaderItemProps) => {
  const translate = useTranslate();
  const formatDate = useFormatDate();
  // Computed even when the row shows a single date, because useDateTexts calls hooks and so can't
  // be placed inside the condition below.
  const dates = useDateTexts()({ startDate, endDate, placeholder: startDatePlaceholder });
  const { alpha, colors } = useTvThemeMode();
  // The icon's disc is tinted just while the start date is missing. An empty position name falls
  // back to a text, since || treats an empty string like undefined.
  return (
    <View style={styles.item}>
      {iconName ? (
        <View style={[styles.disc, styles.icon, !startDate && { backgroundColor: alpha(colors.text, 0.12) }]}>
          <TvIcon name={iconName} />
        </View>
      ) : (
        <PositionPicture image={image} positionId={positionId} size={ICON_SIZE} />
      )}
      <View style={styles.texts}>
        <TvText>{position || translate('zenithPath.leadership.emptyPosition')}</TvText>
        {addFromToLabel ? (
          <View style={styles.dates}>
            <TvCaption>{dates.from}</TvCaption>
            <TvCaption>{dates.to}</TvCaption>
          </View>
        ) : (
          <TvCaption>{startDate ? formatDate(startDate) : startDatePlaceholder}</TvCaption>
        )}
      </View>
    </View>
  );
};

/** The positions that count, below the date from which they count. */
export const Leadership = () => {
  const translate = useTranslate();
  // The order of the history is kept as the selector returns it. The key of a row combines id and
  // place, because the same position may occur more than once.
  const { history } = useAppSelector(getLeadershipStatus);
  // May be missing. The first row then shows its own placeholder text in place of a date.
  const keystoneBoardReviewDate = useAppSelector(getKeystoneScoutDateEarned);
  return (
    <View style={styles.list}>
      <LeaderItem
        iconName="event"
        position={translate('zenithPath.leadership.keystoneScoutBoardOfReviewDate')}
        startDate={keystoneBoardReviewDate}
        startDatePlaceholder={translate('zenithPath.leadership.keystoneScoutNoDate')}
      />
      {history.map(({ position, positionId, startDate, endDate, positionImageUrl200 }, place) => (
        <LeaderItem
          addFromToLabel
          endDate={endDate}
          image={positionImageUrl200}
          key={`${positionId}-${place}`}
          position={position}
          positionId={positionId}
          startDate={startDate}
        />
      ))}
    </View>
  );
};

/**
 * A separate component, so that it can be placed apart from the list.
 */
export const LeadershipFooter = () => {
  const translate = useTranslate();
  const { navigate } = useNavigate();
  return (
    <TvButton
      label={translate('zenithPath.leadership.viewOrAddPositions')}
      mode="outlined"
      onPress={() => navigate('ViewLeadership')}
      size="spread"
      style={styles.button}
    />
  );
};

/**
 * The texts take the remaining width beside the picture, and the two dates wrap onto separate
 * lines when they don't fit next to each other.
 */
const styles = StyleSheet.create({
  list: { alignSelf: 'stretch', gap: 16 },
  item: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  disc: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  icon: { width: ICON_SIZE, height: ICON_SIZE, borderRadius: ICON_SIZE / 2 },
  texts: { flex: 1, gap: 2 },
  dates: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 12 },
  button: { marginHorizontal: 0 },
});
