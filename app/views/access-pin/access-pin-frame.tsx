import type { ReactNode } from 'react';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { Layout } from 'app/components/frame/layout';
import { useTranslate } from 'app/i18n/utils-provider';
import { useAppSelector } from 'app/state/hooks';

/** The frame around the access-PIN screens. Its button leaves them, whichever shows. */
export const AccessPinFrame = ({ children }: { children: ReactNode }) => {
  const translate = useTranslate();
  const loading = useAppSelector(({ security }) => security?.loading ?? false);
  return (
    <Layout id="access-pin" title={translate('accessPin.sceneTitle')} loading={loading} leftAction={<GoBackBtn />}>
      {children}
    </Layout>
  );
};
