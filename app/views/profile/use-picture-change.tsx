/*
 * Runs the change of a profile picture from choosing the source to the upload. The hook returns
 * the sheet to render, a function that opens it, and the address of the picture uploaded here, or
 * an empty text if there is none for this person. Both buttons of the sheet lead to the same steps
 * and differ only in the source.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { TvButton } from 'kit';
import { capitalizeFirstLetter } from 'kit/utils/text';
import { BottomModal } from 'app/components/dialogs/bottom-modal';
import { useTranslate } from 'app/i18n/utils-provider';
import { pickImage } from 'app/platform/image-picker';
import { useNavigate } from 'app/services/navigation-ref';
import { useAppDispatch } from 'app/state/hooks';
import { updateProfilePicture } from 'app/state/profiles/picture-thunks';

const CROP = { width: 800, height: 800 };

/** Lets the user choose and save a new picture of a person. Place the sheet last, beside the scroll view. */
export const usePictureChange = (userId: string) => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const { openModal } = useNavigate();
  const [isOpen, setIsOpen] = useState(false);
  // The picture uploaded here. The profile only contains its new address after the next load.
  const [uploaded, setUploaded] = useState({ userId: '', uri: '' });

  // Called with the picker's message if choosing fails, and without one if the upload fails.
  const showError = (message?: string) =>
    openModal('StateDialog', {
      variant: 'error',
      title: translate('profile.edit.pictureError'),
      subtitle: translate('profile.edit.pictureNotSaved'),
      message,
      actionLabel: capitalizeFirstLetter(translate('global.close')),
    });
  const change = async (source: 'library' | 'camera') => {
    const { error, cancelled, data, mimeType = 'image/jpeg', uri = '' } = await pickImage({ source, crop: CROP, withData: true });
    if (error) {
      showError(error.message);
      return;
    }
    // Nothing was chosen, so the sheet stays open and the user can try the other source.
    if (cancelled || !data) return;
    // Closed before the upload starts, so an error dialog doesn't have to compete with the sheet.
    setIsOpen(false);
    try {
      await dispatch(updateProfilePicture(userId, data, mimeType));
      // Set only after the upload has succeeded, so a failed one never shows a picture that wasn't
      // saved. The person's ID is the one from the start of the change.
      setUploaded({ userId, uri });
    } catch {
      showError();
    }
  };

  const sheet = (
    <BottomModal
      cardStyle={styles.sheet}
      label={translate('profile.edit.profilePicture')}
      onClose={() => setIsOpen(false)}
      visible={isOpen}
    >
      <TvButton
        iconName="image-multiple"
        label={translate('profile.edit.selectPhoto')}
        mode="outlined"
        onPress={() => void change('library')}
      />
      <TvButton iconName="film" label={translate('profile.edit.takePhoto')} mode="outlined" onPress={() => void change('camera')} />
    </BottomModal>
  );
  // The viewed person may change while the hook stays mounted. A picture uploaded for 202 then
  // gives an empty text for 203, instead of appearing on the wrong profile.
  return { sheet, openSheet: () => setIsOpen(true), picture: uploaded.userId === userId ? uploaded.uri : '' };
};

const styles = StyleSheet.create({ sheet: { paddingBottom: 24 } });
