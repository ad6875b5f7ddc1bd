import { memo } from 'react';
import type { ReactNode } from 'react';
import { TouchableOpacity } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { openAddress } from 'app/utils/open-address';
import { TouchArea } from 'kit/components/touch-area';

export interface LinkProps {
  href: string;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Opens an address when the user presses the content. The address may come from a service. */
export const Link = memo(function Link({ href, children, style }: LinkProps) {
  return (
    <TouchableOpacity accessibilityRole="link" hitSlop={12} onPress={() => void openAddress(href)} style={style}>
      {children}
      <TouchArea by={12} />
    </TouchableOpacity>
  );
});
