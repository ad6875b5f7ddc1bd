import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useNavigate } from 'app/services/navigation-ref';
import { useAppDispatch } from 'app/state/hooks';
import { isOwnStorefront } from 'app/state/kiv/thunks';

/** A tapped notification may have changed the scout meanwhile: then the sale starts again, at that scout's fundraisers. */
export const useOwnStorefront = (): void => {
  const dispatch = useAppDispatch();
  const { navigate } = useNavigate();
  useFocusEffect(
    useCallback(() => {
      if (!dispatch(isOwnStorefront())) navigate('StoreFront');
    }, [dispatch, navigate]),
  );
};
