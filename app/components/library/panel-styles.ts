/*
 * Maps each type of panel to a function that derives its styles from the theme. The functions keep
 * no state and return a new object on each call, so a caller that wants stable styles has to
 * memoize the result. Apart from the body, every part is optional, and a type sets just those in
 * which it differs from the plain card.
 */
import type { TextStyle, ViewStyle } from 'react-native';
import type { AppTheme } from 'app/utils/theme/get-app-theme';

export type PanelType = 'white' | 'gray' | 'transparent';

interface PanelStyles {
  card?: ViewStyle;
  titleRow?: ViewStyle;
  title?: TextStyle;
  /**
   * Takes the place of `title` when there is a subtitle and is not merged with it, so it has to
   * repeat what both need, such as the padding.
   */
  titleWithSubtitle?: TextStyle;
  subtitle?: TextStyle;
  action?: ViewStyle;
  body: ViewStyle;
}

export const panelStyles: Record<PanelType, (theme: AppTheme) => PanelStyles> = {
  white: (theme) => {
    // One inset for the title, the subtitle and the body keeps their left edges aligned. The
    // button has only the right inset, and its automatic left margin pushes it to the far end even
    // when there is no title.
    const padding = { paddingHorizontal: theme.PANEL_CHILDREN_PADDING_HORIZONTAL };
    return {
      card: { paddingVertical: 16 },
      titleRow: {
        flexDirection: 'row',
        // With large text, a whole word doesn't fit next to the button.
        flexWrap: theme.FONT_SIZE_SCALE > 1 ? 'wrap' : 'nowrap',
        alignItems: 'center',
        justifyContent: 'space-between',
        minHeight: 28,
      },
      title: { fontWeight: 'bold', ...padding },
      titleWithSubtitle: { fontWeight: 'normal', ...padding },
      subtitle: padding,
      action: { marginLeft: 'auto', marginRight: theme.PANEL_CHILDREN_PADDING_HORIZONTAL },
      body: { ...padding, paddingVertical: theme.PANEL_CHILDREN_PADDING_VERTICAL },
    };
  },
  gray: (theme) => ({
    card: { backgroundColor: theme.PANEL_GRAY_TITLE_BACKGROUND },
    titleRow: { paddingHorizontal: theme.PANEL_CHILDREN_PADDING_HORIZONTAL, paddingVertical: 8 },
    title: { color: theme.PANEL_GRAY_TITLE_COLOR, fontSize: theme.PANEL_GRAY_TITLE_FONT_SIZE },
    body: { backgroundColor: theme.BACKGROUND },
  }),
  // Removes what makes a card visible: the background, the shadow and the elevation. The growing
  // body needs a parent that grows too, which the panel provides for this type alone.
  transparent: (theme) => ({
    card: { paddingTop: 24, backgroundColor: 'transparent', boxShadow: 'none', elevation: 0 },
    title: { paddingHorizontal: theme.PANEL_CHILDREN_PADDING_HORIZONTAL, paddingBottom: 6 },
    body: { backgroundColor: 'transparent', flexGrow: 1 },
  }),
};
