/*
 * Checks that plain, animated and library text all render with font scaling switched off.
 */
import { render } from '@testing-library/react-native';
import { Animated, Text } from 'react-native';
import { Badge, Text as MaterialText } from 'react-native-paper';
import { keepTextSize } from './plain-text';

test("ignores the system's text size in all components", () => {
  // Has to come before the render, because elements created earlier would still hold the unchanged
  // `Text`.
  keepTextSize();
  const { getByText } = render(
    <>
      <Text>own</Text>
      <MaterialText>material</MaterialText>
      <Animated.Text>moving</Animated.Text>
      <Badge>7</Badge>
    </>,
  );
  for (const text of ['own', 'material', 'moving', '7']) {
    expect(getByText(text).props.allowFontScaling).toBe(false);
  }
});
