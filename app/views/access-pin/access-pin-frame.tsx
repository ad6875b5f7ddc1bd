import type { ReactNode } from 'react';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { Layout } from 'app/components/frame/layout';
import { useTranslate } from 'app/i18n/utils-provider';
import { useAppSelector } from 'app/state/hooks';

/** The layout around the access PIN screens. Its back button leaves all of them, whichever is open. */
export const AccessPinFrame = ({ children }: { children: ReactNode }) => {
  const translate = useTranslate();
  const loading = useAppSelector(({ security }) => security?.loading ?? false);
  return (
    <Layout id="access-pin" title={translate('accessPin.sceneTitle')} loading={loading} leftAction={<GoBackBtn />}>
      {children}
    </Layout>
  );
};
