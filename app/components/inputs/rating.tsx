/*
 * Draws a row of stars, filled up to the current rating, with an optional label before it. It
 * keeps no state: a press only reports the number of the star, and the stars change when the
 * parent passes that number back as `initialRate`.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { AppText } from '../library/app-text';
import { Icon } from '../library/icon';
import { onGround } from '../library/on-ground';
import { useAppTheme } from '../library/use-app-theme';

export interface RatingProps {
  /**
   * The rating runs from 1 to `maxStars`. A press can't report 0, and pressing the current star
   * reports the same number again.
   */
  onSelect: (rating: number, name: string) => void;
  /**
   * Read on every render, not only on the first. With 0, all stars are empty.
   */
  initialRate?: number;
  maxStars?: number;
  /**
   * Used for both icons of an empty star, so that the outline fits the shape under it.
   */
  starSize?: number;
  label?: string;
  /**
   * Handed back with the rating, so one handler can serve several ratings. It is also part of the
   * test IDs.
   */
  name?: string;
  containerStyle?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
  starsStyle?: StyleProp<ViewStyle>;
}

/** A controlled rating: a row of stars. */
export const Rating = ({
  onSelect,
  initialRate = 0,
  maxStars = 5,
  starSize = 30,
  label = '',
  name = '',
  containerStyle,
  labelStyle,
  starsStyle,
}: RatingProps) => {
  const theme = useAppTheme();
  const { GRAY, FORM_FIELD_BORDER, STAR_RATING_EMPTY, STAR_RATING_SELECTED } = theme;
  return (
    <View style={[styles.row, containerStyle]}>
      {label ? <AppText style={[styles.label, { color: onGround(GRAY, theme) }, labelStyle]}>{label}</AppText> : null}
      <View accessibilityLabel={label} accessibilityRole="radiogroup" style={[styles.stars, starsStyle]}>
        {Array.from({ length: maxStars }, (_, index) => index + 1).map((star) => {
          // With a rating of 3, the stars 1 to 3 are filled, but only star 3 is checked for screen
          // readers. A rating of 3.5 also fills three stars, and then none is checked.
          const filled = star <= initialRate;
          return (
            <TouchableOpacity
              accessibilityLabel={`${star} / ${maxStars}`}
              accessibilityRole="radio"
              aria-checked={star === initialRate}
              hitSlop={6}
              key={star}
              onPress={() => onSelect(star, name)}
              testID={`rating-${name}-${star}`}
            >
              <Icon name="star" size={starSize} style={{ color: filled ? STAR_RATING_SELECTED : STAR_RATING_EMPTY }} />
              {filled ? null : (
                <Icon containerStyle={StyleSheet.absoluteFill} name="star-border" size={starSize} style={{ color: FORM_FIELD_BORDER }} />
              )}
            </TouchableOpacity>
          );
        })}
      </View>
    </View>
  );
};

/**
 * With a label, the stars take two thirds of the row, such as 200 of 300. Without one, they fill
 * it.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  label: { flex: 1 },
  stars: { flex: 2, flexDirection: 'row', justifyContent: 'space-evenly' },
});
