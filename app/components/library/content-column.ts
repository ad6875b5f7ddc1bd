import type { ViewStyle } from 'react-native';

/**
 * Limits the width of a screen's content, because wider cards look stretched and long lines are hard to read. Apply it to
 * the content of a scroll view, never to the scroll view itself, so that swiping at the edge of a tablet still scrolls.
 */
export const contentColumn = { width: '100%', maxWidth: 720, alignSelf: 'center' } as const satisfies ViewStyle;
