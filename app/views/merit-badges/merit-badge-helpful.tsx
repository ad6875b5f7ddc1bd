/*
 * Fetches the address of a badge's helpful page with the session token and shows that page in a
 * web view. The effect stores either an address or a failure, and the render turns this into a
 * loader, the page, or a banner whose action goes back. With an address at hand, the loader stays
 * until the web view reports the end of loading.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { useHeaderColors } from 'app/components/frame/use-header-colors';
import { useTranslate } from 'app/i18n/utils-provider';
import { WebView } from 'app/platform/web-view';
import { useNavigate, useRouteParams } from 'app/services/navigation-ref';
import { useAppSelector } from 'app/state/hooks';
import { getHelpfulURL } from 'app/state/merit-badges/helpful-page';
import { TvBannerAlert, TvLayout, TvLoaderIndicator } from 'kit';

/** The external page with helpful files for a merit badge, opened with the user's session. */
export const MeritBadgeHelpful = () => {
  const translate = useTranslate();
  const { goBack } = useNavigate();
  const headerColors = useHeaderColors();
  const { title = '', meritBadgeFileName = '' } = useRouteParams('MeritBadgeHelpful');
  const sessionToken = useAppSelector(({ user }) => user.sessionToken);
  const apiType = useAppSelector(({ settings }) => settings.user.apiType);
  const [uri, setUri] = useState('');
  const [hasFailed, setHasFailed] = useState(false);
  const [loadedUri, setLoadedUri] = useState('');

  useEffect(() => {
    // `isLoading` repeats these two conditions, so that no loader runs without a request behind
    // it.
    if (sessionToken == null || !apiType) return undefined;
    // Belongs to one run of the effect. The cleanup turns it off on unmount or when a dependency
    // changes, so a late answer can't overwrite the state of a newer run.
    let isShown = true;
    const open = async (): Promise<void> => {
      try {
        const address = await getHelpfulURL(sessionToken, meritBadgeFileName);
        if (isShown) setUri(address);
      } catch {
        if (isShown) setHasFailed(true);
      }
    };
    void open();
    return () => {
      isShown = false;
    };
  }, [apiType, meritBadgeFileName, sessionToken]);

  // Comparing addresses instead of keeping a flag brings the loader back by itself: if 'a' has
  // loaded and `uri` becomes 'b', the page counts as loading until 'b' is done.
  const isLoading = sessionToken != null && Boolean(apiType) && !hasFailed && (!uri || loadedUri !== uri);
  return (
    <TvLayout leftComponent={<GoBackBtn />} scrollable={false} theme={headerColors} title={title}>
      {isLoading ? <TvLoaderIndicator /> : null}
      {uri && !hasFailed ? <WebView onLoadEnd={() => setLoadedUri(uri)} style={styles.page} title={title} uri={uri} /> : null}
      {hasFailed ? <TvBannerAlert message={translate('login.error.validationCode')} onSecondaryAction={goBack} variant="error" /> : null}
    </TvLayout>
  );
};

const styles = StyleSheet.create({ page: { flex: 1 } });
