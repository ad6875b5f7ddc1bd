/*
 * Joins a scroll view to the pull-to-refresh wrapper. The refresh control made there is attached
 * to the scroll view, and the messages are drawn inside it above the children, so they scroll away
 * with the content.
 */
import { memo } from 'react';
import type { ReactElement, ReactNode, Ref } from 'react';
import type { RefreshControlProps, ScrollView, ScrollViewProps, StyleProp, ViewStyle } from 'react-native';
import { WatchedScrollView } from 'kit/components/drawn-as-seen';
import { contentColumn } from '../library/content-column';
import { RefreshNotices } from './refresh-notices';
import type { RefreshNoticesProps } from './refresh-notices';
import { refreshScroll } from './refresh-scroll';
import type { RefreshedContainerProps } from './refresh-scroll';

export interface ScrollViewRefreshProps extends RefreshNoticesProps, Pick<ScrollViewProps, 'onContentSizeChange' | 'onLayout'> {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  /**
   * An ordinary prop instead of ref, so that it passes through the wrapper with the others and
   * reaches the scroll view itself.
   */
  refProp?: Ref<ScrollView>;
}

/**
 * The caller's content style follows the shared column style and so overrides it. Taps are handled
 * by the touched child even while the keyboard is open; otherwise the first tap would only close
 * the keyboard.
 */
const RefreshableScrollView = memo(function RefreshableScrollView(props: ScrollViewRefreshProps & RefreshedContainerProps) {
  return (
    <WatchedScrollView
      contentContainerStyle={[contentColumn, props.contentContainerStyle]}
      keyboardShouldPersistTaps="handled"
      onContentSizeChange={props.onContentSizeChange}
      onLayout={props.onLayout}
      ref={props.refProp}
      refreshControl={props.refreshControl as ReactElement<RefreshControlProps> | undefined}
      style={props.style}
    >
      <RefreshNotices {...props} />
      {props.children}
    </WatchedScrollView>
  );
});

/** A scroll view with pull to refresh. */
export const ScrollViewRefresh = refreshScroll<ScrollViewRefreshProps>(RefreshableScrollView);
