import { HeaderButton } from 'app/components/frame/header-button';
import { Layout } from 'app/components/frame/layout';
import { ErrorMessage } from 'app/components/library/error-message';
import { WebPage } from 'app/components/library/web-page';
import { currentApiType, KIV_SITE_URLS } from 'app/config/environments';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate } from 'app/services/navigation-ref';
import { useAppSelector } from 'app/state/hooks';

/**
 * The page expects its token before the "#", where browsers put the query. The address is built by hand, because phones have
 * no complete URL parser.
 */
const getLoginAddress = (site: string, sessionToken: string): string =>
  `${site}/?sessionToken=${encodeURIComponent(sessionToken)}#/volunteer/app-login`;

/** The fundraising site, signed in as the current member. */
export const ManageFundraiser = () => {
  const translate = useTranslate();
  const { goBack } = useNavigate();
  const sessionToken = useAppSelector(({ user }) => user.sessionToken);
  return (
    <Layout id="manageFundraisers" isScoutScreen leftAction={<HeaderButton icon="arrow-back" label="back-to-profile" onPress={goBack} />}>
      {sessionToken ? (
        <WebPage
          sharesCookies
          title={translate('kiv.manageFundraisers')}
          uri={getLoginAddress(KIV_SITE_URLS[currentApiType()], sessionToken)}
        />
      ) : (
        <ErrorMessage message={translate('kiv.storeFront.unread')} />
      )}
    </Layout>
  );
};
