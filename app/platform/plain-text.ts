import { createElement } from 'react';
import type { ComponentType } from 'react';
import type { TextProps } from 'react-native';

type TextModule = { Text: ComponentType<TextProps> };

/** Replaces the module's `Text` for everyone who uses it, including libraries. */
const keepSize = (module: TextModule): void => {
  const Plain = module.Text;
  const Text = (props: TextProps) => createElement(Plain, { ...props, allowFontScaling: props.allowFontScaling ?? false });
  Object.defineProperty(module, 'Text', { configurable: true, enumerable: true, get: () => Text });
};

/** Users set the text size in the application. Applying the system's text size as well would break the screens. */
export const keepTextSize = (): void => {
  // `require` returns the module's own record, which has to change. An import would return a copy.
  // eslint-disable-next-line @typescript-eslint/no-require-imports
  const reactNative = require('react-native') as TextModule & { Animated: TextModule };
  keepSize(reactNative);
  keepSize(reactNative.Animated);
};
