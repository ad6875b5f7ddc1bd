/*
 * Shows an adult's completed courses from the training state, and asks for them again only when
 * the user refreshes. The thunk's result is not used here directly: courses, loading flag and
 * error all arrive through the store.
 */
import { FriendlyNote } from 'app/components/library/friendly-note';
import { Training } from 'app/components/persons/training';
import { useTranslate } from 'app/i18n/utils-provider';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import { getCompletedTraining } from 'app/state/training/thunks';
import { getOwnPersonGuid } from 'app/state/user/selectors';
import { capitalizeFirstLetter } from 'kit/utils/text';
import { TrainingScreen } from './training-screen';

/** The courses that an adult has completed. The account screen has already loaded them from the device. */
export const CompletedTraining = () => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  // The entry can be absent, in which case data stays undefined and the screen shows neither
  // courses nor the note. The note needs a list that is really empty, with no load running and no
  // error.
  const { data, loading = false, error } = useAppSelector(({ training }) => training.completed) ?? {};
  const personGuid = useAppSelector(getOwnPersonGuid);
  // The error code becomes part of the translation key. The index in each course's key keeps
  // entries apart when a name is missing or occurs twice, as in "Camping-0" and "Camping-1".
  return (
    <TrainingScreen
      error={error ? translate(`completedTraining.error.${String(error)}`) : undefined}
      id="completedTraining"
      loading={loading}
      onRefresh={() => dispatch(getCompletedTraining(personGuid))}
      title={capitalizeFirstLetter(translate('completedTraining.sceneTitle'))}
    >
      {data?.length === 0 && !loading && !error ? <FriendlyNote icon="school" text={translate('completedTraining.none')} /> : null}
      {data?.map(({ courseName, courseDescription, completionDate, expirationDate }, index) => (
        <Training
          completionDate={completionDate}
          description={courseDescription}
          expirationDate={expirationDate}
          key={`${courseName ?? ''}-${index}`}
          name={courseName}
        />
      ))}
    </TrainingScreen>
  );
};
