import type { FunctionComponent } from 'react';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { Layout } from 'app/components/frame/layout';
import { ComingLater } from 'app/components/persons/coming-later';
import { useTranslate } from 'app/i18n/utils-provider';

/** Stands for a screen that is still to be built: one line, and the way back. */
export const unbuilt = (name: string): FunctionComponent<object> => {
  const UnbuiltScreen = () => {
    const translate = useTranslate();
    return (
      <Layout id={name} leftAction={<GoBackBtn label={translate('global.goBack')} />}>
        <ComingLater />
      </Layout>
    );
  };
  return UnbuiltScreen;
};
