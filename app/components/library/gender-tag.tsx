/*
 * Draws a small tag whose text and faint background derive from one colour, chosen by the gender
 * value. An unknown value is not an error: it appears untranslated, in the family colour.
 */
import { StyleSheet, View } from 'react-native';
import { TvSubtitle2 } from 'kit';
import { useTvThemeMode } from 'kit/theme/theme-provider';
import { useTranslate } from 'app/i18n/utils-provider';
import { alpha, readableColor } from 'kit/utils/colors';

const FAMILY = 'rgb(61, 1, 139)';
/**
 * The keys must match the incoming text exactly, because they are also part of the translation
 * key.
 */
const COLORS = {
  GIRLS: 'rgb(255, 98, 0)',
  BOYS: 'rgb(3, 155, 3)',
  FAMILY,
  'BOYS & GIRLS': FAMILY,
};

/**
 * Checks own keys only, so an inherited name such as `toString` does not count as known.
 */
const isKnown = (gender: string): gender is keyof typeof COLORS => Object.hasOwn(COLORS, gender);

/** Shows whether a unit accepts girls, boys or both. */
export const GenderTag = ({ gender }: { gender: string }) => {
  const translate = useTranslate();
  const { colors } = useTvThemeMode();
  const color = isKnown(gender) ? COLORS[gender] : FAMILY;
  return (
    <View style={[styles.tag, { backgroundColor: alpha(color, 0.1) }]}>
      <TvSubtitle2 color={readableColor(color, colors.surface, 5.5)} style={styles.text}>
        {isKnown(gender) ? translate(`unit.gender.${gender}`) : gender}
      </TvSubtitle2>
    </View>
  );
};

const styles = StyleSheet.create({
  tag: { alignSelf: 'flex-start', borderRadius: 12, paddingHorizontal: 10, paddingVertical: 4 },
  text: { marginTop: 0, marginBottom: 0, letterSpacing: 1, fontFamily: 'Roboto-Bold', fontWeight: 'bold' },
});
