/*
 * Centres a caption in the space that a list without rows leaves.
 */
import { StyleSheet, View } from 'react-native';
import { TvCaption } from 'kit';
import { useTranslate } from 'app/i18n/utils-provider';

/** The caption of an empty list. */
export const ListEmptyItem = ({ label }: { label?: string }) => {
  // The translated default replaces an empty label as well as an absent one, because `||` treats
  // both alike.
  const translate = useTranslate();
  return (
    <View style={styles.container}>
      <TvCaption style={styles.caption}>{label || translate('global.defaultNoItems')}</TvCaption>
    </View>
  );
};

const styles = StyleSheet.create({
  container: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 12 },
  caption: { textAlign: 'center' },
});
