import { useTranslate } from 'app/i18n/utils-provider';
import { useAppSelector } from 'app/state/hooks';
import { TvBodyText } from 'kit';

/** Stands in for ranks that this device has never read, so that nobody takes the scout's work for lost. */
export const UnreadRanks = () => {
  const translate = useTranslate();
  const online = useAppSelector(({ app }) => app.online);
  return <TvBodyText>{translate(online ? 'ranks.unread.online' : 'ranks.unread.offline')}</TvBodyText>;
};
