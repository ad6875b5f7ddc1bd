/*
 * Lays out merit badges in a grid and lets the scout open one, directly or through a dialog. Each
 * slot is drawn as one of four kinds of cell: the place for a new badge, a choice of several
 * badges, an empty place, or a badge. The first two open the same dialog by putting a title and
 * options into the `choice` state, and the dialog is visible exactly while that state is set.
 * Picking an option clears the state and navigates either to the details of a badge or to a
 * filtered list. A feature flag decides whether badges and options react to presses.
 */
import { useCallback, useMemo, useState } from 'react';
import { ScrollView, View } from 'react-native';
import type { StyleProp, TextStyle } from 'react-native';
import { useTranslate } from 'app/i18n/utils-provider';
import type { Navigate } from 'app/services/navigation-ref';
import { APPROVED, isAtLeastStatus } from 'app/state/advancements/status';
import type { MeritBadgeEntry } from 'app/state/merit-badges/types';
import { isBadge, isChoice } from 'app/state/merit-badges/zenith-record';
import type { BadgeChoice, RecordSlot } from 'app/state/merit-badges/zenith-record';
import { capitalizeFirstLetter } from 'kit/utils/text';
import { useFlag } from '../flags';
import { Modal } from '../dialogs/modal';
import { meritBadgeImages } from '../pictures/merit-badges';
import { emptyMeritBadgeImages } from '../pictures/merit-badges-empty';
import { Badge } from './badge';
import { BadgeRow } from './badge-row';
import { BadgeShine, glow } from './badge-shine';
import { EmptyBadge } from './empty-badge';
import { Grid, useColumns } from './grid';
import type { GridProps } from './grid';
import { onGround } from './on-ground';
import { useAppTheme } from './use-app-theme';

/** The fields of a badge that the grid shows. The application for the top rank contains only these. */
type GridBadge = Pick<MeritBadgeEntry, 'id' | 'name' | 'status' | 'progress'> &
  Partial<Pick<MeritBadgeEntry, 'dateAwarded' | 'dateCompleted' | 'imageUrl200'>>;
type Slot = RecordSlot<GridBadge>;

/**
 * Marks the extra cell that the grid appends itself. It is kept apart from `Slot`, so callers
 * can't pass it among their badges.
 */
interface StartNew {
  startNew: true;
}

export interface MeritBadgesGridProps extends Omit<GridProps<Slot>, 'data' | 'renderCell' | 'columns'> {
  navigation: { navigate: Navigate };
  /** Badges, empty places, and places where the scout chooses one of several badges. */
  meritBadges: readonly Slot[];
  isTablet: boolean;
  /** Used to count how many badges of each kind are ready to start. */
  notStartedMeritBadges?: readonly Partial<MeritBadgeEntry>[];
  includeAddStartNew?: boolean;
  badgeSize?: number;
  nameStyle?: StyleProp<TextStyle>;
}

/** A row of the dialog: a badge, or a kind of badge to open the list for. */
interface Option {
  id: string | number;
  name: string;
  badge?: GridBadge;
  filters?: readonly string[];
  ready?: number;
}

/**
 * A constant, so the appended slot is the same object whenever the list of slots is rebuilt.
 */
const START_NEW: StartNew = { startNew: true };
/**
 * The default must be one shared array. A new empty array on each render would change `startNew`,
 * and through it `renderCell`, every time.
 */
const NO_BADGES: readonly MeritBadgeEntry[] = [];
const DETAILS_FLAG = ['advancements', 'meritBadges', 'details'] as const;
const ROW_HEIGHT = 90;
/** Three fit side by side on a phone 320 wide. */
const CELL_WIDTH = 85;
/** The total space that the card and the screen need on both sides of the grid. */
const AROUND = 64;

/**
 * The cast allows reading a field that ordinary slots don't declare. On those it is undefined,
 * which is not `true`, so they fall through to the other kinds.
 */
