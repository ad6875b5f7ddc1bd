import { useContext } from 'react';
import { NavigationContext } from '@react-navigation/native';
import { useTranslate } from 'app/i18n/utils-provider';
import { HeaderButton } from './header-button';
import type { HeaderButtonProps } from './header-button';

/** The back arrow. Goes back in the current stack, unless the screen passes its own `onPress`. */
export const GoBackBtn = (props: HeaderButtonProps) => {
  const translate = useTranslate();
  const navigation = useContext(NavigationContext);
  const goBack = () => {
    if (navigation?.canGoBack()) navigation.goBack();
  };
  return <HeaderButton accessibilityLabel={translate('global.goBack')} icon="arrow-back" onPress={goBack} {...props} />;
};
