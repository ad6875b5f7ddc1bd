/*
 * Draws a card for one course and offers a button to take or retake it. The expiration date
 * becomes a number of days, and that number decides the mark beside the title, the wording of the
 * date line and whether the button appears. The lower part needs a string as expiration date: null
 * or undefined leaves only the title and the mark.
 */
import { StyleSheet, View } from 'react-native';
import { TvBodyText, TvButton, TvCard, TvH3, TvIcon, TvText } from 'kit';
import { useTranslate } from 'app/i18n/utils-provider';
import { capitalize, capitalizeFirstLetter } from 'kit/utils/text';
import { useAppTheme } from '../library/use-app-theme';
import { getDaysLeft, getTrainingStatus } from './training-status';

export interface TrainingProps {
  name?: string;
  description?: string;
  /** "MM/DD/YYYY" */
  completionDate?: string | null;
  expirationDate?: string | null;
  openTraining?: () => void;
}

/**
 * Rendered only for a completed course, so a course never taken shows no mark. Valid and expiring
 * share the check icon and differ in color alone.
 */
const StatusMark = ({ daysLeft }: { daysLeft: number }) => {
  const translate = useTranslate();
  const { ICON_OK, ICON_WARNING, ICON_EXPIRED } = useAppTheme();
  const status = getTrainingStatus(daysLeft);
  if (status !== 'expired') return <TvIcon color={status === 'valid' ? ICON_OK : ICON_WARNING} name="check-circle" size={24} />;
  return (
    <View style={styles.mark}>
      <TvText style={{ color: ICON_EXPIRED }}>{capitalizeFirstLetter(translate('global.expired'))}</TvText>
      <TvIcon color={ICON_EXPIRED} name="warning" size={24} />
    </View>
  );
};

/** A training course, with its completion and expiration dates. */
export const Training = ({ name = '', description = '', completionDate, expirationDate, openTraining }: TrainingProps) => {
  const translate = useTranslate();
  // A missing or empty date counts as 100 days, which is above the warning limit and therefore
  // valid.
  const daysLeft = getDaysLeft(expirationDate);
  // Must use the same limit as getTrainingStatus, or the mark and the date line would contradict
  // each other on the expiry day, when daysLeft is 0.
  const isExpired = daysLeft <= 0;
  // A completed course with 10 days left gets no button. One never completed does, whatever its
  // date.
  const needsCourse = Boolean(openTraining) && (!completionDate || isExpired);
  return (
    <TvCard style={styles.card}>
      <View style={styles.head}>
        <TvH3 style={styles.title}>{[name, description].filter(Boolean).join(' ')}</TvH3>
        {completionDate ? <StatusMark daysLeft={daysLeft} /> : null}
      </View>
      {typeof expirationDate === 'string' ? (
        <>
          {completionDate ? (
            <TvBodyText>{capitalize(translate('global.completedOn', { dateCompleted: completionDate }))}</TvBodyText>
          ) : null}
          {completionDate && expirationDate ? (
            <TvBodyText>
              {capitalize(translate(isExpired ? 'global.expiredOn' : 'global.expiresOn', { dateExpired: expirationDate }))}
            </TvBodyText>
          ) : null}
          {needsCourse ? (
            <TvButton
              label={translate(completionDate ? 'sgt.retakeCourse' : 'sgt.takeCourse')}
              onPress={openTraining}
              style={styles.course}
            />
          ) : null}
        </>
      ) : null}
    </TvCard>
  );
};

const styles = StyleSheet.create({
  card: { marginHorizontal: 16, marginVertical: 8, padding: 16 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flex: 1 },
  mark: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  course: { alignSelf: 'center' },
});
