import type { ComponentProps } from 'react';
import { TouchableOpacity, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import type { Size } from '../constants/variants';
import { kitText } from '../texts';
import { KEEP_FOCUS } from '../utils/keep-focus';
import { TouchArea } from './touch-area';
import { TvIcon } from './tv-icon';
import { TvInputText } from './tv-input-text';

type InputProps = ComponentProps<typeof TvInputText>;

export interface SearchInputStyles {
  small: ViewStyle;
  medium: ViewStyle;
  large: ViewStyle;
  clearIcon: { fontSize: number };
}

export interface TvSearchInputProps extends Omit<InputProps, 'value' | 'onChangeText' | 'onPress' | 'onFocus'> {
  query: string;
  /** `immediate` is true when the user presses the clear button. */
  onChangeText: (text: string, immediate: boolean) => void;
  /** Called when the field gains the focus. */
  onPress?: () => void;
  size?: Size;
  styles: SearchInputStyles;
  /** Set by the overlay that uses this field as its anchor. */
  open?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
}

export const TvSearchInput = ({
  query,
  onChangeText,
  onPress,
  size = 'medium',
  placeholder = kitText('search'),
  styles,
  open: _open,
  containerStyle,
  ...inputProps
}: TvSearchInputProps) => (
  <TvInputText
    accessibilityLabel={placeholder}
    role="searchbox"
    {...inputProps}
    value={query}
    placeholder={placeholder}
    onChangeText={(text) => onChangeText(text, false)}
    // The field reports its focus twice. Only the first report contains the event.
    onFocus={(event?: unknown) => {
      if (event) onPress?.();
    }}
    containerStyle={[styles[size] ?? styles.medium, containerStyle]}
    leftChildren={<TvIcon name="search" />}
    rightChildren={
      query ? (
        <View {...KEEP_FOCUS}>
          <TouchableOpacity
            onPress={() => onChangeText('', true)}
            hitSlop={12}
            accessibilityRole="button"
            accessibilityLabel={kitText('clearSearch')}
          >
            <TvIcon name="cancel" size={styles.clearIcon.fontSize} />
            <TouchArea by={12} />
          </TouchableOpacity>
        </View>
      ) : undefined
    }
  />
);
