import { useFormatDate, useTranslate } from 'app/i18n/utils-provider';
import type { UserRank } from 'app/state/ranks/types';
import { capitalizeFirstLetter } from 'kit/utils/text';

/** Says when a rank was approved, or else when it was completed. Otherwise returns the given text. */
export const useRankStatusText = () => {
  const translate = useTranslate();
  const formatDate = useFormatDate();
  return ({ leaderApprovedDate, dateEarned }: Partial<UserRank>, otherwise: string): string => {
    let text = otherwise;
    if (leaderApprovedDate) text = translate('global.approvedOn', { dateApproved: formatDate(leaderApprovedDate) });
    else if (dateEarned) text = translate('global.completedOn', { dateCompleted: formatDate(dateEarned) });
    return capitalizeFirstLetter(text);
  };
};
