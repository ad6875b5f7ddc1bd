import { memo, useImperativeHandle, useState } from 'react';
import type { ReactElement, Ref } from 'react';
import { FlatList, View } from 'react-native';
import type { ListRenderItem, StyleProp, ViewStyle } from 'react-native';
import { useScrollEnd } from 'app/platform/scroll-end';
import { Pagination } from './pagination';

export interface CarouselHandle {
  /** The index of the visible slide. */
  position: number;
}

export interface CarouselProps<Slide> {
  data: readonly Slide[];
  renderItem: ListRenderItem<Slide>;
  /** Called after every swipe, even if the same slide is shown again. */
  onIndexChange?: (position: number) => void;
  style?: StyleProp<ViewStyle>;
  paginationStyle?: StyleProp<ViewStyle>;
  ref?: Ref<CarouselHandle>;
}

const slideKey = (_: unknown, index: number) => `slide-${index}`;

const SlideShow = <Slide,>({ data, renderItem, onIndexChange, style, paginationStyle, ref }: CarouselProps<Slide>) => {
  const [position, setPosition] = useState(0);
  // After the last slide is removed, the list shows the previous one without reporting a swipe.
  const last = Math.max(0, data.length - 1);
  if (position > last) setPosition(last);
  useImperativeHandle(ref, () => ({ position }), [position]);
  const scrollEnd = useScrollEnd(({ nativeEvent: { contentOffset, layoutMeasurement } }) => {
    if (!layoutMeasurement.width) return;
    const reached = Math.round(contentOffset.x / layoutMeasurement.width);
    setPosition(reached);
    onIndexChange?.(reached);
  });
  return (
    <View style={[{ flex: 1, flexDirection: 'column' }, style]}>
      <FlatList
        {...scrollEnd}
        data={data}
        horizontal
        keyExtractor={slideKey}
        pagingEnabled
        renderItem={renderItem}
        showsHorizontalScrollIndicator={false}
      />
      <Pagination data={data} paginationStyle={paginationStyle} position={position} />
    </View>
  );
};

/** Slides that the user swipes sideways, one at a time. Each slide must be as wide as the carousel. */
export const Carousel = memo(SlideShow) as <Slide>(props: CarouselProps<Slide>) => ReactElement;
