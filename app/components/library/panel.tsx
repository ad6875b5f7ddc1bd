/*
 * Composes a card from a title row, an error notice and a body. The look comes from the style
 * table, selected by type and theme, and the caller's styles are applied after it. The title row
 * holds the title, the subtitle and either the action button or a spinner. The error notice and
 * the body don't depend on that row, so they also appear in a panel without a title.
 */
import { memo, useMemo } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import type { FlagKeys } from 'app/config/feature-flags';
import { TvAlert, TvBodyText, TvButton, TvCard, TvSubtitle2 } from 'kit';
import { capitalize } from 'kit/utils/text';
import { isNilOrEmpty } from 'kit/utils/records';
import { Flag } from '../flags';
import { panelStyles } from './panel-styles';
import type { PanelType } from './panel-styles';
import { Spinner } from './spinner';
import { useAppTheme } from './use-app-theme';

export interface PanelProps {
  type?: PanelType;
  title?: string;
  /**
   * Has an effect only without a subtitle, as a title above a subtitle is never put in upper case.
   */
  titleUppercase?: boolean;
  titleColon?: boolean;
  titleStyle?: StyleProp<TextStyle>;
  /**
   * A string gets the panel's text style and is capitalized, while any other node is rendered as
   * it is. Both sit in the title row, which needs a title or an action title to exist.
   */
  subtitle?: ReactNode;
  subtitleStyle?: StyleProp<TextStyle>;
  /** The label of the action button. Without a label, there is no button. */
  actionTitle?: string;
  action?: () => void;
  featureFlag?: FlagKeys;
  /**
   * Replaces the button with a spinner in the title row. The body stays in place, so content that
   * is already there remains visible.
   */
  loading?: boolean;
  errorMessage?: string;
  children?: ReactNode;
  childrenStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
}

const PANEL_TITLE_FLAG = ['default', 'panelTitle'] as const;
const noAction = () => undefined;

/** A titled card with an optional action, a loading mark and an error notice. */
export const Panel = memo(function Panel({
  type = 'white',
  title = '',
  titleUppercase = true,
  titleColon = false,
  titleStyle,
  subtitle = '',
  subtitleStyle,
  actionTitle = '',
  action = noAction,
  featureFlag = PANEL_TITLE_FLAG,
  loading = false,
  errorMessage = '',
  children = '',
  childrenStyle,
  style,
}: PanelProps) {
  const theme = useAppTheme();
  // Recomputed only when the type or the theme object changes. Otherwise each render would build a
  // new set of styles.
  const look = useMemo(() => panelStyles[type](theme), [theme, type]);
  const hasSubtitle = !isNilOrEmpty(subtitle);
  // Chooses between two ways to write the title. "next rank" without a subtitle becomes "NEXT
  // RANK", and with `titleColon` it becomes "NEXT RANK:". With a subtitle, or with
  // `titleUppercase` off, it goes through `capitalize`, and the style then turns off any text
  // transform so that the result is shown unchanged.
  const isCapitalized = hasSubtitle || !titleUppercase;
  return (
    <TvCard
      contentStyle={type === 'transparent' ? styles.filling : undefined}
      style={[!theme.isTablet && styles.edgeToEdge, look.card, style]}
    >
      {title || actionTitle ? (
        <View style={look.titleRow}>
          {title || hasSubtitle ? (
            <View style={styles.titles}>
              {title ? (
                <TvSubtitle2
                  style={[styles.title, isCapitalized && styles.asWritten, hasSubtitle ? look.titleWithSubtitle : look.title, titleStyle]}
                >
                  {`${isCapitalized ? capitalize(title) : title.toUpperCase()}${titleColon ? ':' : ''}`}
                </TvSubtitle2>
              ) : null}
              {typeof subtitle === 'string' && hasSubtitle ? (
                <TvBodyText style={[look.subtitle, subtitleStyle]}>{capitalize(subtitle)}</TvBodyText>
              ) : null}
              {typeof subtitle === 'string' ? null : subtitle}
            </View>
          ) : null}
          {actionTitle && !loading ? (
            <Flag name={featureFlag}>
              <TvButton
                capitalize={false}
                label={actionTitle.toUpperCase()}
                mode="outlined"
                onPress={action}
                size="small"
                style={look.action}
              />
            </Flag>
          ) : null}
          {loading ? <Spinner size="small" style={[styles.spinner, { marginRight: theme.PANEL_CHILDREN_PADDING_HORIZONTAL }]} /> : null}
        </View>
      ) : null}
      {errorMessage ? <TvAlert message={errorMessage} timeForAutoDismiss={0} variant="error" /> : null}
      {isNilOrEmpty(children) || children === false ? null : <View style={[look.body, childrenStyle]}>{children}</View>}
    </TvCard>
  );
});

/**
 * `titles` may shrink, so a long title gives way to the button or the spinner beside it. `filling`
 * lets the card's content grow, which the growing body of a transparent panel relies on.
 */
const styles = StyleSheet.create({
  // On phones, panels reach from edge to edge. On tablets, they are cards.
  edgeToEdge: { borderRadius: 0 },
  filling: { flexGrow: 1 },
  titles: { flexShrink: 1 },
  title: { marginBottom: 0 },
  asWritten: { textTransform: 'none' },
  spinner: { flex: 0 },
});
