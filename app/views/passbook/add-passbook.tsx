/*
 * Renders the header button that puts the membership card into the device's wallet. A press
 * dispatches getPassbookUrl with the member's details and hands the resulting url to openPass,
 * which tries the wallet first and falls back to opening the url. While user.loadingPassbook is
 * set, a spinner takes the button's place, so it can't be pressed again.
 */
import { HeaderButton } from 'app/components/frame/header-button';
import { Spinner } from 'app/components/library/spinner';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { useTranslate } from 'app/i18n/utils-provider';
import { hasIdentityChanged } from 'app/config/async-context';
import { openUrl } from 'app/platform/url-opener';
import { wallet } from 'app/platform/wallet';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import { getPassbookUrl } from 'app/state/user/passbook-thunks';

interface AddPassbookProps {
  memberId: string;
  fullName: string;
  position?: string;
  location: string;
}

const openPass = async (url: string): Promise<void> => {
  // The url arrives after a wait, so the identity is checked again before anything opens.
  if (hasIdentityChanged()) return;
  try {
    // This throw lands in the catch below, so a missing wallet and a failed addPass both end in
    // openUrl.
    if (!(await wallet.canAddPasses())) throw new Error('The device has no wallet');
    await wallet.addPass(url);
  } catch {
    await openUrl(url);
  }
};

/** Adds the card to the device's wallet, or opens it if there is no wallet. */
export const AddPassbook = ({ memberId, fullName, position, location }: AddPassbookProps) => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const { HEADER_TEXT } = useAppTheme(true);
  const loading = useAppSelector(({ user }) => user.loadingPassbook) ?? false;
  if (loading) return <Spinner color={HEADER_TEXT} size="small" style={{ flex: 0 }} />;
  const add = () => {
    // The screen shows the error from the state.
    dispatch(getPassbookUrl(memberId, location, fullName, position))
      .then(openPass)
      .catch(() => undefined);
  };
  return <HeaderButton label={translate('global.add')} onPress={add} />;
};
