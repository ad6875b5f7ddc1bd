/*
 * Shows a sheet over the unit's screen, with either the filters by rank and sub-unit or the choice
 * of a sort order. The parent decides which panel is open. Filters holds the choices and hands
 * them to the panels, which report each change back to it. The parent learns of them only when the
 * user presses the button that applies them, and the sheet closes right afterwards. Cancelling,
 * the back action and a press above the sheet close it without telling the parent of any choices.
 */
import { useEffect, useMemo, useState } from 'react';
import { Image, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { TvButton, TvCheckboxItem, TvDropdown, TvDropdownItem, TvH3, TvIcon, TvSelectionList, TvText } from 'kit';
import { usePressShield } from 'kit/components/press-shield';
import { useTvThemeMode } from 'kit/theme/theme-provider';
import { getUnitLogo } from 'app/components/library/program-logos';
import { contentColumn } from 'app/components/library/content-column';
import { useTranslate } from 'app/i18n/utils-provider';
import { onBackAction } from 'app/platform/back-action';
import { useAppSelector } from 'app/state/hooks';
import { getOrganizationEntry, getYouthRoster } from 'app/state/organizations/selectors';
import type { SubUnit } from 'app/state/organizations/types';
import { SORT_CHOICES } from './roster-order';
import type { RosterFilters, SortChoice } from './roster-order';
import { useUnit } from './unit-context';

/**
 * Null means that the sheet is closed.
 */
export type OpenPanel = 'filterBy' | 'sortBy' | null;

/**
 * One shared empty list, so the fallback isn't a new array on each render.
 */
const NO_SUB_UNITS: readonly SubUnit[] = [];

/**
 * The ranks and sub-units belong to Filters. Each setter expects the complete new selection, not
 * just the entry that changed.
 */
interface FilterByProps {
  onApply: (filters: RosterFilters) => void;
  onCancel: () => void;
  ranks: readonly string[];
  subUnits: readonly number[];
  setRanks: (ranks: string[]) => void;
  setSubUnits: (subUnits: number[]) => void;
}

const FilterBy = ({ onApply, onCancel, ranks, subUnits, setRanks, setSubUnits }: FilterByProps) => {
  const translate = useTranslate();
  const { organizationGuid, unitTypeId } = useUnit();
  const youth = useAppSelector((state) => getYouthRoster(state, organizationGuid, unitTypeId));
  const all = useAppSelector((state) => getOrganizationEntry(state, organizationGuid).subUnits) ?? NO_SUB_UNITS;
  // A rank stays in the list while it is ticked, even if its last youth has just earned the next one.
  const [ticked] = useState(ranks);
  // Ranks of the present youth come first, in roster order, followed by those ticked when the
  // panel opened and those ticked now. The set keeps the first of any duplicates: youth with A, B
  // and A plus a ticked C give A, B, C. Youth without an approved rank add nothing. The ranks from
  // the opening also keep an option in the list after it is unticked, so that it can be ticked
  // again.
  const rankOptions = useMemo(
    () => [...new Set([...youth.flatMap(({ highestRankApproved }) => highestRankApproved?.rank ?? []), ...ticked, ...ranks])],
    [ranks, ticked, youth],
  );
  const logo = getUnitLogo(unitTypeId);
  // Ignores a cleared dropdown, which reports null. The set prevents duplicates: picking 5 when 3
  // and 5 are selected leaves 3 and 5.
  const pick = (id: number | null) => {
    if (id !== null) setSubUnits([...new Set([...subUnits, id])]);
  };
  // Each sub-unit is either offered in the dropdown or shown as a button below it, depending on
  // whether it is selected. Pressing the button removes it from the selection and returns it to
  // the dropdown. A unit without sub-units gets no such section at all.
  return (
    <>
      <ScrollView style={styles.choices}>
        <TvH3>{translate('unit.byRank')}</TvH3>
        <TvSelectionList onChange={setRanks as (selection: never) => void} values={ranks}>
          {rankOptions.map((rank) => (
            <TvCheckboxItem key={rank} label={rank} value={rank} />
          ))}
        </TvSelectionList>
        {all.length > 0 ? (
          <>
            <TvH3 style={styles.heading}>{translate('unit.byDen')}</TvH3>
            <TvDropdown label={translate('unit.selectDenToFilter')} onChange={pick}>
              {all
                .filter(({ subUnitId }) => !subUnits.includes(subUnitId))
                .map(({ subUnitId, subUnitName }) => (
                  <TvDropdownItem key={subUnitId} label={subUnitName} value={subUnitId} />
                ))}
            </TvDropdown>
            <View style={styles.picked}>
              {all
                .filter(({ subUnitId }) => subUnits.includes(subUnitId))
                .map(({ subUnitId, subUnitName }) => (
                  <TvButton
                    key={subUnitId}
                    label={subUnitName}
                    leftChildren={logo ? <Image aria-hidden source={logo} style={styles.logo} /> : null}
                    mode="accent"
                    onPress={() => setSubUnits(subUnits.filter((id) => id !== subUnitId))}
                    rightChildren={<TvIcon color="#FFFFFF" name="close" size={16} />}
                    size="small"
                  />
                ))}
            </View>
          </>
        ) : null}
      </ScrollView>
      <View style={styles.actions}>
        <TvButton
          label={translate('global.search')}
          onPress={() => onApply({ selectedRanks: ranks, selectedSubUnits: subUnits })}
          size="large"
        />
        <TvButton label={translate('global.cancel')} mode="text" onPress={onCancel} size="small" />
      </View>
    </>
  );
};

/**
 * Pressing an order only marks it through onChoose; the roster is sorted when onDone passes the
 * choice on.
 */
const SortBy = ({ choice, onChoose, onDone }: { choice: SortChoice; onChoose: (choice: SortChoice) => void; onDone: () => void }) => {
  const translate = useTranslate();
  const { colors } = useTvThemeMode();
  // The name of an order selects both its text and its icon. For example, "firstName-asc" uses the
  // key unit.sort.firstName-asc and the ascending icon, and a name without that ending gets the
  // descending one. A new order therefore needs a translation and the right ending.
  return (
    <>
      <TvH3>{translate('unit.sortYouth')}</TvH3>
      <ScrollView accessibilityRole="radiogroup" style={styles.choices}>
        {SORT_CHOICES.map((name) => (
          <Pressable
            accessibilityRole="radio"
            accessibilityState={{ checked: name === choice }}
            aria-checked={name === choice}
            key={name}
            onPress={() => onChoose(name)}
            style={({ pressed }) => [styles.sort, (pressed || name === choice) && { backgroundColor: colors.selectedElementBackground }]}
          >
            <MaterialCommunityIcons
              aria-hidden
              color={colors.text}
              name={name.endsWith('-asc') ? 'sort-ascending' : 'sort-descending'}
              size={24}
            />
            <TvText style={styles.sortLabel}>{translate(`unit.sort.${name}`)}</TvText>
            {name === choice ? <TvIcon name="check-circle" /> : null}
          </Pressable>
        ))}
      </ScrollView>
      <View style={styles.actions}>
        <TvButton label={translate('global.done')} onPress={onDone} size="large" />
      </View>
    </>
  );
};

interface FiltersProps {
  openPanel: OpenPanel;
  onClose: () => void;
  onFilter: (filters: RosterFilters) => void;
  onSort: (choice: SortChoice) => void;
}

/**
 * The sheet for sorting and filtering the unit's youth. Choices that weren't applied are still there when it opens again.
 */
export const Filters = ({ openPanel, onClose, onFilter, onSort }: FiltersProps) => {
  const translate = useTranslate();
  const { colors } = useTvThemeMode();
  // These three states live here and not in the panels, because the panels unmount on closing
  // while this component stays mounted and renders null. Pressing the button without choosing an
  // order applies the initial one, by first name ascending.
  const [choice, setChoice] = useState<SortChoice>('firstName-asc');
  const [ranks, setRanks] = useState<string[]>([]);
  const [subUnits, setSubUnits] = useState<number[]>([]);
  usePressShield(openPanel !== null);
  // Listens for the back action only while a panel is open. The value that onBackAction returns
  // serves as the effect's cleanup, so closing or unmounting ends the listening. A parent that
  // passes a new onClose on each render makes this effect register again each time.
  useEffect(() => {
    if (!openPanel) return undefined;
    return onBackAction(() => {
      onClose();
      return true;
    });
  }, [onClose, openPanel]);

  // Must stay below all hooks, since their number may not differ between renders. Returning null
  // also unmounts the filter panel, so its list of ranks ticked at the opening is taken afresh
  // next time.
  if (!openPanel) return null;
  return (
    <View
      aria-label={translate(openPanel === 'sortBy' ? 'unit.sortYouth' : 'unit.filterYouth')}
      aria-modal
      role="dialog"
      style={[styles.cover, { backgroundColor: colors.backdrop }]}
    >
      <Pressable accessibilityLabel={translate('global.close')} accessibilityRole="button" onPress={onClose} style={styles.above} />
      <View style={[contentColumn, styles.sheet, { backgroundColor: colors.surface }]}>
        {openPanel === 'filterBy' ? (
          <FilterBy
            onApply={(filters) => {
              // The parent receives ranks and sub-units together, and an empty selection is passed
              // on as an empty array.
              onFilter(filters);
              onClose();
            }}
            onCancel={onClose}
            ranks={ranks}
            setRanks={setRanks}
            setSubUnits={setSubUnits}
            subUnits={subUnits}
          />
        ) : (
          <SortBy
            choice={choice}
            onChoose={setChoice}
            onDone={() => {
              onSort(choice);
              onClose();
            }}
          />
        )}
      </View>
    </View>
  );
};

/**
 * The cover lies above its siblings through zIndex and, on Android, elevation. The area above the
 * sheet keeps a minimum height, so there is room to press for closing even when the choices are
 * long. The sheet and its choices may shrink instead: the choices then scroll, and the buttons
 * below them stay visible.
 */
const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end', zIndex: 20, elevation: 20 },
  above: { flex: 1, minHeight: 64 },
  sheet: { flexShrink: 1, borderTopLeftRadius: 24, borderTopRightRadius: 24, paddingHorizontal: 24, paddingTop: 24, paddingBottom: 12 },
  choices: { flexGrow: 0, flexShrink: 1 },
  heading: { marginTop: 16 },
  picked: { flexDirection: 'row', flexWrap: 'wrap', marginTop: 8 },
  logo: { width: 12, height: 12, resizeMode: 'contain' },
  actions: { alignItems: 'center', paddingTop: 8 },
  sort: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 48, paddingHorizontal: 12, borderRadius: 8 },
  sortLabel: { flex: 1 },
});
