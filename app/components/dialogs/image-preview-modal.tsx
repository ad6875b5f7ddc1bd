/*
 * Shows one picture on a black screen, with a button below it that navigates back. The picture is
 * scaled to fit the space without cropping.
 */
import { Image, StyleSheet, View } from 'react-native';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate } from 'app/services/navigation-ref';
import { TvButton } from 'kit';

export interface ImagePreviewProps {
  /** The address is a route parameter next to the dialog's type, not one of the dialog's `modalProps`. */
  route: { params?: { imageUrl?: string } };
}

export const ImagePreviwModal = ({ route }: ImagePreviewProps) => {
  const translate = useTranslate();
  const { goBack } = useNavigate();
  const uri = route.params?.imageUrl;
  // Without an address, an empty view with the same `flex: 1` takes the picture's place, so the
  // button stays at the bottom.
  return (
    <View style={styles.screen}>
      {uri ? <Image source={{ uri }} style={styles.picture} resizeMode="contain" /> : <View style={styles.picture} />}
      <TvButton size="large" label={translate('global.close')} onPress={goBack} />
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, backgroundColor: '#000000' },
  picture: { flex: 1 },
});
