/*
 * Lays out a leader's card for one kind of advancement: title, rows with counts, the caller's own
 * content, and buttons to start something new or see the full list. The caller supplies the data
 * and the handlers, and the card holds no state.
 */
import type { ReactNode } from 'react';
import { TvActivityIndicator, TvButton, TvCard, TvH2, TvList } from 'kit';
import { useTranslate } from 'app/i18n/utils-provider';
import { capitalizeFirstLetter } from 'kit/utils/text';
import { LastRefresh } from '../frame/last-refresh';
import type { LastRefreshProps } from '../frame/last-refresh';
import { getElementIds } from '../library/test-ids';
import { leaderCardStyles } from './leader-card-styles';
import { PanelListItem } from './panel-list-item';

/**
 * Row titles also serve as React keys, so they must differ within a card.
 */
interface LeaderCardProps {
  /**
   * Capitalized for display, but passed unchanged to `getElementIds`.
   */
  title: string;
  /**
   * Shows an indicator above the rows without hiding them, and holds back `retry` until the read
   * has ended.
   */
  loading?: boolean;
  /** Rows with a count that open the filtered list. */
  rows?: readonly { title: string; description: string; onPress: () => void }[];
  children?: ReactNode;
  /** Set after a failed read. */
  retry?: LastRefreshProps | false;
  /**
   * Without this handler, the card has no button to start something new.
   */
  onStartNew?: () => void;
  onViewAll: () => void;
}

/** Shows a leader one kind of advancement of a youth. */
export const LeaderCard = ({ title, loading = false, rows = [], children, retry, onStartNew, onViewAll }: LeaderCardProps) => {
  const translate = useTranslate();
  return (
    <TvCard style={leaderCardStyles.card}>
      <TvH2 style={leaderCardStyles.cardTitle}>{capitalizeFirstLetter(title)}</TvH2>
      {loading ? <TvActivityIndicator /> : null}
      {rows.length > 0 ? (
        <TvList.Section>
          {rows.map((row, place) => (
            <PanelListItem {...row} isLast={place === rows.length - 1} key={row.title} title={capitalizeFirstLetter(row.title)} />
          ))}
        </TvList.Section>
      ) : null}
      {children}
      {retry && !loading ? <LastRefresh {...retry} /> : null}
      {onStartNew ? (
        <TvButton label={translate('global.startNew')} mode="outlined" onPress={onStartNew} style={leaderCardStyles.cardButton} />
      ) : null}
      <TvButton
        label={translate('global.viewAll')}
        onPress={onViewAll}
        style={leaderCardStyles.cardButton}
        {...getElementIds(title, 'viewAll')}
      />
    </TvCard>
  );
};
