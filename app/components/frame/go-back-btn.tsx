import { useContext } from 'react';
import { NavigationContext } from '@react-navigation/native';
import { HeaderButton } from './header-button';
import type { HeaderButtonProps } from './header-button';

/** The back arrow: goes back in the current stack unless the screen says otherwise. */
export const GoBackBtn = (props: HeaderButtonProps) => {
  const navigation = useContext(NavigationContext);
  return <HeaderButton icon="arrow-back" onPress={() => navigation?.goBack()} {...props} />;
};
