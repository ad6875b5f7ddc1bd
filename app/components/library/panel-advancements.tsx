/*
 * Builds a dashboard card from top to bottom: a title box with buttons, a heading that overlaps
 * it, the content and a note. Each part is left out when its prop is empty. Sizes that must follow
 * the user's text size pass through `scaled`, while the overlap of the heading stays fixed. In
 * each part the caller's style comes last in the list and so wins over the defaults.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import type { FlagKeys } from 'app/config/feature-flags';
import { Flag } from '../flags';
import { AppText } from './app-text';
import { Button } from './button';
import { Spinner } from './spinner';
import { useAppTheme } from './use-app-theme';

export interface PanelAdvancementsProps {
  type?: 'white' | 'gray';
  title?: string;
  actionTitle?: string;
  action?: () => void;
  /**
   * Its button stands beside the main one and is rendered in the same branch, so it also needs an
   * `actionTitle`.
   */
  secondaryAction?: () => void;
  secondaryActionIcon?: string;
  /**
   * Hides the buttons only. The title, heading and content stay visible when the flag is off.
   */
  featureFlag?: FlagKeys;
  /**
   * Shows a spinner in place of the buttons, so the action can't be started again meanwhile. The
   * spinner is part of the title box and needs a title or an action title to appear.
   */
  loading?: boolean;
  /** Overlaps the bottom of the title box. */
  Heading?: ReactNode;
  children?: ReactNode;
  note?: string;
  style?: StyleProp<ViewStyle>;
  titleContStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  actionTitleStyle?: StyleProp<TextStyle>;
  headingStyle?: StyleProp<ViewStyle>;
  childrenStyle?: StyleProp<ViewStyle>;
  noteStyle?: StyleProp<TextStyle>;
}

const DEFAULT_FLAG = ['default', 'panelTitle'] as const;
const noAction = () => undefined;

/** The dashboard card of one kind of advancement. */
export const PanelAdvancements = ({
  type = 'gray',
  title = '',
  actionTitle = '',
  action = noAction,
  secondaryAction,
  secondaryActionIcon = '',
  featureFlag = DEFAULT_FLAG,
  loading = false,
  Heading,
  children = '',
  note = '',
  style,
  titleContStyle,
  titleStyle,
  actionTitleStyle,
  headingStyle,
  childrenStyle,
  noteStyle,
}: PanelAdvancementsProps) => {
  const theme = useAppTheme();
  // Rounds down to whole units: at a scale of 1.2, 28 becomes 33, since 33.6 is cut off.
  const scaled = (size: number) => Math.floor(size * theme.FONT_SIZE_SCALE);
  // The title, the buttons and the content share this inset, so their edges line up.
  const side = theme.ADVANCEMENT_PANEL_CHILDREN_PADDING_HORIZONTAL;
  // The white box has a fixed minimum height, whereas the gray one gets a minimum only with a
  // heading. The extra 30 is the part that the heading covers, and it is added after scaling
  // because the overlap doesn't scale. On a phone at scale 1 that is 114 + 30 = 144, and at 1.2 it
  // is 136 + 30 = 166.
  const titleBox: ViewStyle =
    type === 'white'
      ? { paddingTop: scaled(28), minHeight: scaled(80), paddingBottom: 8 }
      : {
          backgroundColor: theme.PANEL_GRAY_TITLE_BACKGROUND,
          paddingVertical: scaled(28),
          minHeight: Heading ? scaled(theme.isTablet ? 144 : 114) + 30 : undefined,
        };
  // Used by both buttons, so the gap between them is twice the side inset.
  const button = { marginHorizontal: side, marginTop: scaled(16) };

  return (
    <View
      style={[
        styles.card,
        {
          minHeight: scaled(200),
          marginTop: theme.ADVANCEMENT_PANEL_MARGIN_TOP,
          backgroundColor: theme.BACKGROUND,
        },
        style,
      ]}
    >
      {title || actionTitle ? (
        <View style={[styles.titleBox, titleBox, titleContStyle]}>
          {title ? (
            <AppText
              bold
              style={[{ fontSize: theme.FONT_BIG_SIZE, color: theme.TEXT_DARKEN, paddingHorizontal: side }, titleStyle]}
              textTransform="capitalize"
            >
              {title}
            </AppText>
          ) : null}
          {loading ? <Spinner size="small" /> : null}
          {actionTitle && !loading ? (
            <Flag name={featureFlag}>
              <View style={styles.actions}>
                <Button
                  color="advancementPanel"
                  id={[title, actionTitle]}
                  label={actionTitle}
                  labelStyle={actionTitleStyle}
                  onPress={action}
                  size="small"
                  style={button}
                />
                {secondaryAction ? (
                  <Button
                    color="advancementPanelSecondary"
                    icon={secondaryActionIcon}
                    id={[title, 'favorites']}
                    onPress={secondaryAction}
                    size="small"
                    style={button}
                  />
                ) : null}
              </View>
            </Flag>
          ) : null}
        </View>
      ) : null}
      {Heading ? <View style={[styles.heading, headingStyle]}>{Heading}</View> : null}
      {children ? (
        <View
          style={[
            styles.content,
            { paddingHorizontal: side, paddingVertical: theme.ADVANCEMENT_PANEL_CHILDREN_PADDING_VERTICAL },
            childrenStyle,
          ]}
        >
          {children}
        </View>
      ) : null}
      {note ? (
        <AppText style={[styles.note, { fontSize: theme.FONT_SMALL_SIZE }, noteStyle]} textTransform="capitalize">
          {note}
        </AppText>
      ) : null}
    </View>
  );
};

/**
 * The heading is 60 high and moves up by 30, so its upper half lies over the title box. It is
 * rendered after the box and is therefore drawn on top. If either number changes, the 30 in the
 * title box's minimum height has to change with it.
 */
const styles = StyleSheet.create({
  card: { marginHorizontal: 24, borderRadius: 3, boxShadow: '0px 3px 6px rgba(0, 0, 0, 0.16)' },
  titleBox: { flexDirection: 'column', alignItems: 'center' },
  actions: { flexDirection: 'row', justifyContent: 'center' },
  heading: {
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    alignItems: 'center',
    height: 60,
    marginTop: -30,
    backgroundColor: 'transparent',
  },
  content: { flexGrow: 1 },
  note: { paddingHorizontal: 24, paddingBottom: 24 },
});
