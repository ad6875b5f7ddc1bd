import { useCallback, useEffect } from 'react';
import { useAppDispatch, useAppSelector, useViewedScoutId } from 'app/state/hooks';
import { isApplicationKnown } from 'app/state/path-to-zenith/selectors';
import { getZenithApplication } from 'app/state/path-to-zenith/thunks';

/** The state of the viewed scout's application, and a function that reads it again. */
export const useApplication = () => {
  const dispatch = useAppDispatch();
  const scoutId = useViewedScoutId();
  const isKnown = useAppSelector(isApplicationKnown);
  const loading = useAppSelector(({ pathToZenith }) => pathToZenith.loading) ?? false;
  const error = useAppSelector(({ pathToZenith }) => pathToZenith.error);
  const read = useCallback(() => void dispatch(getZenithApplication(scoutId)), [dispatch, scoutId]);
  return { scoutId, isKnown, loading, error, read };
};

/** Reads the application if it is missing. For screens with a form, which must not open before the application is known. */
export const useMissingApplication = () => {
  const application = useApplication();
  const { isKnown, read } = application;
  useEffect(() => {
    if (!isKnown) read();
  }, [isKnown, read]);
  return application;
};
