import { useTranslate } from 'app/i18n/utils-provider';
import { openModal } from 'app/services/navigation-ref';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import { saveZenithSection, type SectionChange } from 'app/state/path-to-zenith/thunks';
import type { ZenithSection } from 'app/state/path-to-zenith/types';

/** Saves a section from within its step. The steps' own alert tells of refusals; that nothing was sent is told here. */
export const useStepSave = () => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const online = useAppSelector(({ app }) => app.online);
  return async <Name extends ZenithSection>(section: Name, change: SectionChange<Name>): Promise<boolean> => {
    const isSaved = await dispatch(saveZenithSection(section, change));
    if (!isSaved && !online) {
      openModal('StateDialog', {
        variant: 'error',
        title: translate('zenithPath.error.updateZenithApplicationFailed'),
        message: translate('zenithPath.notSaved'),
      });
    }
    return isSaved;
  };
};
