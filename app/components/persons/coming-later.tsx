import { TvCaption } from 'kit';
import { useTranslate } from 'app/i18n/utils-provider';

/** Holds the place of a part that a later version brings. */
export const ComingLater = () => {
  const translate = useTranslate();
  return <TvCaption style={{ textAlign: 'center', padding: 16 }}>{translate('global.comingLater')}</TvCaption>;
};
