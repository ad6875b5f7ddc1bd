import { useEffect } from 'react';
import { HeaderDropdown } from 'app/components/frame/header-dropdown';
import { ProgramsList } from 'app/components/persons/programs-list';
import type { SelectPerson } from 'app/components/persons/scout-card';
import { ScoutsList } from 'app/components/persons/scouts-list';
import { isEnabled } from 'app/config/feature-flags';
import { useTranslate } from 'app/i18n/utils-provider';
import { BENCHMARKS, withBenchmark } from 'app/services/benchmarks';
import { useNavigate } from 'app/services/navigation-ref';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import { closeScoutList, openScoutList } from 'app/state/native-nav/actions';
import { getProfile } from 'app/state/profiles/thunks';
import { switchUser } from 'app/state/user/thunks';

/** Opens below the header. Adults switch to another scout, and youth to another programme. */
export const ScoutListModal = () => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const { navigate, goBack } = useNavigate();
  const isAdult = useAppSelector(({ user }) => user.isAdult) ?? false;
  const isYouth = useAppSelector(({ user }) => user.isYouth) ?? true;

  useEffect(() => {
    dispatch(openScoutList());
    // However the list was closed, the header must be able to open it again.
    return () => void dispatch(closeScoutList());
  }, [dispatch]);

  const select: SelectPerson = (program, userId, unitId) => {
    dispatch(closeScoutList());
    withBenchmark(BENCHMARKS.SWITCH_USER, userId, 'userId', !isEnabled('uiBenchmarking')).start(BENCHMARKS.SELECTING_USER_PROGRAM, {
      programCode: program?.code ?? '',
    });
    dispatch(switchUser(userId, program, unitId));
    if (isAdult) navigate('Scout', { selectedUserId: userId, program, unitId });
    // Youth have no such route. The screen below already shows the chosen programme.
    else goBack();
  };
  const addConnection = () => {
    dispatch(closeScoutList());
    navigate('SearchScout');
  };
  const refreshProfile = (userId: string) => {
    // The list shows the result.
    dispatch(getProfile(userId)).catch(() => undefined);
  };
  return (
    <HeaderDropdown label={translate('scouts.myScouts')} onClose={goBack}>
      {isAdult ? <ScoutsList disableOffline onGoToAddConnection={addConnection} onSelect={select} refreshProfile={refreshProfile} /> : null}
      {!isAdult && isYouth ? <ProgramsList onSelect={select} /> : null}
    </HeaderDropdown>
  );
};
