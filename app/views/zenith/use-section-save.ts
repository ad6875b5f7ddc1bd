import { useEffect, useRef, useState } from 'react';
import { useTranslate } from 'app/i18n/utils-provider';
import { openModal, useNavigate } from 'app/services/navigation-ref';
import { useAppDispatch } from 'app/state/hooks';
import { saveZenithSection, type SectionChange } from 'app/state/path-to-zenith/thunks';
import type { ZenithSection } from 'app/state/path-to-zenith/types';

/** Saves a section and goes back; a save that fails leaves the screen with all that was typed, and says so. */
export const useSectionSave = () => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const { goBack } = useNavigate();
  const [isSaving, setIsSaving] = useState(false);
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  const save = async <Name extends ZenithSection>(section: Name, change: SectionChange<Name>): Promise<void> => {
    setIsSaving(true);
    const isSaved = await dispatch(saveZenithSection(section, change));
    setIsSaving(false);
    if (isSaved) {
      if (isOpen.current) goBack();
      return;
    }
    openModal('StateDialog', {
      variant: 'error',
      title: translate('zenithPath.error.updateZenithApplicationFailed'),
      message: isOpen.current ? translate('zenithPath.notSaved') : undefined,
    });
  };
  return { isSaving, save };
};
