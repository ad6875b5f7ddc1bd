/*
 * Draws the status of an event in one of two shapes, with the colours, icon and letter case looked
 * up by participation label. The table holds functions of the theme, which are called at render,
 * so a change of theme reaches the header. An ordinary event gets a badge in the top right corner.
 * An advancement meeting gets a full bar in the den's colour, with a round picture of its first
 * linked advancement if there is one.
 */
import { StyleSheet, View } from 'react-native';
import type { ImageSourcePropType } from 'react-native';
import { TvIcon, TvText } from 'kit';
import { fonts } from 'kit/theme/fonts';
import { useTvThemeMode } from 'kit/theme/theme-provider';
import { readablePair } from 'kit/utils/colors';
import { capitalize } from 'kit/utils/text';
import { ImageLoad } from 'app/components/library/image-load';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { adventureImages } from 'app/components/pictures/adventures';
import { awardImages } from 'app/components/pictures/awards';
import { rankImages } from 'app/components/pictures/ranks';
import { useTranslate } from 'app/i18n/utils-provider';
import type { EventParticipation } from 'app/state/events/constants';
import type { LinkedAdvancement } from 'app/state/events/types';
import type { AppTheme } from 'app/utils/theme/get-app-theme';

/**
 * The colours are functions because the table is built when the module loads, before a theme is
 * known.
 */
interface LabelLook {
  icon?: string;
  isUpperCase?: boolean;
  badge: (theme: AppTheme) => string;
  text: (theme: AppTheme) => string;
}

const onColor = ({ WHITE }: AppTheme) => WHITE;
const asText = ({ TEXT }: AppTheme) => TEXT;

/**
 * The Record type demands an entry for each participation value, so a new value without a look
 * here fails type checking.
 */
const LOOKS: Readonly<Record<EventParticipation, LabelLook>> = {
  upcoming: {
    isUpperCase: true,
    badge: ({ nightMode, BACKGROUND_DARKEST, UPCOMING_GRAY }) => (nightMode ? BACKGROUND_DARKEST : UPCOMING_GRAY),
    text: asText,
  },
  today: { badge: ({ BLUE }) => BLUE, text: onColor },
  now: { isUpperCase: true, badge: ({ BLUE }) => BLUE, text: onColor },
  missedOut: { icon: 'sentiment-dissatisfied', badge: ({ MATRIX_YELLOW }) => MATRIX_YELLOW, text: asText },
  attended: { icon: 'sentiment-satisfied', badge: ({ GREEN }) => GREEN, text: onColor },
  doneAtHome: { icon: 'home', badge: ({ GREEN }) => GREEN, text: onColor },
  past: { icon: 'history', badge: () => '#808080', text: onColor },
};

/**
 * The first key is the advancement type, the second the advancement id as a string.
 */
const PICTURES: Readonly<Record<string, Partial<Record<string, ImageSourcePropType>>>> = {
  Rank: rankImages,
  Award: awardImages,
  Adventure: adventureImages,
};

interface StatusHeaderProps {
  label: EventParticipation;
  isAdvancementMeeting: boolean;
  linkedAdvancements: readonly LinkedAdvancement[];
  /** The colour of the den that meets. */
  denColor?: string;
}

/** The status of the event: a badge in the corner, or a bar across the top for den meetings. */
export const StatusHeader = ({ label, isAdvancementMeeting, linkedAdvancements, denColor }: StatusHeaderProps) => {
  const translate = useTranslate();
  const theme = useAppTheme();
  const { fontSizes } = useTvThemeMode();
  const look = LOOKS[label];
  // Use the two results together, since `readablePair` takes and returns them as a pair. They are
  // renamed because `label` is already the prop. For an advancement meeting the den colour, or the
  // primary colour without one, takes the place of the badge colour, while icon and letter case
  // still follow the status.
  const { background: ground, label: color } = readablePair(
    isAdvancementMeeting
      ? { background: denColor ?? theme.PRIMARY, label: theme.WHITE }
      : { background: look.badge(theme), label: look.text(theme) },
  );
  const name = translate(`events.${label}`);
  const text = look.isUpperCase ? name.toUpperCase() : capitalize(name);
  // Without linked advancements the empty object leaves the id undefined and the type empty.
  // Further entries in the list are not drawn.
  const { advancementId, advancementType = '' } = linkedAdvancements[0] ?? {};
  // A plain lookup would also find inherited members, so a type such as `constructor` would give a
  // function instead of pictures.
  const pictures = Object.hasOwn(PICTURES, advancementType) ? PICTURES[advancementType] : undefined;

  if (!isAdvancementMeeting) {
    return (
      <View style={[styles.badge, { backgroundColor: ground }]}>
        {look.icon ? <TvIcon color={color} name={look.icon} size={16} /> : null}
        <TvText style={[styles.text, { color, fontSize: fontSizes.medium }]}>{text}</TvText>
      </View>
    );
  }
  // The frame starts 12 below the top of the bar and is 72 high, so it ends at 84. With the bar at
  // its minimum height of 48 it hangs 36 over the content below, which is why the bar has a
  // `zIndex`.
  return (
    <View style={[styles.bar, { backgroundColor: ground }]}>
      {look.icon ? <TvIcon color={color} name={look.icon} size={20} /> : null}
      <TvText style={[styles.text, { color, fontSize: fontSizes.big }]}>{text}</TvText>
      {advancementId && pictures ? (
        <View style={[styles.frame, { backgroundColor: theme.BACKGROUND }]}>
          <ImageLoad resizeMode="contain" source={pictures[String(advancementId)]} style={styles.picture} />
        </View>
      ) : null}
    </View>
  );
};

/**
 * Frame and picture sizes belong together: 72 less a padding of 6 on both sides leaves the 60 of
 * the picture, and the radius of 36 makes the frame a circle.
 */
const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 14,
    paddingVertical: 6,
    borderBottomLeftRadius: 12,
  },
  text: { ...fonts.bold, fontWeight: 'bold' },
  bar: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 48, paddingHorizontal: 16, zIndex: 1 },
  frame: { position: 'absolute', right: 16, top: 12, width: 72, height: 72, borderRadius: 36, padding: 6 },
  picture: { width: 60, height: 60 },
});
