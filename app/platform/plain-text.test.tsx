import { render } from '@testing-library/react-native';
import { Animated, Text } from 'react-native';
import { Badge, Text as MaterialText } from 'react-native-paper';
import { keepTextSize } from './plain-text';

test('the system setting scales no text, wherever it is drawn', () => {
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
