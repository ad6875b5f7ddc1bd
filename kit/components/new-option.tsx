/*
 * Shows a text field with a divider below it. The parent holds the text: value comes in, and each
 * edit goes out through onChangeText. The row gets the colour of a selected element as soon as
 * value isn't empty.
 */
import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { kitText } from '../texts';
import { useTvThemeMode } from '../theme/theme-provider';
import type { PartialTheme } from '../theme/types';
import { TvInputText } from './tv-input-text';
import { TvDivider } from './material';

export interface NewOptionProps extends Omit<ComponentProps<typeof TvInputText>, 'maxLength'> {
  onChangeText: (text: string) => void;
  value: string;
  selected?: boolean;
  visible?: boolean;
  theme?: PartialTheme | null;
  /**
   * Null means no limit, like undefined. It becomes undefined before it reaches the field.
   */
  maxLength?: number | null;
}

/** The row in a dropdown where the user types an option that isn't in the list. */
export const NewOption = ({
  onChangeText,
  value,
  selected: _selected,
  visible = true,
  theme: partialTheme,
  placeholder = kitText('addOption'),
  maxLength,
  ...inputProps
}: NewOptionProps) => {
  const { colors } = useTvThemeMode(partialTheme);
  // Must stay below the theme hook, because React needs the same hooks in every render.
  if (!visible) return null;
  return (
    <View>
      <TvInputText
        accessibilityLabel={placeholder}
        {...inputProps}
        placeholder={placeholder}
        value={value}
        maxLength={maxLength ?? undefined}
        onChangeText={onChangeText}
        containerStyle={value ? { backgroundColor: colors.selectedElementBackground } : undefined}
      />
      <TvDivider />
    </View>
  );
};
