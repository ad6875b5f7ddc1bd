/*
 * Shows the leader's units in a dropdown, with the unit of the screen below marked as selected.
 * That screen's header keeps an "is open" flag, and this component sets it through the two
 * callbacks: on when it mounts, off when it goes away by whichever route.
 */
import { useEffect, useRef } from 'react';
import { HeaderDropdown } from 'app/components/frame/header-dropdown';
import { List } from 'app/components/library/list';
import { useTranslate } from 'app/i18n/utils-provider';
import { onBackAction } from 'app/platform/back-action';
import { useNavigate } from 'app/services/navigation-ref';
import { useAppSelector } from 'app/state/hooks';
import { getLeaderRoles } from 'app/state/user/selectors';
import { UnitCard } from './unit-card';

interface UnitRoleListProps {
  openUnitRoleList: () => void;
  closeUnitRoleList: () => void;
  selectedOrganizationGuid?: string | null;
}

/**
 * These styles live outside the component so that the list gets the same objects on each render.
 */
const FLAT = { marginHorizontal: 0, paddingVertical: 0 };
const NO_LINE = { height: 0 };
const SPACE = { paddingVertical: 8 };

/** Opens below the unit's header, to switch to another unit. */
export const UnitRoleList = ({ openUnitRoleList, closeUnitRoleList, selectedOrganizationGuid = null }: UnitRoleListProps) => {
  const translate = useTranslate();
  const { goBack } = useNavigate();
  const { unitRoles } = useAppSelector(getLeaderRoles);
  // Keeps the callbacks of the first render, so that the effect can run once per mount. Later
  // callbacks are not picked up there, so they must keep working for the whole life of the list.
  const header = useRef({ openUnitRoleList, closeUnitRoleList });
  useEffect(() => {
    const { openUnitRoleList: open, closeUnitRoleList: close } = header.current;
    open();
    // Only resets the flag and returns false; it doesn't navigate itself.
    const stopListening = onBackAction(() => {
      close();
      return false;
    });
    return () => {
      stopListening();
      // However the list was closed, the header must be able to open it again.
      close();
    };
  }, []);
  // The cleanup resets the flag once more after `goBack`, which does no harm because it is just
  // set to false again.
  const close = () => {
    closeUnitRoleList();
    goBack();
  };
  return (
    <HeaderDropdown label={translate('scouts.myUnits')} onClose={close}>
      <List
        contentStyle={SPACE}
        data={unitRoles}
        itemStyle={FLAT}
        renderItem={(unit) => (
          <UnitCard closeUnitRoleList={closeUnitRoleList} isSelected={unit.organizationGuid === selectedOrganizationGuid} unit={unit} />
        )}
        separatorStyle={NO_LINE}
        testId="units"
      />
    </HeaderDropdown>
  );
};
