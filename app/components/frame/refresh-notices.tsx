/*
 * Decides which messages stand above refreshable content, using the state that the refresh wrapper
 * passes in. An error is held back while the indicator shows, so the result of the last read
 * doesn't stand beside a running one.
 */
import { useState } from 'react';
import { useTranslate } from 'app/i18n/utils-provider';
import { ErrorMessage } from '../library/error-message';
import { InfoMessage } from '../library/info-message';
import type { RefreshedContainerProps } from './refresh-scroll';

export interface RefreshNoticesProps {
  errorMessage?: string;
  /**
   * Not enough by itself: the hint is also left out once the store says that it was accepted.
   */
  showRefreshMessage?: boolean;
}

/** The messages above the content of a refreshable container: the last error, and how to refresh. */
export const RefreshNotices = ({
  errorMessage,
  showRefreshMessage = false,
  refreshAccepted,
  shouldDisplayLoading,
  onAcceptedRefresh,
}: RefreshNoticesProps & RefreshedContainerProps) => {
  const translate = useTranslate();
  // Dismissing hides the hint only until this component mounts again, while accepting goes through
  // the callback to the store.
  const [showInfoMessage, setShowInfoMessage] = useState(true);
  return (
    <>
      {errorMessage && !shouldDisplayLoading ? <ErrorMessage inline message={errorMessage} /> : null}
      {showRefreshMessage && refreshAccepted !== true ? (
        <InfoMessage
          acceptLabel={translate('global.gotIt')}
          dismissLabel={translate('global.dismiss')}
          hidden={!showInfoMessage}
          message={translate('refresh.message')}
          onAccept={onAcceptedRefresh}
          onDismiss={() => setShowInfoMessage(false)}
        />
      ) : null}
    </>
  );
};
