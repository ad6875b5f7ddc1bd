/*
 * Shows the opening page of the yearly summary: a title with the user's name, the year in large
 * digits, a picture and two buttons. The component keeps no state, so `onStart` and `onClose`
 * decide what follows. The title gets no `onClose` and therefore shows no close icon, which leaves
 * the skip button as the page's own way out.
 */
import { Image, StyleSheet, View } from 'react-native';
import { LinearGradient } from 'expo-linear-gradient';
import { AppText } from 'app/components/library/app-text';
import { Button } from 'app/components/library/button';
import { useTranslate } from 'app/i18n/utils-provider';
import { SUMMARY_YEAR } from 'app/state/advancements/yearly-summary';
import type { SummaryLook } from './summary-look';
import { SummaryTitle } from './summary-parts';

interface SummaryMainProps {
  fullName: string;
  look: SummaryLook;
  onStart: () => void;
  onClose: () => void;
}

/** The introduction before the slides. */
export const SummaryMain = ({ fullName, look, onStart, onClose }: SummaryMainProps) => {
  const translate = useTranslate();
  return (
    <View style={styles.slide}>
      <SummaryTitle
        description={translate('summary2022.mainDescription')}
        look={look}
        text={translate('summary2022.mainTitle', { name: fullName })}
      />
      <AppText bold style={styles.year}>
        {String(SUMMARY_YEAR)}
      </AppText>
      <View style={styles.pictureBox}>
        {look.picture ? <Image accessible={false} resizeMode="contain" source={look.picture} style={styles.picture} /> : null}
      </View>
      <LinearGradient colors={look.footer} style={styles.actions}>
        <Button color="blue" label={translate('summary2022.seeProgress')} onPress={onStart} size="big" style={styles.button} />
        <Button color="whiteBorder" label={translate('global.skip')} onPress={onClose} size="big" style={[styles.button, styles.skip]} />
      </LinearGradient>
    </View>
  );
};

/**
 * `actions` is taken out of the column and laid over the bottom of the slide. `pictureBox`
 * therefore stretches over all the height below the year, and the lower part of the picture lies
 * behind the gradient and the buttons.
 */
const styles = StyleSheet.create({
  slide: { flex: 1 },
  year: { fontSize: 102, lineHeight: 116, color: '#FFFFFF66', textAlign: 'center' },
  pictureBox: { flex: 1 },
  picture: { width: '100%', height: '100%' },
  actions: { position: 'absolute', left: 0, right: 0, bottom: 0, paddingHorizontal: 24, paddingTop: 64, paddingBottom: 24, gap: 8 },
  button: { width: '100%', maxWidth: 480, alignSelf: 'center' },
  skip: { borderWidth: 0 },
});
