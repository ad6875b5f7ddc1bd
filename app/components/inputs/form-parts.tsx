/*
 * Draws the pieces that surround a form field: the label, a touch area around it, a themed row for
 * kit fields, an icon, a tag and an error text. The pieces take their content and the shared
 * styles as props and hold no form values. Label, icon, tag and error text draw nothing when their
 * content is missing, so a field can include them without checking first.
 */
import { useMemo } from 'react';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { TvBodyText, ThemeContext } from 'kit';
import { useTvThemeMode } from 'kit/theme/theme-provider';
import { useWholeWords } from 'kit/utils/use-whole-words';
import { AppText } from '../library/app-text';
import { Icon } from '../library/icon';
import { useAppTheme } from '../library/use-app-theme';
import type { FormFieldStyles } from './form-field-styles';
import type { CommonFieldConfig } from './form-field.types';

/**
 * Taken from the field configuration type, so the props of a part follow a change to that type.
 */
type Part<Keys extends keyof CommonFieldConfig> = Pick<CommonFieldConfig, Keys> & { styles: FormFieldStyles };

export const FormLabel = ({
  label,
  subLabel,
  size = 'big',
  labelStyle,
  labelNumberOfLines = 2,
  styles,
}: Part<'label' | 'subLabel' | 'size' | 'labelStyle' | 'labelNumberOfLines'>) => {
  // A big label becomes bold only if a sub-label stands under it. A small label ignores this
  // choice.
  const big = subLabel ? styles.labelBold : styles.label;
  // Flattened into one object because the font size is read from it below. `labelStyle` comes
  // last, so its font size wins.
  const look = StyleSheet.flatten([size === 'small' ? styles.labelSmall : big, labelStyle]);
  // This hook must run before the early return. Otherwise the number of hooks would change when a
  // label appears or goes away.
  const [fontSize, measure] = useWholeWords(label ?? '', look.fontSize ?? big.fontSize);
  if (!label) return null;
  return (
    <View
      onLayout={measure}
      style={size === 'small' ? styles.labelContainerSmall : [styles.labelContainer, subLabel ? styles.labelWithSubLabel : undefined]}
    >
      <TvBodyText numberOfLines={labelNumberOfLines} style={[look, { fontSize }]}>
        {label}
      </TvBodyText>
      {subLabel ? (
        <AppText numberOfLines={4} style={styles.subLabel}>
          {subLabel}
        </AppText>
      ) : null}
    </View>
  );
};

interface LabelTouchProps {
  onPress: () => void;
  disabled?: boolean;
  styles: FormFieldStyles;
  children: ReactNode;
}

/** Pressing the label toggles its check box or radio button. Keyboard and screen reader users use the box itself. */
export const LabelTouch = ({ onPress, disabled, styles, children }: LabelTouchProps) => (
  <Pressable accessible={false} disabled={disabled} onPress={onPress} style={styles.labelTouch} tabIndex={-1}>
    {children}
  </Pressable>
);

interface KitFieldProps {
  containerStyle?: StyleProp<ViewStyle>;
  styles: FormFieldStyles;
  children: ReactNode;
}

/** A row with a field of the kit. It has the same background as the other rows, also in night mode. */
export const KitField = ({ containerStyle, styles, children }: KitFieldProps) => {
  const { FORM_FIELD_BACKGROUND } = useAppTheme();
  const theme = useTvThemeMode();
  // Replaces only `surface` and keeps the rest of the theme. Without the memo, each render would
  // pass a new object and redraw all readers of the context.
  const rowTheme = useMemo(
    () => ({ ...theme, colors: { ...theme.colors, surface: FORM_FIELD_BACKGROUND } }),
    [theme, FORM_FIELD_BACKGROUND],
  );
  return (
    <ThemeContext.Provider value={rowTheme}>
      <View style={[styles.fieldContainer, containerStyle]}>{children}</View>
    </ThemeContext.Provider>
  );
};

/**
 * A string is the name of an icon and takes `iconStyle.icon`. Any other node is drawn as it is, so
 * only `iconStyle.container` affects it.
 */
export const FormIcon = ({ icon, iconStyle, styles }: Part<'icon' | 'iconStyle'>) =>
  icon ? (
    <View style={[styles.iconContainer, iconStyle?.container]}>
      {typeof icon === 'string' ? <Icon name={icon} style={[styles.icon, iconStyle?.icon]} /> : icon}
    </View>
  ) : null;

export const FormTag = ({ tag = '', tagStyle, styles }: Part<'tag' | 'tagStyle'>) =>
  tag ? (
    <View style={styles.tagContainer}>
      <AppText style={[styles.tagLabel, tagStyle]}>{tag}</AppText>
    </View>
  ) : null;

export const FormErrorMessage = ({ message, styles }: { message?: string; styles: FormFieldStyles }) =>
  message ? (
    <View accessibilityLiveRegion="polite">
      <AppText style={styles.errorMessage}>{message}</AppText>
    </View>
  ) : null;
