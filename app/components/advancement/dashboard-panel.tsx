import type { ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View, useWindowDimensions } from 'react-native';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { useTranslate } from 'app/i18n/utils-provider';
import { TvButton, TvCaption, TvDualPanel, TvIcon, TvIconButton, TvText } from 'kit';
import { useTvThemeMode } from 'kit/theme/theme-provider';
import { readableColor } from 'kit/utils/colors';
import { fitText } from 'kit/utils/fit-text';
import { LastRefresh } from '../frame/last-refresh';
import type { LastRefreshProps } from '../frame/last-refresh';
import { useAppTheme } from '../library/use-app-theme';

/** The dashboard styles that every panel uses. */
export interface DashboardPanelStyles {
  panelTitleContainer?: StyleProp<ViewStyle>;
  panelTitle?: StyleProp<TextStyle>;
  panelActionsContainer?: StyleProp<ViewStyle>;
  panelHeadingCard?: StyleProp<ViewStyle>;
  headerCardContent?: StyleProp<ViewStyle>;
  startNowIcon?: StyleProp<ViewStyle>;
}

/** A card at the edge of the panel that opens the filtered list. */
export interface PanelCard {
  caption: string;
  /** Without a count, the card invites the user to start something new. */
  count?: number;
  onPress: () => void;
  testID?: string;
}

interface DashboardPanelProps {
  title: string;
  styles: DashboardPanelStyles;
  loading?: boolean;
  onSeeAll?: () => void;
  seeAllId?: string;
  /** Replaces "See all" if the button opens something else. */
  seeAllLabel?: string;
  /** Only set if the scout has favourites of this kind. */
  onFavorites?: () => void;
  cards?: readonly PanelCard[];
  /** Replaces the cards. */
  header?: ReactNode;
  headerStyle?: StyleProp<ViewStyle>;
  /** Set after a failed read. */
  retry?: LastRefreshProps | false;
  children?: ReactNode;
}

const CAPTION_LINES = 2;
/** The horizontal space around three captions: the margins and padding of the screen, the panel and the cards. */
const AROUND_CAPTIONS = 140;

interface HeaderCardProps {
  card: PanelCard;
  captionSize: number;
  styles: DashboardPanelStyles;
}

const HeaderCard = ({ card, captionSize, styles }: HeaderCardProps) => {
  const { BACKGROUND, BLUE, FONT_SIZE_SCALE, TEXT } = useAppTheme();
  const { caption, count, onPress, testID } = card;
  const isEmpty = count === 0;
  return (
    <TouchableOpacity
      accessibilityLabel={count === undefined ? caption : `${caption}, ${count}`}
      accessibilityRole="button"
      disabled={isEmpty}
      onPress={onPress}
      style={[own.card, { backgroundColor: BACKGROUND }, styles.panelHeadingCard]}
      testID={testID}
    >
      <View style={[own.cardContent, styles.headerCardContent]}>
        {count === undefined ? (
          <TvIcon color={readableColor(BLUE, BACKGROUND)} containerStyle={styles.startNowIcon} name="add-circle-outline" size={28} />
        ) : (
          <TvText style={[own.count, { color: TEXT, fontSize: 22 * FONT_SIZE_SCALE }, isEmpty && own.none]}>{String(count)}</TvText>
        )}
        <TvCaption numberOfLines={CAPTION_LINES} style={[own.caption, { fontSize: captionSize }]}>
          {caption}
        </TvCaption>
      </View>
    </TouchableOpacity>
  );
};

/** The dashboard panel for one kind of advancement: the counts, the entries in progress, and a button for the full list. */
export const DashboardPanel = ({
  title,
  styles,
  loading = false,
  onSeeAll,
  seeAllId,
  seeAllLabel,
  onFavorites,
  cards,
  header,
  headerStyle,
  retry,
  children,
}: DashboardPanelProps) => {
  const translate = useTranslate();
  const { width } = useWindowDimensions();
  const { fontSizes } = useTvThemeMode();
  const captionSizes = cards?.map(({ caption }) => fitText(caption, fontSizes.medium, (width - AROUND_CAPTIONS) / 3, CAPTION_LINES));
  const captionSize = Math.min(fontSizes.medium, ...(captionSizes ?? []));
  const titleColor = StyleSheet.flatten(styles.panelTitle)?.color as string | undefined;
  const actions = (
    <View style={[own.actions, styles.panelActionsContainer]}>
      {onFavorites ? (
        <TvIconButton accessibilityLabel={translate('filters.filter.favorites')} color={titleColor} name="bookmark" onPress={onFavorites} />
      ) : null}
      {onSeeAll ? (
        <TvButton label={seeAllLabel ?? translate('global.seeAll')} mode="outlined" onPress={onSeeAll} size="small" testID={seeAllId} />
      ) : null}
    </View>
  );
  return (
    <TvDualPanel
      actionElements={onSeeAll || onFavorites ? actions : undefined}
      headerElements={
        header ?? cards?.map((card) => <HeaderCard captionSize={captionSize} card={card} key={card.caption} styles={styles} />)
      }
      isLoading={loading}
      styles={{ titleContainer: styles.panelTitleContainer, title: styles.panelTitle, headerContainer: [own.header, headerStyle] }}
      title={title}
    >
      {retry && !loading ? <LastRefresh {...retry} /> : null}
      {children}
    </TvDualPanel>
  );
};

const own = StyleSheet.create({
  actions: { flexDirection: 'row', alignItems: 'center' },
  header: { gap: 8 },
  card: { flex: 1, borderRadius: 12, boxShadow: '0px 1px 4px rgba(0, 0, 0, 0.25)' },
  cardContent: { alignItems: 'center', justifyContent: 'center', minHeight: 72, paddingVertical: 8, paddingHorizontal: 4 },
  count: { fontFamily: 'RobotoSlab-Bold', marginBottom: 2 },
  none: { opacity: 0.6 },
  caption: { textAlign: 'center' },
});
