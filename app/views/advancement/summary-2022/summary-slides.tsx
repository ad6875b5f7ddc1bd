/*
 * Draws the slides for merit badges, adventures, awards and ranks, each with a title, the amount
 * and the pictures. A slide takes its own list out of `advancements` and passes the remaining
 * props on to `Slide`, which adds the heading above the content. The layouts differ, but they all
 * end in `Pictures`, where the `id` of an entry selects its image from the table. Adventures and
 * awards can scroll, while merit badges and ranks have a fixed body.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { ImageStyle } from 'react-native';
import { ImageLoad } from 'app/components/library/image-load';
import { adventureImages } from 'app/components/pictures/adventures';
import { awardImages } from 'app/components/pictures/awards';
import { meritBadgeImages } from 'app/components/pictures/merit-badges';
import type { PictureTable } from 'app/components/pictures/picture-table';
import { rankImages } from 'app/components/pictures/ranks';
import { useTranslate } from 'app/i18n/utils-provider';
import type { HistoryEntry } from 'app/state/advancements/history';
import type { YearAdvancements } from 'app/state/advancements/yearly-summary';
import type { SummaryLook } from './summary-look';
import { SummaryAdvancementsAmount, SummaryTitle } from './summary-parts';

export interface SlideProps {
  advancements: YearAdvancements;
  look: SummaryLook;
  onClose: () => void;
}

/**
 * Used when `advancements` has no list for a kind. The slide then shows the amount 0 and no
 * pictures.
 */
const NONE: HistoryEntry[] = [];

/**
 * Returns the images without a wrapper, so the parent's style decides how they line up. The React
 * key is the entry's `key`; `id` only selects the picture.
 */
const Pictures = ({ entries, pictures, style }: { entries: readonly HistoryEntry[]; pictures: PictureTable; style: ImageStyle }) =>
  entries.map(({ id, key, name }) => (
    <ImageLoad key={key} accessibilityLabel={name} resizeMode="contain" source={pictures[id]} style={style} />
  ));

/**
 * Cuts the list into pieces of `length`, which must be at least 1. Seven entries with a length of
 * 3 give Math.ceil(7 / 3) = 3 rows: entries 0 to 2, 3 to 5, and 6 alone. An empty list gives no
 * rows.
 */
const rowsOf = (entries: readonly HistoryEntry[], length: number): HistoryEntry[][] =>
  Array.from({ length: Math.ceil(entries.length / length) }, (_, row) => entries.slice(row * length, (row + 1) * length));

/** Pictures in rows, which stay aligned if the last row isn't full. */
const Rows = ({
  entries,
  pictures,
  length,
  style,
}: {
  entries: readonly HistoryEntry[];
  pictures: PictureTable;
  /**
   * The number of pictures in a row. Each row takes the key of its first entry, so the entries
   * need distinct keys.
   */
  length: number;
  style: ImageStyle;
}) =>
  rowsOf(entries, length).map((row) => (
    <View key={row[0]?.key} style={styles.row}>
      <Pictures entries={row} pictures={pictures} style={style} />
    </View>
  ));

/**
 * Each cell is a quarter of the width, so the fifth picture starts a new line. The cell centres
 * its picture, which is why `Pictures` is called with one entry at a time.
 */
const Cells = ({ entries, pictures, style }: { entries: readonly HistoryEntry[]; pictures: PictureTable; style: ImageStyle }) => (
  <View style={styles.cells}>
    {entries.map((entry) => (
      <View key={entry.key} style={styles.cell}>
        <Pictures entries={[entry]} pictures={pictures} style={style} />
      </View>
    ))}
  </View>
);

/**
 * `kind` is the plural that the translation keys contain: `ranks` gives `advancements.ranks` as
 * the title and `summary2022.ranksDescription` as the description. A new kind needs both texts.
 */
