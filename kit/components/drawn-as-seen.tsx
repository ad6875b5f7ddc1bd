import { createContext, useCallback, useContext, useEffect, useRef, useState } from 'react';
import type { ReactElement, Ref } from 'react';
import { Dimensions, ScrollView, View } from 'react-native';
import type { ScrollViewProps } from 'react-native';

type Listen = (listener: () => void) => () => void;

const ScrollContext = createContext<Listen | undefined>(undefined);

/** A scroll view that tells the long lists among its content when it has moved. */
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
 * Rows in the middle of a page, drawn once the reader comes near them. The room that the others will take is kept, so
 * that what follows them stays where it is. Outside a `WatchedScrollView` all are drawn.
 */
export const DrawnAsSeen = <Item,>({ items, renderItem }: DrawnAsSeenProps<Item>) => {
  const listen = useContext(ScrollContext);
  const rest = useRef<View>(null);
  const [count, setCount] = useState(STEP);
  const [rowHeight, setRowHeight] = useState(0);
  const isPart = listen !== undefined && count < items.length;
  const look = useCallback(() => {
    rest.current?.measureInWindow((_x, top, _width, own) => {
      // In a tab that isn't shown nothing has a height.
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
