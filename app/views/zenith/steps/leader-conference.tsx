/*
 * Lets the user pick and save the conference date, unless the rank's record already holds one. A
 * recorded date locks the picker and is copied into the application once if the stored date
 * differs. Otherwise a picked date stays in local state until the button saves it. A date outside
 * the person's extension brings up an alert with the allowed period.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TvAlert, TvButton, TvDatePicker } from 'kit';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { PROGRAM_CODES, PROGRAM_ID_BY_CODES } from 'app/config/programs';
import { useFormatDate, useFormatFieldDate, useTranslate } from 'app/i18n/utils-provider';
import { findReqId } from 'app/state/advancements/requirement-trees';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import { getApplication } from 'app/state/path-to-zenith/selectors';
import { saveZenithSection } from 'app/state/path-to-zenith/thunks';
import { getUserRanksByProgramId } from 'app/state/ranks/selectors';
import type { RootState } from 'app/state/types';
import { getViewedPerson } from 'app/state/user/selectors';
import { atNoon, toDate } from 'app/utils/dates';
import { isInExtension } from './extension-range';
import { useStepSave } from './use-step-save';

const TOP_RANK = 7;
const CONFERENCE_REQUIREMENT = 616;

/** The date of the conference in the rank's own record. */
const getRecordedConference = (state: RootState): string => {
  // The rank may be missing from the list. The empty fallbacks below then lead to an empty string,
  // which the component reads as no recorded date.
  const rank = getUserRanksByProgramId(state, PROGRAM_ID_BY_CODES[PROGRAM_CODES.SCOUTS_TRV]).find(({ id }) => id === TOP_RANK);
  return findReqId(rank?.requirements ?? [], CONFERENCE_REQUIREMENT)?.dateCompleted ?? '';
};

/** The date of the conference with the unit's leader. A date in the rank's record takes precedence. */
export const LeaderConference = () => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const formatDate = useFormatDate();
  const formatFieldDate = useFormatFieldDate();
  const { BACKGROUND_DARKEN } = useAppTheme();
  const save = useStepSave();
  const recorded = useAppSelector(getRecordedConference);
  const stored = useAppSelector((state) => getApplication(state).leaderConference?.conferenceDate);
  const person = useAppSelector(getViewedPerson);
  // Starts from the stored date, so the picker shows what was saved before. Null means that
  // nothing has been chosen.
  const [picked, setPicked] = useState(stored ? toDate(stored) : null);
  // Saving is off until a date is picked, because the initial value is already stored.
  const [disableSave, setDisableSave] = useState(true);
  const [isOutside, setIsOutside] = useState(false);
  // Decided once on mounting, so the store update that follows the sync can't trigger another.
  // With '2024-03-15' recorded and '2024-03-10' stored it holds the recorded date; with equal
  // dates it is empty. The times are compared because two Date objects are never equal by
  // themselves.
  const [toSync] = useState(recorded && (!stored || toDate(stored).getTime() !== toDate(recorded).getTime()) ? recorded : '');
  useEffect(() => {
    if (toSync) void dispatch(saveZenithSection('leaderConference', { conferenceDate: toSync }));
  }, [dispatch, toSync]);

  const pick = (date: Date) => {
    // The stored value goes through atNoon, while the check below takes the date as picked. That
    // check reads just the local year, month and day.
    setPicked(atNoon(date));
    setIsOutside(!isInExtension(date, person));
    setDisableSave(false);
  };
  const submit = async () => {
    // The button turns off after a successful save and stays on after a failed one, so the user
    // can try again.
    if (await save('leaderConference', { conferenceDate: picked })) setDisableSave(true);
  };
  // Keeps the first ten characters, so '2019-02-01T00:00:00' is formatted as '2019-02-01'. A
  // missing date gives an empty text.
  const dayOf = (date?: string | null) => (date ? formatDate(date.slice(0, 10)) : '');
  return (
    <View style={[styles.body, { backgroundColor: BACKGROUND_DARKEN }]}>
      <TvDatePicker
        disabled={recorded !== ''}
        formatter={formatFieldDate}
        icon="event"
        label={translate('zenithPath.leaderConference.emptyDate')}
        onChange={pick}
        value={recorded ? toDate(recorded) : picked}
      />
      {isOutside ? (
        <TvAlert
          message={translate('zenithPath.leaderConference.dateExtensionError', {
            initialDate: dayOf(person?.zenithExtEffectiveDt),
            endDate: dayOf(person?.zenithExtExpiryDt),
          })}
          timeForAutoDismiss={0}
          variant="error"
        />
      ) : null}
      <TvButton
        capitalize
        disabled={disableSave}
        label={translate('zenithPath.leaderConference.submitButton')}
        mode="outlined"
        onPress={() => void submit()}
        size="spread"
        style={styles.button}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  body: { alignSelf: 'stretch', gap: 16, marginHorizontal: -12, padding: 12, borderRadius: 12 },
  button: { marginHorizontal: 0 },
});
