/*
 * Renders one of two invitations that lead to the same onPress: a single line of tappable text for
 * leaders, or a picture with a message and a button for other adults. It keeps no state, and the
 * caller decides when it appears.
 */
import { Image, StyleSheet, View } from 'react-native';
import { TvBodyText, TvButton, TvText, TvTouchableText } from 'kit';
import { generalImages } from 'app/components/library/general-images';
import { useTranslate } from 'app/i18n/utils-provider';
import { capitalizeFirstLetter } from 'kit/utils/text';

interface ConnectionPromptProps {
  /** Leaders only get a hint, because they can use the application without a scout of their own. */
  isLeader: boolean;
  onPress: () => void;
}

/** Invites an adult without connected scouts to add one. */
export const ConnectionPrompt = ({ isLeader, onPress }: ConnectionPromptProps) => {
  const translate = useTranslate();
  if (isLeader) {
    // The sentence is joined from three translations, with the middle one in capitals. The spaces
    // sit inside the template strings because JSX drops whitespace around line breaks.
    return (
      <View style={styles.hint}>
        <TvTouchableText onPress={onPress}>
          <TvText>{`${capitalizeFirstLetter(translate('global.tap'))} `}</TvText>
          {translate('global.here').toUpperCase()}
          <TvText>{` ${translate('scouts.toAddParentConnection')}`}</TvText>
        </TvTouchableText>
      </View>
    );
  }
  return (
    <View style={styles.prompt}>
      <Image resizeMode="contain" source={generalImages.parentConnection} style={styles.picture} />
      <TvBodyText style={styles.text}>{translate('scouts.addConnectionMessage')}</TvBodyText>
      <TvButton label={translate('scouts.addParentConnection')} onPress={onPress} />
    </View>
  );
};

const styles = StyleSheet.create({
  hint: { padding: 24 },
  prompt: { alignItems: 'center', padding: 24, gap: 16 },
  picture: { width: '100%', height: 320 },
  text: { textAlign: 'center' },
});
