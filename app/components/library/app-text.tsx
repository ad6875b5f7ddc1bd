/*
 * Draws text whose size follows the theme's scale factor. The size name selects a theme value,
 * which is multiplied by the factor and rounded down, and a font size in the caller's style gets
 * the same treatment. Plain children are first joined into one string and then transformed, while
 * children with elements are passed on as they are.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import type { StyleProp, TextProps, TextStyle } from 'react-native';
import { camelCase, capitalize, capitalizeFirstLetter } from 'kit/utils/text';
import type { AppTheme } from 'app/utils/theme/get-app-theme';
import { getElementIds } from './test-ids';
import { useAppTheme } from './use-app-theme';

const SIZE_KEYS = {
  tiny: 'FONT_TINY_SIZE',
  small: 'FONT_SMALL_SIZE',
  medium: 'FONT_MEDIUM_SIZE',
  large: 'FONT_LARGE_SIZE',
  big: 'FONT_BIG_SIZE',
  huge: 'FONT_HUGE_SIZE',
  xHuge: 'FONT_EXTRA_HUGE_SIZE',
} as const satisfies Record<string, keyof AppTheme>;

/**
 * Missing children become an empty string, so a transform never prints "null" or "undefined". The
 * number 0 still gives "0".
 */
const asText = (children: unknown) => (children === undefined || children === null ? '' : String(children));

const TRANSFORMS = {
  upperCase: (children: unknown) => asText(children).toUpperCase(),
  lowerCase: (children: unknown) => asText(children).toLowerCase(),
  capitalize,
  capitalizeFirstLetter,
  camelCase,
  skip: (children: unknown) => children,
};

export type AppTextSize = keyof typeof SIZE_KEYS;
export type AppTextTransform = keyof typeof TRANSFORMS;

export interface AppTextProps extends Omit<TextProps, 'id' | 'style' | 'children'> {
  children?: ReactNode;
  style?: StyleProp<TextStyle>;
  size?: AppTextSize;
  textTransform?: AppTextTransform;
  /** Ignores the text size that the user has chosen. */
  disableScale?: boolean;
  id?: string | readonly (string | number)[];
  bold?: boolean;
}

/**
 * `typeof null` is "object", so null needs its own check to count as plain.
 */
const isPlain = (child: unknown) => typeof child !== 'object' || child === null;

// Children that include elements can't be joined into one text, so they stay unchanged.
const joined = (children: ReactNode): ReactNode =>
  Array.isArray(children) && children.every(isPlain)
    ? children.map((child: unknown) => (typeof child === 'boolean' ? '' : asText(child))).join('')
    : children;

/** Text in the user's text size. */
export const AppText = ({
  children = '',
  style,
  size = 'medium',
  textTransform = 'skip',
  disableScale = false,
  id = '',
  bold = false,
  ...props
}: AppTextProps) => {
  const theme = useAppTheme();
  const scale = disableScale ? 1 : theme.FONT_SIZE_SCALE;
  // The style can be a nested array, so it is flattened to find the size that wins. A size of 14
  // at a factor of 1.3 becomes 18 and is added after `style`, because the later entry overrides
  // the earlier one.
  const ownSize = StyleSheet.flatten(style)?.fontSize;
  const text = joined(children);
  // The remaining props are spread after the element ids and `allowFontScaling`, so a caller's own
  // values for these win. `style` is taken out beforehand and merged separately.
  return (
    <Text
      // The user sets the text size in the application. The system's factor would be applied on top of it.
      allowFontScaling={false}
      {...getElementIds(id, 'text')}
      {...props}
      style={[
        {
          backgroundColor: 'transparent',
          fontFamily: theme.FONT_FAMILY,
          color: theme.TEXT,
          fontWeight: bold ? 'bold' : 'normal',
          fontSize: Math.floor(theme[SIZE_KEYS[size]] * scale),
        },
        style,
        !disableScale && ownSize ? { fontSize: Math.floor(ownSize * scale) } : undefined,
      ]}
    >
      {isPlain(text) ? (TRANSFORMS[textTransform](text) as ReactNode) : text}
    </Text>
  );
};
