/*
 * Lists a unit's youth in a searchable dropdown. The program and unit in the user state pick the
 * roster, which is sorted by name, filtered by the query and drawn as cards; pressing a card runs
 * the function from useOnYouthSelect. Sorting and filtering are separate memo steps, so typing
 * repeats only the filter. The values passed to the cards keep their identity, which lets the
 * memoised cards skip redraws.
 */
import { memo, useCallback, useMemo, useState } from 'react';
import { FlatList, Image, StyleSheet, View } from 'react-native';
import { TvCaption, TvFlatCard, TvSearchBar, TvText } from 'kit';
import { useTvThemeMode } from 'kit/theme/theme-provider';
import { HeaderDropdown } from 'app/components/frame/header-dropdown';
import { CircleImage } from 'app/components/library/circle-image';
import { contentColumn } from 'app/components/library/content-column';
import { useAvatar } from 'app/components/persons/use-avatar';
import { getRankImage } from 'app/components/rank-image';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate } from 'app/services/navigation-ref';
import { useAppSelector } from 'app/state/hooks';
import { getYouthRoster } from 'app/state/organizations/selectors';
import type { RosterEntry } from 'app/state/organizations/types';
import { subUnitNameByUnitTypeId, UNASSIGNED } from 'app/state/organizations/unit-vocabulary';
import type { UserProgram } from 'app/state/user/types';
import { compare } from 'app/utils/compare';
import { isFound } from './roster-order';
import { useOnYouthSelect } from './youth-card';

/**
 * Shared on purpose: a new object on each render would change the program prop, and both
 * renderItem and the memoised cards would be renewed each time.
 */
const NO_PROGRAM: UserProgram = {};
/**
 * Kept outside the component so that the search bar gets the same object on each render.
 */
const WORDS = { autoCapitalize: 'words' } as const;

/**
 * The defaults give compare a string even for a youth without a name.
 */
const byFullName = ({ personFullName: one = '' }: RosterEntry, { personFullName: other = '' }: RosterEntry): number => compare(one, other);

interface UnitYouthProps {
  youth: RosterEntry;
  program: UserProgram;
  unitGuid: string;
}

/**
 * The memo compares props by identity. Filtering passes on the same roster objects, so a card that
 * stays visible during a search isn't redrawn because of its props.
 */
const UnitYouth = memo(function UnitYouth({ youth, program, unitGuid }: UnitYouthProps) {
  const { dark } = useTvThemeMode();
  const { gender, highestRankApproved, personFullName = '', pictureUrl, subUnitName, userId } = youth;
  const select = useOnYouthSelect(userId, program, unitGuid);
  const translate = useTranslate();
  // Without a program id, Number gives NaN, which finds no entry, and the caption is then left
  // out.
  const subUnit = subUnitNameByUnitTypeId[Number(program.id)];
  const rankImage = getRankImage(highestRankApproved?.id, dark);
  const avatar = useAvatar({ userId, gender, isAdult: false, programCode: program.code, rank: highestRankApproved?.rank });
  // A blank pictureUrl is turned into null just like a missing one. The caption needs both the
  // program's word for a sub-unit and the youth's own sub-unit name; the UNASSIGNED marker is
  // replaced by translated text and not shown as it is.
  return (
    <TvFlatCard
      accessibilityLabel={personFullName}
      left={<CircleImage defaultImage={avatar} height={48} uri={pictureUrl || null} width={48} />}
      onPress={() => void select()}
      right={rankImage ? <Image aria-hidden resizeMode="contain" source={rankImage} style={styles.rank} /> : undefined}
      style={styles.card}
    >
      <View>
        <TvText style={styles.name}>{personFullName}</TvText>
        {subUnit && subUnitName ? (
          <TvCaption>{`${translate(`unit.subUnit.${subUnit}`)}: ${subUnitName === UNASSIGNED ? translate('unit.unassigned') : subUnitName}`}</TvCaption>
        ) : null}
      </View>
    </TvFlatCard>
  );
});

/** Opens below the header while a leader views a youth, to switch to another youth of the unit. */
export const RosterListModal = () => {
  const translate = useTranslate();
  const { goBack } = useNavigate();
  const program = useAppSelector(({ user }) => user.program) ?? NO_PROGRAM;
  const unitGuid = useAppSelector(({ user }) => user.unitOrganizationGuid) ?? '';
  const roster = useAppSelector((state) => getYouthRoster(state, unitGuid, program.id));
  const [query, setQuery] = useState('');
  // Copied first, because sort changes its array in place and the roster comes from the store.
  const sorted = useMemo(() => [...roster].sort(byFullName), [roster]);
  // A filter keeps the order, so the matches are still sorted by name.
  const shown = useMemo(() => sorted.filter((youth) => isFound(youth, query)), [query, sorted]);
  // Depends on the program and unit but not on the query, so typing doesn't give the list a new
  // render function.
  const renderItem = useCallback(
    ({ item }: { item: RosterEntry }) => <UnitYouth program={program} unitGuid={unitGuid} youth={item} />,
    [program, unitGuid],
  );
  // The list header is an element and not an inline component. An inline component would be a new
  // type on each render, so the search field would be mounted again and lose its focus after each
  // letter. The "handled" setting lets the first tap on a card select it while the keyboard is
  // open.
  return (
    <HeaderDropdown label={translate('global.switchScout')} onClose={goBack}>
      <FlatList
        ListHeaderComponent={
          <View style={styles.search}>
            <TvSearchBar inputProps={WORDS} onSearch={setQuery} placeholder={translate('unit.searchYouth')} />
          </View>
        }
        contentContainerStyle={[contentColumn, styles.content]}
        data={shown}
        keyExtractor={({ userId }) => String(userId)}
        keyboardShouldPersistTaps="handled"
        renderItem={renderItem}
      />
    </HeaderDropdown>
  );
};

const styles = StyleSheet.create({
  content: { paddingVertical: 8 },
  search: { marginHorizontal: 16, marginTop: 8, marginBottom: 4 },
  card: { marginHorizontal: 16, marginVertical: 4, paddingVertical: 8, paddingHorizontal: 8, borderRadius: 12 },
  name: { fontFamily: 'Roboto-Bold', fontWeight: 'bold' },
  rank: { width: 24, height: 24 },
});
