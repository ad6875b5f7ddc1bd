/*
 * Checks how the carousel tells an interrupted slide from a drag by the user. Scrolling is mocked,
 * so the test itself reports where the list comes to rest.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { FlatList, Text } from 'react-native';
import { ThemeProvider } from '../theme/theme-provider';
import { TvCarousel, type CarouselHandle } from './tv-carousel';

const WIDTH = 400;

test('an interrupted slide continues to its page, unless the user has started to drag the carousel', () => {
  let carousel: CarouselHandle | undefined;
  const scrollTo = jest.spyOn(FlatList.prototype, 'scrollToIndex').mockImplementation(() => undefined);
  render(
    <ThemeProvider>
      <TvCarousel
        data={['a', 'b', 'c', 'd', 'e']}
        interactionsRef={(handle) => (carousel = handle)}
        renderSlide={(text) => <Text>{text}</Text>}
        showIndicators={false}
      />
    </ThemeProvider>,
  );
  const list = screen.UNSAFE_getByType(FlatList);
  // Resting on page 3 means an offset of 1200, which the carousel divides by the width of 400.
  const restOn = (page: number) =>
    fireEvent(list, 'momentumScrollEnd', { nativeEvent: { contentOffset: { x: page * WIDTH }, layoutMeasurement: { width: WIDTH } } });

  act(() => carousel?.goTo(4));
  restOn(3);
  expect(scrollTo).toHaveBeenLastCalledWith(expect.objectContaining({ index: 4 }));
  // Reaching page 4 ends the slide, so the next rest, on page 2, is accepted as the user's choice.
  restOn(4);
  restOn(2);
  expect(carousel?.getCurrentIndex()).toBe(2);

  act(() => carousel?.goTo(4));
  // The drag drops the target, so resting on page 3 no longer sends the carousel on to 4.
  fireEvent(list, 'scrollBeginDrag');
  restOn(3);
  expect(carousel?.getCurrentIndex()).toBe(3);
});
