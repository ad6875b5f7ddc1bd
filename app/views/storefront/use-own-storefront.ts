import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useNavigate } from 'app/services/navigation-ref';
import { useAppDispatch } from 'app/state/hooks';
import { isOwnStorefront } from 'app/state/kiv/thunks';

/** Another scout may have been opened from elsewhere meanwhile: then the sale starts again, at that scout's fundraisers. */
export const useOwnStorefront = (): void => {
  const dispatch = useAppDispatch();
  const { navigate } = useNavigate();
  useFocusEffect(
    useCallback(() => {
      if (!dispatch(isOwnStorefront())) navigate('StoreFront');
    }, [dispatch, navigate]),
  );
};
