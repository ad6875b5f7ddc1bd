import { createContext, useCallback, useContext, useEffect, useRef, useState } from 'react';
import type { ReactElement, Ref } from 'react';
import { Dimensions, ScrollView, View } from 'react-native';
import type { ScrollViewProps } from 'react-native';

type Listen = (listener: () => void) => () => void;

const ScrollContext = createContext<Listen | undefined>(undefined);

/** A scroll view that tells the `DrawnAsSeen` lists inside it when it has scrolled. */
export const WatchedScrollView = (props: ScrollViewProps & { ref?: Ref<ScrollView> }) => {
  const [listeners] = useState(() => new Set<() => void>());
  const listen = useCallback<Listen>(
    (listener) => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    [listeners],
  );
  return (
    <ScrollContext value={listen}>
      <ScrollView {...props} onScroll={() => listeners.forEach((listener) => listener())} scrollEventThrottle={100} />
    </ScrollContext>
  );
};

const STEP = 8;

interface DrawnAsSeenProps<Item> {
  items: readonly Item[];
  renderItem: (item: Item) => ReactElement;
}

/**
 * Renders the rows of a list within a page as the user scrolls towards them. It reserves the height of the remaining rows, so
 * that the content below doesn't move. Outside a `WatchedScrollView` it renders all rows.
 */
export const DrawnAsSeen = <Item,>({ items, renderItem }: DrawnAsSeenProps<Item>) => {
  const listen = useContext(ScrollContext);
  const rest = useRef<View>(null);
  const [count, setCount] = useState(STEP);
  const [rowHeight, setRowHeight] = useState(0);
  const isPart = listen !== undefined && count < items.length;
  const look = useCallback(() => {
    rest.current?.measureInWindow((_x, top, _width, own) => {
      // The list has no height while its tab is hidden.
      if (own > 0 && top < 2 * Dimensions.get('window').height) setCount((drawn) => drawn + STEP);
    });
  }, []);
  useEffect(() => (isPart ? listen(look) : undefined), [isPart, listen, look]);
  return (
    <>
      <View onLayout={({ nativeEvent }) => setRowHeight(nativeEvent.layout.height / count)}>
        {(isPart ? items.slice(0, count) : items).map(renderItem)}
      </View>
      {isPart ? <View onLayout={look} ref={rest} style={{ height: rowHeight * (items.length - count) }} /> : null}
    </>
  );
};
