import { StyleSheet } from 'react-native';

/** In the browser a style sheet also gives the class names of a style. */
const classesOf = StyleSheet as unknown as (style: object) => [names: string];

/**
 * A list that doesn't scroll by itself takes no touch at all in the browser, so a finger on it could not scroll the page
 * around it either. Its hidden overflow is enough to keep it still.
 */
export const letFingersScroll = (): void => {
  const { still } = StyleSheet.create({ still: { touchAction: 'none' } as object });
  const [name = ''] = classesOf(still);
  if (!/^[\w-]+$/.test(name)) return;
  const style = document.createElement('style');
  // Twice, to come before the rule of the class itself.
  style.textContent = `.${name}.${name}{touch-action:auto}`;
  document.head.appendChild(style);
};