const Slide = ({ kind, look, onClose, children }: { kind: string; look: SummaryLook; onClose: () => void; children: ReactNode }) => {
  const translate = useTranslate();
  return (
    <>
      <SummaryTitle
        description={translate(`summary2022.${kind}Description`)}
        look={look}
        onClose={onClose}
        text={translate(`advancements.${kind}`)}
      />
      {children}
    </>
  );
};

/** With more badges than this, the amount is shown beside them. */
const FEW_BADGES = 6;

/**
 * Up to six badges stand in rows of three below the amount. With more, the first six form three
 * rows of two beside it and the rest follow in rows of five: 13 badges give 6 beside the amount,
 * then rows of 5 and 2. Both slices are cut at `FEW_BADGES`, so no badge is lost or shown twice.
 */
export const SummaryMeritBadgeds = ({ advancements: { meritBadge = NONE }, ...slide }: SlideProps) => {
  const amount = <SummaryAdvancementsAmount amount={meritBadge.length} look={slide.look} />;
  const isFew = meritBadge.length <= FEW_BADGES;
  return (
    <Slide {...slide} kind="meritBadges">
      <View style={styles.body}>
        {isFew ? (
          <>
            {amount}
            <Rows entries={meritBadge} length={3} pictures={meritBadgeImages} style={styles.badge} />
          </>
        ) : (
          <>
            <View style={styles.beside}>
              <View style={styles.rows}>
                <Rows entries={meritBadge.slice(0, FEW_BADGES)} length={2} pictures={meritBadgeImages} style={styles.badge} />
              </View>
              <View style={styles.amount}>{amount}</View>
            </View>
            <Rows entries={meritBadge.slice(FEW_BADGES)} length={5} pictures={meritBadgeImages} style={styles.badge} />
          </>
        )}
      </View>
    </Slide>
  );
};

export const SummaryAdventures = ({ advancements: { adventure = NONE }, ...slide }: SlideProps) => (
  <Slide {...slide} kind="adventures">
    <ScrollView contentContainerStyle={styles.body}>
      <SummaryAdvancementsAmount amount={adventure.length} look={slide.look} />
      <Cells entries={adventure} pictures={adventureImages} style={styles.adventure} />
    </ScrollView>
  </Slide>
);

export const SummaryAwards = ({ advancements: { award = NONE }, ...slide }: SlideProps) => (
  <Slide {...slide} kind="awards">
    <ScrollView contentContainerStyle={styles.body}>
      <SummaryAdvancementsAmount amount={award.length} look={slide.look} />
      <Cells entries={award} pictures={awardImages} style={styles.award} />
    </ScrollView>
  </Slide>
);

export const SummaryRanks = ({ advancements: { rank = NONE }, ...slide }: SlideProps) => (
  <Slide {...slide} kind="ranks">
    <View style={styles.body}>
      <SummaryAdvancementsAmount amount={rank.length} look={slide.look} />
      <View style={styles.ranks}>
        <Pictures entries={rank} pictures={rankImages} style={styles.rank} />
      </View>
    </View>
  </Slide>
);

/**
 * Each rank covers this much of the one before it. At a width of 105, the next picture starts 60
 * further right, so three ranks take 105 + 60 + 60 = 225. The row's left padding has the same
 * value, because the negative margin also pulls the first picture to the left; change both
 * together through this constant.
 */
const OVERLAP = 45;

const styles = StyleSheet.create({
  body: { paddingHorizontal: 20, paddingVertical: 24, gap: 16 },
  row: { flexDirection: 'row', justifyContent: 'center', gap: 16 },
  rows: { flex: 1, gap: 16 },
  beside: { flexDirection: 'row', alignItems: 'center' },
  amount: { width: 204 },
  badge: { width: 52, height: 52 },
  cells: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 16 },
  cell: { width: '25%', alignItems: 'center' },
  adventure: { width: '100%', maxWidth: 64, height: 64 },
  award: { width: 64, height: 64 },
  ranks: { flexDirection: 'row', justifyContent: 'center', paddingLeft: OVERLAP },
  rank: { width: 105, height: 105, marginLeft: -OVERLAP },
});
