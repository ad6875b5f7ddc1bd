import { useDispatch, useSelector } from 'react-redux';
import type { AppDispatch, RootState } from './types';

export const useAppDispatch = useDispatch.withTypes<AppDispatch>();
export const useAppSelector = useSelector.withTypes<RootState>();

/** The scout whose record the screens show; parents and leaders switch between several. */
export const useViewedScoutId = (): string => useAppSelector(({ user }) => user.selectedProfile) ?? '';

/** The signed-in user, or the member as whom an administrator acts. */
export const useSignedInId = (): string => useAppSelector(({ user }) => user.id) ?? '';
