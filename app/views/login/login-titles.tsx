/*
 * Draws the centred heading that the sign-in, PIN and update screens share. The caption is
 * trimmed, because blanks around it could shift the centred text.
 */
import { View } from 'react-native';
import { TvCaption, TvH1 } from 'kit';
import { useTranslate } from 'app/i18n/utils-provider';
import { useLandingStyles } from './landing-styles';

/** The application's name and the screen's caption. */
export const LoginTitles = ({ caption }: { caption: string }) => {
  const translate = useTranslate();
  const styles = useLandingStyles();
  return (
    <View style={styles.titles}>
      <TvH1 style={styles.title}>{translate('app.name')}</TvH1>
      <TvCaption style={styles.subtitle}>{caption.trim()}</TvCaption>
    </View>
  );
};
