/*
 * Supplies the alerts that stand in for advancement content when a den is missing or an extension
 * has run out. The first also reports the problem and offers a way to the records website; the
 * second only informs.
 */
import { useEffect } from 'react';
import { EmptyStateAlert } from 'app/components/library/empty-state-alert';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { RECORD_SITE_URL } from 'app/config/environments';
import { useTranslate } from 'app/i18n/utils-provider';
import { showAddress } from 'app/platform/in-app-browser';
import { captureMessage } from 'app/services/error-reporting';

/** Shown when a junior scout has no den. This can only be corrected on the website for official records. */
export const DenNotFound = () => {
  const translate = useTranslate();
  const { HEADER_BACKGROUND, HEADER_TEXT } = useAppTheme();
  const title = translate('myAdvancements.denNotFound.title');
  // The title is the only dependency, so ordinary re-renders send nothing again, while a changed
  // title, for example in another language, is reported anew.
  useEffect(() => captureMessage(`[DATA] ${title}`, { logger: 'dataIssue', level: 'warning' }), [title]);
  const openRecords = () => {
    // A rejected attempt to open the page is swallowed, so the alert simply stays as it was.
    showAddress(RECORD_SITE_URL, { toolbarColor: HEADER_BACKGROUND, controlsColor: HEADER_TEXT }).catch(() => undefined);
  };
  return (
    <EmptyStateAlert
      description={translate('myAdvancements.denNotFound.description')}
      onPrimaryAction={openRecords}
      primaryActionLabel={translate('global.goTo', { url: RECORD_SITE_URL.replace(/^https?:\/\//, '') })}
      title={title}
    />
  );
};

export const ZenithExtensionExpired = () => {
  const translate = useTranslate();
  return (
    <EmptyStateAlert
      description={translate('myAdvancements.zenithExtensionExpiredErrorDescription')}
      title={translate('myAdvancements.zenithExtensionExpiredErrorTitle')}
    />
  );
};
