import { getProfileImageUrl } from 'app/components/persons/profile-image-url';
import { getCurrentAdventure } from 'app/state/adventures/current-den';
import { isMosselTrevana, isSprigScout } from 'app/state/advancements/program-rules';
import type { ParentGuardian, PositionRecord, ProfileEntry, ProfileProgram } from 'app/state/profiles/types';
import type { RootState } from 'app/state/types';
import { findViewedProgram, programSelector } from 'app/state/user/selectors';
import type { Translate } from 'app/i18n/formatter';
import { createSelector } from 'app/utils/create-selector';
import { capitalizeFirstLetter } from 'kit/utils/text';

const NO_ENTRY: ProfileEntry = {};
const NO_PROGRAMS: readonly ProfileProgram[] = [];
const NO_PARENTS: readonly ParentGuardian[] = [];

const getEntry = ({ user, profiles }: RootState): ProfileEntry => profiles[user.selectedProfile ?? ''] ?? NO_ENTRY;

/** The den or patrol from the scout's first position in the viewed unit that has one. */
const findInUnit = (entry: ProfileEntry, program: ProfileProgram | undefined, field: 'den' | 'patrol'): string =>
  entry.positions?.find(
    (position: PositionRecord) => position.unitType === program?.unitType && position.unitNumber === program?.unitNumber && position[field],
  )?.[field] ?? '';

export const scoutProfileTabSelector = createSelector(
  [
    getEntry,
    ({ user }: RootState) => user,
    programSelector,
    getCurrentAdventure,
    // Two units may have the same programme, so look for the viewed unit first.
    ({ user, profiles }: RootState) => findViewedProgram(user, profiles),
  ],
  (entry, user, program, currentDen, viewedUnit) => {
    const { profile = {}, programs = NO_PROGRAMS } = entry;
    const viewed = viewedUnit ?? programs.find(({ programId }) => programId === program.id);
    return {
      selectedUserId: user.selectedProfile ?? '',
      program,
      programs,
      councilName: entry.currentCouncils?.[0]?.councilName ?? null,
      unitName: user.unit ?? null,
      unitSubscription: user.unitSubscription ?? false,
      unitDen: currentDen ?? '',
      patrol: findInUnit(entry, viewed, 'patrol'),
      den: findInUnit(entry, viewed, 'den'),
      rank: viewed?.rank,
      fullName: profile.fullName ?? '',
      gender: profile.gender ?? 'M',
      picture: getProfileImageUrl(profile, 'small'),
      cfMember: profile.cfMember === 'True',
      isZenithExtension: profile.isZenithExtension,
      zenithExtExpiryDt: profile.zenithExtExpiryDt ?? null,
      parents: entry.parentsGuardiansInfo ?? NO_PARENTS,
      loading: entry.loading ?? false,
      // It may not be known yet whether an adult is a parent. A youth never is, even while an adult acts as them.
      isUserParent: !user.isYouth && (user.isParent ?? true),
      viewYouthAsLeader: user.viewYouthAsLeader ?? false,
    };
  },
);

interface GroupInput {
  programCode?: string;
  unitDen?: string;
  den?: string;
  patrol?: string;
}

/** The scout's den, crew or patrol, with the programme's word for it. Empty if unknown. */
export const getGroupLabel = ({ programCode, unitDen, den, patrol }: GroupInput, translate: Translate): string => {
  const text = (): string => {
    if (isSprigScout(programCode)) {
      // The key "lanternCrest" becomes "Lantern Crest".
      const name = capitalizeFirstLetter(unitDen ?? '').replace(/\B[A-Z]/g, ' $&');
      if (name) return translate('profile.den', { unitDen: name, den: den ?? '' }).trim();
      return den ? translate('program.den', { den }) : '';
    }
    if (!patrol) return '';
    return isMosselTrevana(programCode) ? translate('program.crew', { crew: patrol }) : translate('program.patrol', { patrol });
  };
  return capitalizeFirstLetter(text());
};
