import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { useNavigate } from 'app/services/navigation-ref';
import { useAppDispatch } from 'app/state/hooks';
import { isOwnStorefront } from 'app/state/kiv/thunks';

/** If the user has opened another scout elsewhere, the sale starts again with that scout's fundraisers. */
export const useOwnStorefront = (): void => {
  const dispatch = useAppDispatch();
  const { navigate } = useNavigate();
  useFocusEffect(
    useCallback(() => {
      if (!dispatch(isOwnStorefront())) navigate('StoreFront');
    }, [dispatch, navigate]),
  );
};
