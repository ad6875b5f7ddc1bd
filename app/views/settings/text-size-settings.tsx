/*
 * Lets the user try a text size before storing it. The slider changes a local factor, and the
 * sample text follows at once. Only the save button sends the factor to the user settings, and a
 * snackbar reports the outcome. Leaving the screen without saving drops the factor.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { TvSnackbar } from 'kit';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { Layout } from 'app/components/frame/layout';
import { SectionHeader } from 'app/components/library/section-header';
import { AppText } from 'app/components/library/app-text';
import { Button } from 'app/components/library/button';
import { contentColumn } from 'app/components/library/content-column';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { useTranslate } from 'app/i18n/utils-provider';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import type { TextKey } from 'app/i18n/texts';
import { sampleTextSize } from 'app/state/settings/text-size';
import { updateUserSettings } from 'app/state/settings/thunks';
import { capitalizeFirstLetter } from 'kit/utils/text';
import { TextSizeSlider } from './text-size-slider';

/**
 * Marks an end of the slider with a fixed font size, 6 on the left and 18 on the right,
 * independent of the chosen factor.
 */
const Letter = ({ size }: { size: number }) => (
  <AppText disableScale style={{ fontSize: size }}>
    A
  </AppText>
);

export const TextSizeSettings = () => {
  const translate = useTranslate();
  const dispatch = useAppDispatch();
  const { BACKGROUND } = useAppTheme();
  // The selector hook runs on each render, as hooks must, but useState takes its result on the
  // first one only. A later store update therefore doesn't move the slider.
  const [factor, setFactor] = useState(useAppSelector(({ settings }) => settings.user.fontSize));
  // Holds the text and the visibility in one: the snackbar is open while a key is set, and
  // dismissing it clears the key.
  const [message, setMessage] = useState<TextKey>();
  // The success message appears at once, before the update has finished. A falsy result then
  // replaces it with the error, which also reopens the snackbar if it was dismissed in the
  // meantime. The slider keeps its position, so the user can save again.
  const save = async () => {
    setMessage('global.savedSuccessfully');
    if (!(await dispatch(updateUserSettings({ fontSize: factor })))) setMessage('global.defaultError');
  };
  // An array of styles; the sample nests it in another array, where later entries win and only add
  // height and centring.
  const card = [styles.card, { backgroundColor: BACKGROUND }];
  return (
    <Layout leftAction={<GoBackBtn />} title={translate('textSizeSettings.sceneTitle')}>
      <ScrollView contentContainerStyle={styles.column}>
        <SectionHeader style={styles.header} title="textSizeSettings.textSize" />
        <View style={card}>
          <TextSizeSlider factor={factor} iconLeft={<Letter size={6} />} iconRight={<Letter size={18} />} onChange={setFactor} />
        </View>
        <SectionHeader style={styles.header} title="textSizeSettings.textSizeExample" />
        <View style={[card, styles.sample]}>
          <AppText disableScale style={sampleTextSize(12, factor)}>
            {translate('textSizeSettings.example')}
          </AppText>
        </View>
        <Button color="blue" label={translate('global.save')} newBorderRadius onPress={() => void save()} size="big" style={styles.save} />
      </ScrollView>
      <TvSnackbar duration={3000} onDismiss={() => setMessage(undefined)} visible={message !== undefined}>
        {message ? capitalizeFirstLetter(translate(message)) : ''}
      </TvSnackbar>
    </Layout>
  );
};

/**
 * The sections are told apart by their cards, so the headers are transparent and let the page show
 * through.
 */
const styles = StyleSheet.create({
  column: { ...contentColumn, paddingHorizontal: 12, paddingBottom: 32 },
  header: { backgroundColor: 'transparent' },
  card: { borderRadius: 12, padding: 16 },
  /** Keeps the button still while the sample text grows. */
  sample: { minHeight: 80, justifyContent: 'center' },
  save: { marginTop: 24 },
});
