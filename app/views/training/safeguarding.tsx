/*
 * Reads the safeguarding courses on opening and on refresh, and lists those with a completion
 * date. The thunk writes to the training state, from which the screen takes courses, loading flag
 * and error. A second entry there, for a link, adds its own error and loading flag.
 */
import { useCallback, useEffect } from 'react';
import { FriendlyNote } from 'app/components/library/friendly-note';
import { Training } from 'app/components/persons/training';
import { useTranslate } from 'app/i18n/utils-provider';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import { getSgtTraining } from 'app/state/training/thunks';
import { getOwnPersonGuid } from 'app/state/user/selectors';
import { capitalizeFirstLetter } from 'kit/utils/text';
import { TrainingScreen } from './training-screen';

/** An adult's safeguarding courses, read again on each visit. */
export const Safeguarding = () => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const { data, loading = false, error } = useAppSelector(({ training }) => training.sgt) ?? {};
  const link = useAppSelector(({ training }) => training.link);
  const personGuid = useAppSelector(getOwnPersonGuid);
  // Changes with the person's GUID, so the effect below reads again once the GUID becomes known or
  // differs.
  const read = useCallback(() => dispatch(getSgtTraining(personGuid)), [dispatch, personGuid]);
  useEffect(() => {
    // The screen shows the error from the state.
    read().catch(() => undefined);
  }, [read]);
  // Stays undefined until there is data, so the note about having no courses can't appear before
  // the first result.
  const done = data?.filter(({ completionDate }) => completionDate);
  // An error of the courses goes before one of the link, and either of them suppresses the note.
  const code = error || link?.error;
  return (
    <TrainingScreen
      error={code ? translate(`sgt.error.${String(code)}`) : undefined}
      id="safeguarding"
      isOpening={link?.loading}
      loading={loading}
      onRefresh={read}
      title={capitalizeFirstLetter(translate('sgt.sceneTitle'))}
    >
      {done?.length === 0 && !loading && !code ? <FriendlyNote icon="school" text={translate('completedTraining.none')} /> : null}
      {done?.map((training) => (
        <Training key={training.name} {...training} />
      ))}
    </TrainingScreen>
  );
};
