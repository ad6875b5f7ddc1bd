/*
 * Draws an explanation that fills its parent: a bookmark icon near the top right corner, an arrow
 * that points up towards it, three texts and a button. It keeps no state; the parent decides when
 * it is shown, and the button only calls `onClose`. Colours and bar heights come from the theme.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useTranslate } from 'app/i18n/utils-provider';
import { capitalize } from 'kit/utils/text';
import { AppText } from '../library/app-text';
import { Button } from '../library/button';
import { CircleIcon } from '../library/circle-icon';
import { useAppTheme } from '../library/use-app-theme';

interface AddToFavoriteModalProps {
  name: string;
  advancement: string;
  onClose: () => void;
}

/** Explains what a bookmark does, and highlights the one that the user has just pressed. */
export const AddToFavoriteModal = ({ name, advancement, onClose }: AddToFavoriteModalProps) => {
  const translate = useTranslate();
  const theme = useAppTheme();
  // The two bar heights add up to the band that holds the icon, so the icon moves with them. With
  // 24 and 56 the band is 80 high, and the button keeps a margin of 56 + 16 = 72 below it.
  const { LAST_REFRESH_MODAL_BACKGROUND, STATUSBAR_HEIGHT, TAB_BAR_HEIGHT, TEXT_NEGATIVE, nightMode } = theme;
  const text = { color: TEXT_NEGATIVE };
  return (
    <View accessibilityViewIsModal style={[styles.backdrop, { backgroundColor: LAST_REFRESH_MODAL_BACKGROUND }]}>
      <View style={[styles.band, { height: STATUSBAR_HEIGHT + TAB_BAR_HEIGHT }]}>
        <CircleIcon
          backgroundColor={nightMode ? '#5A6470' : '#FFFFFF'}
          borderColor="transparent"
          color={theme.FAVORITE}
          name="bookmark"
          size={40}
        />
      </View>
      <Svg aria-hidden height={72} style={styles.arrow} viewBox="0 0 60 72" width={60}>
        <Path d="M6 68 C34 62 48 42 48 8 M36 20 L48 6 L58 21" fill="none" stroke={TEXT_NEGATIVE} strokeLinecap="round" strokeWidth={3} />
      </Svg>
      <View style={styles.texts}>
        <AppText bold size="big" style={[styles.text, text]}>
          {translate('favorites.title', { name })}
        </AppText>
        <AppText size="large" style={[styles.text, text]}>
          {translate('favorites.description', { name, advancement: capitalize(advancement) })}
        </AppText>
        <AppText size="large" style={[styles.text, text]}>
          {translate('favorites.hint')}
        </AppText>
      </View>
      <Button
        color={nightMode ? 'red' : 'lightGray'}
        label={translate('favorites.buttonLabel')}
        onPress={onClose}
        size="big"
        style={{ marginBottom: TAB_BAR_HEIGHT + 16 }}
      />
    </View>
  );
};

/**
 * The band's margin of -8 undoes half of the backdrop's padding of 16, so the icon ends 8 from the
 * right edge. `texts` takes the free height, which pushes the button to the bottom.
 */
const styles = StyleSheet.create({
  backdrop: { flex: 1, paddingHorizontal: 16 },
  band: { alignItems: 'flex-end', justifyContent: 'flex-end', marginRight: -8 },
  arrow: { alignSelf: 'flex-end' },
  texts: { flex: 1, gap: 12, maxWidth: 480, alignSelf: 'flex-end' },
  text: { textAlign: 'right' },
});
