/*
 * Draws the logout question as a card of its own with two text buttons side by side, cancel before
 * logout. It only reports which one was pressed; logging out and taking the card away are left to
 * the callbacks.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslate } from 'app/i18n/utils-provider';
import { platformName } from 'app/platform/platform-name';
import { AppText } from '../library/app-text';
import { Button } from '../library/button';
import { useAppTheme } from '../library/use-app-theme';

export interface ModalLogoutProps {
  title?: string;
  note?: string;
  onPress: () => void;
  onClose: () => void;
}

export const ModalLogout = ({ title = '', note, onPress, onClose }: ModalLogoutProps) => {
  const translate = useTranslate();
  const { BACKGROUND, ANDROID_GREEN_BUTTON, nightMode } = useAppTheme();
  // Props shared by both buttons, so that they differ only in id, label and callback. The const
  // assertion keeps the colour as the literal 'clear' instead of a plain string, which a spread
  // into typed props may need.
  const button = {
    color: 'clear',
    uppercase: platformName === 'android',
    // The green can't be read on the dark card.
    labelStyle: { color: nightMode ? '#80CBC4' : ANDROID_GREEN_BUTTON },
  } as const;
  return (
    <View accessibilityLabel="logout-modal" style={[styles.card, { backgroundColor: BACKGROUND }]} testID="logout-modal">
      {title ? <AppText style={styles.title}>{title}</AppText> : null}
      {note ? (
        <AppText size="medium" style={styles.note}>
          {note}
        </AppText>
      ) : null}
      <View style={styles.buttons}>
        <Button {...button} id="logout-modal-cancel" label={translate('global.cancel')} onPress={onClose} />
        <Button {...button} id="logout-modal-confirm" label={translate('global.logout')} onPress={onPress} />
      </View>
    </View>
  );
};

/**
 * The card fills narrow screens and stops growing at 520. The buttons wrap onto a second row when
 * long translations or large text don't fit next to each other.
 */
const styles = StyleSheet.create({
  card: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: 520,
    overflow: 'hidden',
    paddingHorizontal: 24,
    paddingTop: 18,
    elevation: 5,
    boxShadow: '0px 3px 6px rgba(0, 0, 0, 0.5)',
  },
  title: { fontSize: 16, fontWeight: 'bold', textAlign: 'left', marginBottom: 12 },
  note: { textAlign: 'left', marginBottom: 25 },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', flexWrap: 'wrap' },
});
