import type { ViewStyle } from 'react-native';

/**
 * How wide a screen's content grows: beyond it cards look stretched and lines are hard to read. Give it to
 * the content of a scroll view, never to the view itself, so that a swipe at the edge of a tablet still scrolls.
 */
export const contentColumn = { width: '100%', maxWidth: 720, alignSelf: 'center' } as const satisfies ViewStyle;