const isStartNew = (slot: Slot | StartNew): slot is StartNew => (slot as Partial<StartNew>).startNew === true;
const pictureAddress = (badge: GridBadge) => badge.imageUrl200;

/**
 * A choice can hold slots that are not badges. These are dropped, because an option needs the id
 * and name of a real badge.
 */
const toOptions = ({ meritBadges }: BadgeChoice<GridBadge>): Option[] =>
  meritBadges.filter(isBadge).map((badge) => ({ id: badge.id, name: badge.name, badge }));

/** Shows off a scout's merit badges. Earned badges shine, and the open places invite the scout to start another one. */
export const MeritBadgesGrid = ({
  navigation,
  meritBadges,
  isTablet,
  notStartedMeritBadges = NO_BADGES,
  includeAddStartNew = false,
  badgeSize = 70,
  nameStyle,
  ...gridProps
}: MeritBadgesGridProps) => {
  const translate = useTranslate();
  const theme = useAppTheme();
  // On a screen 320 wide, 320 - 64 = 256 remains for the grid, just enough for three cells of 85,
  // which take 255. Raising either constant would break that fit.
  const columns = useColumns(isTablet ? 6 : 3, CELL_WIDTH, AROUND);
  const hasDetails = Boolean(useFlag(DETAILS_FLAG));
  const [choice, setChoice] = useState<{ title: string; options: Option[] }>();
  // The place for a new badge comes last, after the scout's own slots. The caller's array is
  // copied and not changed, and without the extra place it is passed on as it is.
  const slots = useMemo(() => (includeAddStartNew ? [...meritBadges, START_NEW] : meritBadges), [includeAddStartNew, meritBadges]);

  const close = () => setChoice(undefined);
  const openBadge = useCallback(
    (badge: GridBadge) => {
      // The dialog has to close first, because `choice` would otherwise stay set for as long as
      // the grid is mounted. For a press on a badge in the grid itself, the state is already
      // undefined and this changes nothing.
      setChoice(undefined);
      navigation.navigate('MeritBadgeDetails', badge);
    },
    [navigation],
  );
  // Joins the translated verb and the noun before it capitalizes, so only the start of the whole
  // title is affected: "select" and "merit badge" become "Select merit badge".
  const select = useCallback(
    (what: string, options: Option[]) => setChoice({ title: capitalizeFirstLetter(`${translate('global.select')} ${what}`), options }),
    [translate],
  );
  const startNew = useCallback(() => {
    // The comparison is strict, so a badge whose `zenithRequired` is undefined counts for neither
    // kind. Two required badges give 2 for the first row and 0 for the second.
    const countReady = (isRequired: boolean) => notStartedMeritBadges.filter(({ zenithRequired }) => zenithRequired === isRequired).length;
    select(translate('global.list'), [
      { id: 'emptyZenithBadge', name: 'Zenith Required Merit Badges', filters: ['notStarted', 'zenithRequired'], ready: countReady(true) },
      { id: 'emptyElectiveBadge', name: 'Elective Merit Badges', filters: ['notStarted', 'elective'], ready: countReady(false) },
    ]);
  }, [notStartedMeritBadges, select, translate]);

  // The order of the checks matters: the special slots return early, so the code at the end can
  // rely on having a real badge with an id, a name and a status. A new kind of slot needs its own
  // check before the one for empty places, or it would be drawn as empty.
  const renderCell = useCallback(
    (slot: Slot | StartNew, place: number) => {
      if (isStartNew(slot)) {
        const color = onGround(theme.BLUE, theme);
        return (
          <View style={styles.cell}>
            <EmptyBadge
              icon="add"
              name={capitalizeFirstLetter(translate('global.startNew'))}
              onPress={startNew}
              size={badgeSize}
              styles={{ name: { color, ...styles.name }, icon: styles.addIcon }}
            />
          </View>
        );
      }
      if (isChoice(slot)) {
        // The amount is printed and also passed to the translation, so that the word can agree
        // with the number, as in "2 options".
        const amount = slot.meritBadges.length;
        return (
          <View style={styles.cell}>
            <EmptyBadge
              label={slot.label}
              name={`${amount} ${translate('global.options', { amount })}`}
              onPress={() => select(translate('meritBadges.meritBadges', { amount: 1 }), toOptions(slot))}
              size={badgeSize}
              styles={{ name: styles.name }}
            />
          </View>
        );
      }
      if (!isBadge(slot)) {
        return (
          <View style={styles.cell}>
            <EmptyBadge size={badgeSize} />
          </View>
        );
      }
      // The shine and the glow go together and start at the approved status. `place` is handed to
      // the shine along with the size, while badges below that status get neither decoration.
      const isEarned = isAtLeastStatus(slot.status, APPROVED);
      return (
        <Badge
          dateAwarded={slot.dateAwarded}
          dateCompleted={slot.dateCompleted}
          decoration={isEarned ? <BadgeShine place={place} size={badgeSize} /> : undefined}
          id={slot.name}
          image={meritBadgeImages[slot.id]}
          imageContainerStyle={isEarned ? glow(badgeSize) : undefined}
          imageStyle={{ width: badgeSize, height: badgeSize }}
          imageUrl={pictureAddress(slot)}
          labelSize="medium"
          name={slot.name}
          nameStyle={nameStyle}
          onPress={hasDetails ? () => openBadge(slot) : undefined}
          progress={slot.progress}
          progressColor={theme.STATUS_COLORS[slot.status]}
          status={slot.status}
          style={styles.cell}
        />
      );
    },
    [badgeSize, hasDetails, nameStyle, openBadge, select, startNew, theme, translate],
  );

  // Draws both kinds of option. With a `badge`, the id selects its picture and the row shows its
  // progress. Without one, the id is a key into the pictures of empty badges, so the ids set in
  // `startNew` must match the keys there. The count of ready badges appears only when it is above
  // 0 and the row can be pressed.
  const renderOption = ({ id, name, badge, filters, ready = 0 }: Option) => {
    const open = () => {
      // Needed for the branch that opens the list, as only `openBadge` clears the choice by
      // itself.
      close();
      if (badge) openBadge(badge);
      else navigation.navigate('MeritBadgesList', { filters });
    };
    return (
      <View key={id} style={styles.option}>
        <BadgeRow
          image={badge ? meritBadgeImages[id] : emptyMeritBadgeImages[id]}
          imageSize={48}
          imageUrl={badge && pictureAddress(badge)}
          name={name}
          onPress={hasDetails ? open : undefined}
          progress={badge ? badge.progress : null}
          showLinkArrowIcon={false}
          subLabel={hasDetails && ready > 0 ? `${ready} ${translate('global.readyToStart')}` : ''}
        />
      </View>
    );
  };

  return (
    <>
      <Modal onClose={close} shouldShowCloseButton title={choice?.title} type="custom" visible={choice !== undefined}>
        <ScrollView>{choice?.options.map(renderOption)}</ScrollView>
      </Modal>
      <Grid
        columnStyle={styles.row}
        itemStyle={styles.cell}
        scrollEnabled={false}
        {...(gridProps as Omit<GridProps<Slot | StartNew>, 'data' | 'renderCell'>)}
        columns={columns}
        data={slots}
        renderCell={renderCell}
      />
    </>
  );
};

/**
 * The same cell style serves the grid's items and the content of each cell, so all four kinds of
 * slot line up. Callers can replace the row and item styles through the grid props, which are
 * spread after them, but not the columns, data or cell renderer, which come last.
 */
const styles = {
  row: { paddingHorizontal: 0 },
  cell: { flex: 1, paddingVertical: 12, paddingHorizontal: 4, alignItems: 'center' },
  name: { fontSize: 12 },
  addIcon: { fontSize: 24, fontWeight: 'bold' },
  option: { height: ROW_HEIGHT, justifyContent: 'center' },
} as const;
