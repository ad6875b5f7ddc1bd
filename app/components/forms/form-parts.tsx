/*
 * Supplies the label, icon, tag and error message that form rows are put together from. Each part
 * draws nothing when its text or icon is missing, so a row can place it without asking first.
 */
import { View } from 'react-native';
import { TvBodyText } from 'kit';
import { AppText } from '../library/app-text';
import { Icon } from '../library/icon';
import type { FormFieldStyles } from './form-field-styles';
import type { CommonFieldConfig } from './form-field.types';

/**
 * Picks the few settings a part needs from the common field config, so that a row can spread its
 * whole config into it.
 */
type Part<Keys extends keyof CommonFieldConfig> = Pick<CommonFieldConfig, Keys> & { styles: FormFieldStyles };

export const FormLabel = ({
  label,
  subLabel,
  size = 'big',
  labelStyle,
  labelNumberOfLines = 1,
  styles,
}: Part<'label' | 'subLabel' | 'size' | 'labelStyle' | 'labelNumberOfLines'>) => {
  if (!label) return null;
  // A label above a sub-label is bold, but only in the big size: the small size ignores this
  // choice. `labelStyle` comes last and overrides either.
  const big = subLabel ? styles.labelBold : styles.label;
  return (
    <View style={size === 'small' ? styles.labelContainerSmall : styles.labelContainer}>
      <TvBodyText numberOfLines={labelNumberOfLines} style={[size === 'small' ? styles.labelSmall : big, labelStyle]}>
        {label}
      </TvBodyText>
      {subLabel ? (
        <AppText numberOfLines={2} style={styles.subLabel}>
          {subLabel}
        </AppText>
      ) : null}
    </View>
  );
};

/**
 * A string is looked up as an icon name and takes `iconStyle.icon`. An element is drawn as it is,
 * and only its container is styled.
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

/**
 * The polite live region lets Android's screen reader announce a new message without interrupting
 * what it is reading.
 */
export const FormErrorMessage = ({ message, styles }: { message?: string; styles: FormFieldStyles }) =>
  message ? (
    <View accessibilityLiveRegion="polite">
      <AppText style={styles.errorMessage}>{message}</AppText>
    </View>
  ) : null;
