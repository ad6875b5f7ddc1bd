import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import { saveZenithSection, type SectionChange } from 'app/state/path-to-zenith/thunks';
import type { ZenithSection } from 'app/state/path-to-zenith/types';
import { useSaveFailure } from '../use-section-save';

/** Saves a section from its step. While the step is open, the alert above the steps explains why the service refused. */
export const useStepSave = () => {
  const dispatch = useAppDispatch();
  const online = useAppSelector(({ app }) => app.online);
  const { isOpen, reportFailure } = useSaveFailure();
  return async <Name extends ZenithSection>(section: Name, change: SectionChange<Name>): Promise<boolean> => {
    const isSaved = await dispatch(saveZenithSection(section, change));
    if (!isSaved && (!online || !isOpen.current)) reportFailure();
    return isSaved;
  };
};
