import { memo } from 'react';
import type { ReactNode } from 'react';
import { TouchableOpacity } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { showAddress } from 'app/platform/in-app-browser';
import { isSafeAddress } from 'app/utils/html';

export interface LinkProps {
  href: string;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Makes its content open an address; the address may come from a service, so only harmless kinds are opened. */
export const Link = memo(function Link({ href, children, style }: LinkProps) {
  return (
    <TouchableOpacity
      accessibilityRole="link"
      onPress={() => {
        if (isSafeAddress(href)) showAddress(href).catch(() => undefined);
      }}
      style={style}
    >
      {children}
    </TouchableOpacity>
  );
});
