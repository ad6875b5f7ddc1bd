/*
 * Draws a requirement as a card that opens and closes, with the number in a circle, the status
 * with its date, and a short summary in the header. Large text or a narrow window switches to a
 * stacked layout, in which the status of the closed card moves below the summary. The header
 * pieces are memoized separately and handed to TvAccordion, which shows the body parts in a fixed
 * order.
 */
import { useMemo } from 'react';
import type { ReactNode } from 'react';
import { View, useWindowDimensions } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { useStyleSheet } from '../theme/style-sheets';
import { useTvThemeMode } from '../theme/theme-provider';
import { TvBodyText, TvCaption } from '../typography';
import { statusColors, statusIcon } from '../utils/status-look';
import { readableColor } from '../utils/colors';
import { TvAccordion } from './tv-accordion';
import { TvCircleLabel } from './tv-circle-label';
import { TvIcon } from './tv-icon';
import { createRequirementStyles } from './requirement-styles';

export interface RequirementInfo {
  number?: string | null;
  /** Empty if the status is unknown. The number is then shown without a ring. */
  status: string;
  /**
   * The dates are shown as given. The awarded date comes first, then the completed one, then the
   * earned one.
   */
  dateCompleted?: string | null;
  dateAwarded?: string | null;
  dateEarned?: string | null;
}

interface TvRequirementGroupProps {
  info: RequirementInfo;
  children?: ReactNode;
  statusLabelTransform?: (status: string) => string;
  left?: ReactNode;
  right?: ReactNode;
  /** A short description of the requirement, shown while the card is closed. */
  summary?: string;
  subheader?: ReactNode;
  actionBar?: ReactNode;
  footer?: ReactNode;
  bodyStyle?: StyleProp<ViewStyle>;
}

/** Splits a number such as "3(c)", part c of requirement 3: the 3 is shown in the circle, the c beside it. */
export const splitNumber = (number: string | null | undefined): { label: string; suffix: string } => {
  // Collects runs of digits or letters and keeps the first two: "10b" gives "10" and "b". Without
  // a match the result is null, so the empty array makes both parts empty.
  const [label = '', suffix = ''] = String(number ?? '').match(/\d+|[a-z]+/gi) ?? [];
  return { label, suffix };
};

/** In text of at least this size, or in windows narrower than this, the summary needs the full width. */
const STACKED = { textSize: 18, windowWidth: 600 };

/**
 * Defined once outside the component, so that the default doesn't rebuild the memoized status on
 * each render.
 */
const keepStatus = (status: string) => status;

export const TvRequirementGroup = ({
  info,
  children,
  statusLabelTransform = keepStatus,
  left,
  right,
  summary = '',
  subheader,
  actionBar,
  footer,
  bodyStyle,
}: TvRequirementGroupProps) => {
  const theme = useTvThemeMode();
  const styles = useStyleSheet(theme, createRequirementStyles);
  const { number, status } = info;

  const headerLeft = useMemo(() => {
    const { label, suffix } = splitNumber(number);
    // Rings and icons need less contrast than text.
    const color = readableColor(status ? statusColors(theme, status).color : theme.colors.secondaryText, theme.colors.surface, 3);
    // Derived from the color of the ring, not from the raw status color, and without the lower
    // contrast of 3.
    const textColor = readableColor(color, theme.colors.surface);
    return (
      <View style={styles.cardLeft}>
        <TvCircleLabel label={label} color={textColor} circleColor={status ? color : 'transparent'} />
        {suffix ? (
          <TvBodyText color={textColor} style={styles.suffix}>
            {suffix}
          </TvBodyText>
        ) : null}
        {left}
      </View>
    );
  }, [left, number, status, styles, theme]);

  // A window 599 wide is stacked, and one 600 wide is not, unless the large font size is 18 or
  // more.
  const { width } = useWindowDimensions();
  // When there is no room beside the summary, the status moves below it.
  const isStacked = theme.fontSizes.large >= STACKED.textSize || width < STACKED.windowWidth;

  // Builds the same mark twice, differing only in its outer style. It depends on the whole info
  // object, so a caller that creates a new one on each render also rebuilds the marks.
  const [statusBeside, statusBelow] = useMemo(() => {
    const icon = statusIcon(theme, status);
    // An empty date string must fall through to the next one, which the ?? operator wouldn't do.
    const date = info.dateAwarded || info.dateCompleted || info.dateEarned;
    const mark = (style: ViewStyle) => (
      <View style={style}>
        <View style={styles.statusRow}>
          <TvCaption>{status ? statusLabelTransform(status) : ''}</TvCaption>
          {icon ? (
            <TvIcon
              name={icon}
              size={theme.fontSizes.big}
              color={readableColor(statusColors(theme, status).color, theme.colors.surface, 3)}
            />
          ) : null}
        </View>
        {date ? <TvCaption color={readableColor(theme.colors.secondaryText, theme.colors.surface)}>{date}</TvCaption> : null}
      </View>
    );
    return [mark(styles.status), mark(styles.statusBelow)];
  }, [info, status, statusLabelTransform, styles, theme]);

  // The caller's own content stays in the header in both layouts. Only the status leaves it when
  // stacked.
  const headerRight = useMemo(
    () => (
      <View style={styles.cardRight}>
        {right}
        {isStacked ? null : statusBeside}
      </View>
    ),
    [isStacked, right, statusBeside, styles],
  );

  // In the stacked layout the summary has the full width, may take three lines instead of two, and
  // carries the status below it.
  const shortText = useMemo(
    () => (
      <View style={styles.summary}>
        {summary ? <TvBodyText numberOfLines={isStacked ? 3 : 2}>{summary}</TvBodyText> : null}
        {isStacked ? statusBelow : null}
      </View>
    ),
    [isStacked, statusBelow, styles, summary],
  );

  // When stacked, the open header gets the status through openHeaderRight, because headerRight no
  // longer holds it. Otherwise headerRight already shows it, and a second copy would be a
  // duplicate. The caller's bodyStyle comes last and so overrides the card's own style.
  return (
    <TvAccordion
      headerLeft={headerLeft}
      headerRight={headerRight}
      openHeaderRight={isStacked ? statusBeside : undefined}
      summary={shortText}
      style={styles.card}
      bodyStyle={[styles.cardBody, bodyStyle]}
    >
      {subheader}
      {children}
      {actionBar}
      {footer}
    </TvAccordion>
  );
};
