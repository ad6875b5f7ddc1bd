/*
 * Wraps the PIN screens in the common layout, with a translated title and a back button in the
 * header.
 */
import type { ReactNode } from 'react';
import { HeaderButton } from 'app/components/frame/header-button';
import { Layout } from 'app/components/frame/layout';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate } from 'app/services/navigation-ref';
import { useAppSelector } from 'app/state/hooks';

/** The frame around the access-PIN screens. Its button leaves them, whichever shows. */
export const AccessPinFrame = ({ children }: { children: ReactNode }) => {
  const translate = useTranslate();
  const { goBack } = useNavigate();
  // The security state may not exist yet, which counts as not loading. While it is loading, the
  // layout is told so, whichever screen is inside.
  const loading = useAppSelector(({ security }) => security?.loading ?? false);
  return (
    <Layout
      id="access-pin"
      title={translate('accessPin.sceneTitle')}
      loading={loading}
      leftAction={<HeaderButton icon="arrow-back" label="go back" onPress={goBack} />}
    >
      {children}
    </Layout>
  );
};
