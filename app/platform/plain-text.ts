import { createElement } from 'react';
import type { ComponentType } from 'react';
import type { TextProps } from 'react-native';

type TextModule = { Text: ComponentType<TextProps> };

/** Every reader of the module, libraries too, gets the text that keeps its size. */
const keepSize = (module: TextModule): void => {
  const Plain = module.Text;
  const Text = (props: TextProps) => createElement(Plain, { ...props, allowFontScaling: props.allowFontScaling ?? false });
  Object.defineProperty(module, 'Text', { configurable: true, enumerable: true, get: () => Text });
};

/** Members set the size of texts in the application; the system's setting on top of it would break the screens. */
export const keepTextSize = (): void => {
  // The record itself is changed, and an import gives a copy of it.
  // eslint-disable-next-line @typescript-eslint/no-require-imports
  const reactNative = require('react-native') as TextModule & { Animated: TextModule };
  keepSize(reactNative);
  keepSize(reactNative.Animated);
};
