import { useEffect, useRef, useState } from 'react';
import { useTranslate } from 'app/i18n/utils-provider';
import { openModal, useNavigate } from 'app/services/navigation-ref';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import { saveZenithSection, type SectionChange } from 'app/state/path-to-zenith/thunks';
import type { ZenithSection } from 'app/state/path-to-zenith/types';
import { getViewedPerson } from 'app/state/user/selectors';

/**
 * Reports a failed save in a dialog. If the form has closed, the dialog names the scout, because the user may view another
 * one now.
 */
export const useSaveFailure = () => {
  const translate = useTranslate();
  const scoutName = useAppSelector(getViewedPerson)?.fullName;
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);
  const describe = (reason?: string): string | undefined => (isOpen.current ? reason : scoutName);
  const reportFailure = () =>
    openModal('StateDialog', {
      variant: 'error',
      title: translate('zenithPath.error.updateZenithApplicationFailed'),
      message: describe(translate('zenithPath.notSaved')),
    });
  return { isOpen, describe, reportFailure };
};

/** Saves a section and goes back. If the save fails, it says so, and the screen stays open with the user's input. */
export const useSectionSave = () => {
  const dispatch = useAppDispatch();
  const { goBack } = useNavigate();
  const [isSaving, setIsSaving] = useState(false);
  const { isOpen, reportFailure } = useSaveFailure();

  const save = async <Name extends ZenithSection>(section: Name, change: SectionChange<Name>): Promise<void> => {
    setIsSaving(true);
    const isSaved = await dispatch(saveZenithSection(section, change));
    setIsSaving(false);
    if (!isSaved) reportFailure();
    else if (isOpen.current) goBack();
  };
  return { isSaving, save };
};
