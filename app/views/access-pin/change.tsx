/*
 * Asks for a new PIN and hands the confirmed value to setPIN. It passes navigation.dispatch along
 * because a thunk can't call the navigation hook itself, so any move to another screen is left to
 * setPIN.
 */
import { useNavigation } from '@react-navigation/native';
import { TvBodyText } from 'kit';
import { capitalizeFirstLetter } from 'kit/utils/text';
import { useTranslate } from 'app/i18n/utils-provider';
import { setPIN } from 'app/state/authentication/access-pin';
import { useAppDispatch } from 'app/state/hooks';
import { PinForm } from '../security/pin-form-fields';
import { PinPage } from './pin-page';

export const Change = () => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const navigation = useNavigation();
  return (
    <PinPage>
      <TvBodyText>{capitalizeFirstLetter(translate('accessPin.enterNewPin'))}</TvBodyText>
      <PinForm onConfirm={(pin) => void dispatch(setPIN(pin, false, true, navigation.dispatch))} />
    </PinPage>
  );
};
