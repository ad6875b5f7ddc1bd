/*
 * Summarises the careers of a post or club on the dashboard, in one of two layouts. A single
 * career is shown as a badge with its progress, whether it has been started or not; with several,
 * only the started ones appear, as rows. Pressing a career opens its details, and the panel's
 * button leads to the list or, for a single career, straight to its details. As long as the award
 * record is unread, the number of started careers and the badge's progress are held back, so that
 * missing data doesn't look like zero.
 */
import { memo } from 'react';
import { DashboardPanel } from 'app/components/advancement/dashboard-panel';
import { Badge } from 'app/components/library/badge';
import { BadgeRow } from 'app/components/library/badge-row';
import { onGround } from 'app/components/library/on-ground';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { careerImageOf } from 'app/components/pictures/career-images';
import { PROGRAM_CODES } from 'app/config/programs';
import { useTranslate } from 'app/i18n/utils-provider';
import { isRecordUnread } from 'app/state/advancements/panel-helpers';
import { getVocataAwards } from 'app/state/awards/selectors';
import { useAppSelector } from 'app/state/hooks';
import { TvActivityIndicator, TvBodyText } from 'kit';
import type { PanelProps } from '../advancement/panels';
import { UnreadAwards } from '../awards/unread-awards';

/** The careers that a scout of a post or club works on. */
export const CareersPanel = memo(function CareersPanel({ program, styles, navigation }: PanelProps) {
  const translate = useTranslate();
  const theme = useAppTheme(true);
  const isClub = program.code === PROGRAM_CODES.VOCATA_CLUB;
  const { clubCareers, postCareers, startedCareersIds, loading = false } = useAppSelector(getVocataAwards);
  const isUnread = useAppSelector((state) => isRecordUnread('award', state));
  const careers = isClub ? clubCareers : postCareers;
  // Set only if there is exactly one career; none or several leave it undefined.
  const [only] = careers.length === 1 ? careers : [];
  // Empty for a single career, which already has its badge and could otherwise be shown twice.
  const started = only ? [] : careers.filter(({ id }) => startedCareersIds.includes(id));
  const open = (careerId: number) => navigation.navigate('VocataCareerDetails', { careerId });
  // With three careers and none started, the button says selectCareer, but only after the record
  // has been read. Before that, an empty list of started ids proves nothing, so it says seeAll.
  const actionKey = only
    ? 'global.details'
    : isUnread || startedCareersIds.length > 0
      ? 'global.seeAll'
      : 'myAdvancements.vocata.selectCareer';
  // The progress label is rounded, so 66.6 is shown as 67, while the badge's progress gets the
  // exact value.
  return (
    <DashboardPanel
      loading={loading}
      onSeeAll={() => (only ? open(only.id) : navigation.navigate('VocataCareerList'))}
      seeAllId="see-all-careers-button"
      seeAllLabel={translate(actionKey)}
      styles={styles}
      title={translate(isClub ? 'myAdvancements.vocata.clubAward' : 'myAdvancements.vocata.careers')}
    >
      {isUnread && loading ? <TvActivityIndicator /> : <UnreadAwards />}
      {isUnread ? null : (
        <TvBodyText style={text}>
          {translate('myAdvancements.vocata.careersInProgress', { inProgress: startedCareersIds.length })}
        </TvBodyText>
      )}
      {only ? (
        <Badge
          image={careerImageOf(only.id)}
          imageStyle={picture}
          labelSize="medium"
          name={only.name}
          onPress={() => open(only.id)}
          progress={isUnread ? undefined : only.progress}
          progressColor={onGround(theme.PROGRAM_PRIMARY ?? theme.BLUE, theme)}
          progressLabelStyle={{ color: theme.TEXT }}
          progressLabel={translate('myAdvancements.vocata.progress', { progress: Math.round(only.progress) })}
        />
      ) : null}
      {started.map(({ id, name, status, progress }) => (
        <BadgeRow
          image={careerImageOf(id)}
          key={id}
          name={name}
          onPress={() => open(id)}
          progress={progress}
          progressColor={theme.STATUS_COLORS[status]}
        />
      ))}
      {!only && started.length === 0 && !isUnread ? (
        <TvBodyText style={text}>{translate('myAdvancements.vocata.anyCareerInProgress')}</TvBodyText>
      ) : null}
    </DashboardPanel>
  );
});

const text = { paddingVertical: 8 } as const;
const picture = { width: 120, height: 120 } as const;
