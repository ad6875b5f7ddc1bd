/*
 * Shows the document whose `url` and `title` come from the route. If the viewer reports an error,
 * a banner with a way back takes its place.
 */
import { useCallback, useState } from 'react';
import { StyleSheet } from 'react-native';
import { TvBannerAlert } from 'kit';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { Layout } from 'app/components/frame/layout';
import { useTranslate } from 'app/i18n/utils-provider';
import { PdfView } from 'app/platform/pdf-view';
import { openUrl } from 'app/platform/url-opener';
import { useNavigate, useRouteParams } from 'app/services/navigation-ref';

/**
 * A link that can't be opened is ignored: the rejection ends here, and the document stays on
 * screen without a message.
 */
const openLink = (link: string): void => {
  openUrl(link).catch(() => undefined);
};

/** Shows one document on the whole screen. */
export const PdfScreen = () => {
  const translate = useTranslate();
  const { goBack } = useNavigate();
  const { url = '', title = 'PDF Screen' } = useRouteParams('PdfScreen');
  const [hasFailed, setHasFailed] = useState(false);
  // Nothing sets the flag back, so after an error the viewer returns only when the screen is
  // mounted again.
  const fail = useCallback(() => setHasFailed(true), []);
  return (
    <Layout id="pdf" leftAction={<GoBackBtn />} title={title}>
      {hasFailed ? (
        <TvBannerAlert message={translate('zenithPath.applicationPdf.unreadable')} onSecondaryAction={goBack} variant="error" />
      ) : (
        <PdfView
          onError={fail}
          onPressLink={openLink}
          openLabel={translate('zenithPath.applicationPdf.open')}
          style={styles.document}
          title={title}
          url={url}
        />
      )}
    </Layout>
  );
};

const styles = StyleSheet.create({ document: { flex: 1, width: '100%', marginTop: 25 } });
