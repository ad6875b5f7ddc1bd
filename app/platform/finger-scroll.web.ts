import { StyleSheet } from 'react-native';

/** In the browser, the style sheet can also return the class names of a style. */
const classesOf = StyleSheet as unknown as (style: object) => [names: string];

/**
 * In the browser, a list that doesn't scroll itself blocks all touches, so dragging it wouldn't scroll the page around it.
 * This rule allows touches again. The list still can't scroll, because its overflow is hidden.
 */
export const letFingersScroll = (): void => {
  const { still } = StyleSheet.create({ still: { touchAction: 'none' } as object });
  const [name = ''] = classesOf(still);
  if (!/^[\w-]+$/.test(name)) return;
  const style = document.createElement('style');
  // The repeated class name takes precedence over the original rule.
  style.textContent = `.${name}.${name}{touch-action:auto}`;
  document.head.appendChild(style);
};
