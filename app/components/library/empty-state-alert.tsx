/*
 * Shows an error picture, a title, a description and up to two actions, one below the other. The
 * callbacks, not the labels, decide which actions appear, so either can be given without the
 * other. The primary action is a filled button and the secondary one is bare text, which sets them
 * apart in weight.
 */
import { memo } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { AppText } from './app-text';
import { Button } from './button';
import { generalImages } from './general-images';
import { ImageLoad } from './image-load';
import { useAppTheme } from './use-app-theme';

export interface EmptyStateAlertProps {
  title?: string;
  description?: string;
  /**
   * Has no effect without `onPrimaryAction`; a label alone draws no button.
   */
  primaryActionLabel?: string;
  onPrimaryAction?: () => void;
  secondaryActionLabel?: string;
  /**
   * Its button is only as large as the text, so the touch area is extended by 12 points on each
   * side.
   */
  onSecondaryAction?: () => void;
}

/** Replaces the content of a screen that has nothing to show, and offers what the user can do next. */
export const EmptyStateAlert = memo(function EmptyStateAlert({
  title = '',
  description = '',
  primaryActionLabel = '',
  onPrimaryAction,
  secondaryActionLabel = '',
  onSecondaryAction,
}: EmptyStateAlertProps) {
  const theme = useAppTheme();
  return (
    <View style={styles.container}>
      <ImageLoad resizeMode="contain" source={generalImages.error} style={styles.picture} />
      <AppText
        bold
        style={[styles.text, { fontFamily: theme.FONT_FAMILY_HEADING, fontSize: theme.FONT_BIG_SIZE, color: theme.FORM_FIELD_ERROR_TEXT }]}
        textTransform="upperCase"
      >
        {title}
      </AppText>
      <AppText size="large" style={styles.text}>
        {description}
      </AppText>
      {onPrimaryAction ? (
        <Button
          label={primaryActionLabel}
          labelStyle={{ fontSize: theme.FONT_BIG_SIZE }}
          onPress={onPrimaryAction}
          size="big"
          style={[styles.action, { backgroundColor: theme.DARK_BLUE }]}
        />
      ) : null}
      {onSecondaryAction ? (
        <TouchableOpacity accessibilityRole="button" hitSlop={12} onPress={onSecondaryAction} style={styles.action}>
          <AppText bold size="big" style={{ textAlign: 'center', color: theme.TEXT_DARK_BLUE }} textTransform="capitalizeFirstLetter">
            {secondaryActionLabel}
          </AppText>
        </TouchableOpacity>
      ) : null}
    </View>
  );
});

/**
 * The texts stop at a width of 480, so they wrap on a tablet instead of running across the screen.
 * The picture is fitted into its box without cropping.
 */
const styles = StyleSheet.create({
  container: { alignItems: 'center', justifyContent: 'center', padding: 24 },
  picture: { width: 280, height: 210 },
  text: { textAlign: 'center', marginTop: 12, maxWidth: 480 },
  action: { marginTop: 24 },
});
