/*
 * Loads one unit and shows it in the colours of its program. The route gives the organization's
 * guid, the store gives the leader's role there, and the role's unit type selects both the theme
 * and the youth that are requested. `Unit` owns loading, theme and header, and shares the role
 * through `UnitContext`; `UnitContent` owns sorting, filters and the open panel, and passes them
 * to the roster. Refreshing the roster runs the same `load` as opening the screen.
 */
import { useNavigationState } from '@react-navigation/native';
import { useCallback, useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ThemeProvider, useTvThemeByProgram } from 'kit';
import { readableColor } from 'kit/utils/colors';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { HeaderButton } from 'app/components/frame/header-button';
import { Layout } from 'app/components/frame/layout';
import { PROGRAM_CODES_BY_ID, THEMES_BY_PROGRAM } from 'app/config/programs';
import { useTranslate } from 'app/i18n/utils-provider';
import { whenSettled } from 'app/components/frame/when-settled';
import { useNavigate, useRouteParams } from 'app/services/navigation-ref';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import { getOrganizationEntry } from 'app/state/organizations/selectors';
import { getOrganizationProfile, getSubUnits, getUnitYouthRoster } from 'app/state/organizations/thunks';
import { getLeaderRoleOrganizationById } from 'app/state/user/selectors';
import { useChange } from '../advancement/use-change';
import { Filters } from './filters';
import type { OpenPanel } from './filters';
import { OrganizationDetails } from './organization-details';
import { Roster } from './roster';
import type { RosterFilters, SortChoice } from './roster-order';
import { NO_ROLE, UnitContext } from './unit-context';

/**
 * One shared object, so that the initial filters have a stable identity.
 */
const NO_FILTERS: RosterFilters = {};

/** The unit with its youth, and the sheet for sorting and filtering them. */
const UnitContent = ({ organizationGuid, load }: { organizationGuid: string; load: () => void }) => {
  // An entry without a loading flag counts as not loading.
  const loading = useAppSelector((state) => getOrganizationEntry(state, organizationGuid).loading) ?? false;
  const [openPanel, setOpenPanel] = useState<OpenPanel>(null);
  const [sortBy, setSortBy] = useState<SortChoice>('firstName-asc');
  const [filters, setFilters] = useState(NO_FILTERS);
  const closePanel = useCallback(() => setOpenPanel(null), []);
  // Memoized so that opening a panel or changing a filter hands the roster the same header
  // element, and React can skip rendering the details again.
  const header = useMemo(() => <OrganizationDetails organizationGuid={organizationGuid} />, [organizationGuid]);
  return (
    <>
      <Roster filters={filters} header={header} onOpenPanel={setOpenPanel} onRefresh={load} refreshing={loading} sortBy={sortBy} />
      <Filters onClose={closePanel} onFilter={setFilters} onSort={setSortBy} openPanel={openPanel} />
    </>
  );
};

/** One unit that the signed-in adult leads. */
export const Unit = () => {
  const { organizationGuid = '' } = useRouteParams('Unit');
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const { openModal } = useNavigate();
  // The fallback is a constant and not a new object, so the context value stays the same between
  // renders while no role is found.
  const role = useAppSelector((state) => getLeaderRoleOrganizationById(state, organizationGuid)) ?? NO_ROLE;
  const nightMode = useAppSelector(({ settings }) => settings.user.isNightModeEnabled) ?? false;
  const [isListOpen, setIsListOpen] = useState(false);
  const online = useAppSelector(({ app }) => app.online);
  const { unitTypeId } = role;
  // Without a role the key is the text 'undefined'. If no program is found for a key,
  // `programCode` is undefined and the theme hook gets no program theme.
  const programCode = PROGRAM_CODES_BY_ID[String(unitTypeId)];
  const theme = useTvThemeByProgram(programCode && THEMES_BY_PROGRAM[programCode], !nightMode);

  // Kept apart from `load` because returning from a youth's record needs fresh youth data but not
  // a new organization profile. Neither request is awaited, so they run side by side.
  const loadYouth = useCallback(() => {
    void dispatch(getUnitYouthRoster(organizationGuid, unitTypeId));
    void dispatch(getSubUnits(organizationGuid, unitTypeId));
  }, [dispatch, organizationGuid, unitTypeId]);
  // Its identity changes with the guid or the unit type, and this makes the effect below run
  // again. A role that arrives later therefore triggers a second load with the right unit type.
  const load = useCallback(() => {
    void dispatch(getOrganizationProfile(organizationGuid));
    loadYouth();
  }, [dispatch, loadYouth, organizationGuid]);
  useEffect(() => {
    // The result is returned so that React can use it as the cleanup when the dependencies change
    // or the screen unmounts.
    return whenSettled(load);
    // `online` is a dependency so that failed reads are repeated when the connection is back.
  }, [load, online]);
  // The leader may have awarded a rank on a youth's record above this screen. Dialogs and other tabs don't change `isOnTop`.
  const isOnTop = useNavigationState((state) => state.routes[state.index]?.name === 'Unit');
  // The callback concerns both directions of the change, so it checks `isOnTop` itself: leaving
  // the screen loads nothing, and neither does coming back while offline.
  useChange(isOnTop, () => {
    if (isOnTop && online) whenSettled(loadYouth);
  });

  const openUnits = () => {
    // Ignores further presses while the list is open, so that it isn't stacked twice. The list
    // sets the flag itself when it mounts and clears it when it goes; if it failed to clear it,
    // this button would stay dead.
    if (isListOpen) return;
    openModal('UnitRoleList', {
      openUnitRoleList: () => setIsListOpen(true),
      closeUnitRoleList: () => setIsListOpen(false),
      selectedOrganizationGuid: organizationGuid,
    });
  };
  const { specialPrimary } = theme.colors;
  // The accent colour is adjusted against the header's background, and the title, back button and
  // list button share the result.
  const titleColor = readableColor(theme.colors.specialAccent, specialPrimary);
  return (
    <ThemeProvider theme={theme}>
      <UnitContext.Provider value={role}>
        <View style={styles.fill}>
          <Layout
            childrenStyle={{ backgroundColor: theme.colors.background }}
            headerBackgroundColor={specialPrimary}
            headerTextColor={titleColor}
            id="unit"
            leftAction={<GoBackBtn color={titleColor} />}
            rightAction={
              <HeaderButton
                color={titleColor}
                dropdown
                dropdownOpen={isListOpen}
                icon="list"
                label={translate('scouts.myUnits')}
                onPress={openUnits}
              />
            }
            skipBorderRadius
            title={translate('unit.sceneTitle')}
          >
            {/* The key resets the filters for another unit, because it has other ranks and dens. */}
            <UnitContent key={organizationGuid} load={load} organizationGuid={organizationGuid} />
          </Layout>
        </View>
      </UnitContext.Provider>
    </ThemeProvider>
  );
};

/**
 * Lets the wrapper fill the screen, so that the layout inside has the full height.
 */
const styles = StyleSheet.create({ fill: { flex: 1 } });
