import { useCallback } from 'react';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import { mainRoot, setNavRoot } from 'app/state/native-nav/actions';

/** Closes the tour and opens the application's main screen. */
export const useGoToMain = (): (() => void) => {
  const dispatch = useAppDispatch();
  const isAdult = useAppSelector(({ user }) => user.isAdult);
  return useCallback(() => void dispatch(setNavRoot(mainRoot(isAdult))), [dispatch, isAdult]);
};
