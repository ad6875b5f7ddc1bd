/*
 * Builds the values of the application form. `getDefaultApplication` derives them from the
 * selected scout's profile, unit and ranks, and `fillApplication` puts them only into the gaps of
 * what the user entered. Before the gaps are sought, zip codes are brought into the record shape
 * that the form edits. `withPlainDays` goes the other way and turns Date values into text for
 * saving.
 */
import { PROGRAM_CODES, PROGRAM_ID_BY_CODES, type ProgramCode } from 'app/config/programs';
import { createSelector } from 'app/utils/create-selector';
import { formatDateForAPI } from 'app/utils/dates';
import { isNilOrEmpty } from 'app/utils/records';
import { getOrganizationEntry } from '../organizations/selectors';
import type { ProfileEntry } from '../profiles/types';
import { getUserRanksByProgramId } from '../ranks/selectors';
import type { RootState } from '../types';
import { getUserUnit } from '../user/selectors';
import { zipCode } from './transforms';
import type { ApplicantInformation } from './types';

/**
 * One shared object, so that a missing profile gives the selector the same input each time. A new
 * `{}` per call would look like a change and make it compute again.
 */
const NOBODY: ProfileEntry = {};
/**
 * This and the next two are rank ids, compared strictly with the numeric `id` of the scout's
 * ranks.
 */
const FIRST_RUNG = 4;
const BEACON = 5;
const KEYSTONE = 6;

const getProfile = ({ profiles, user }: RootState): ProfileEntry => profiles[user.selectedProfile ?? ''] ?? NOBODY;
/**
 * Undefined without a unit or while its profile isn't in the state, which leaves the unit's
 * address fields empty.
 */
const getUnitAddress = (state: RootState) => getOrganizationEntry(state, getUserUnit(state)?.organizationGuid).data?.primaryAddress;
const getOwnRanks = (state: RootState) => getUserRanksByProgramId(state, PROGRAM_ID_BY_CODES[PROGRAM_CODES.SCOUTS_TRV]);

/** Pre-fills the application from the scout's profile, unit and ranks. */
export const getDefaultApplication = createSelector(
  [getProfile, getUserUnit, getUnitAddress, getOwnRanks],
  ({ profile = {}, addresses = [], emails = [], programs = [] }, unit, unitAddress, ranks): ApplicantInformation => {
    // If several addresses are marked as primary, the last one wins. If none is, the first is
    // used, and an empty list gives undefined.
    const address = addresses.findLast(({ isPrimary }) => isPrimary) ?? addresses[0];
    // The table holds program ids as text while the profile may hold numbers, so 2 is compared as
    // '2'. A programme that the scout never joined gives an empty text.
    const joined = (code: ProgramCode): string =>
      programs.find(({ programId }) => String(programId) === PROGRAM_ID_BY_CODES[code])?.dateStarted ?? '';
    // A rank that the scout doesn't have gives undefined, so its date stays open for the user to
    // enter.
    const reviewed = (rankId: number): string | undefined => ranks.find(({ id }) => id === rankId)?.dateEarned;
    return {
      fullName: profile.fullName,
      userAddress: address?.address[0] ?? '',
      userCity: address?.city,
      userState: address?.state,
      userZip: { code: address?.zipCode.code, ext: address?.zipCode.ex },
      userPhone: profile.homePhone,
      emailAddress: emails[0]?.email,
      unitNumber: unit ? `${unit.unitType ?? ''} ${unit.unitNumber ?? ''}`.trim() : '',
      unitCity: unitAddress?.city,
      unitState: unitAddress?.state,
      unitZip: { code: unitAddress?.zip5, ext: unitAddress?.zip4 },
      memberId: profile.memberId,
      dateOfBirth: profile.dateOfBirth ?? '',
      scoutTRVStartDate: joined(PROGRAM_CODES.SCOUTS_TRV),
      haldenScoutStartDate: joined(PROGRAM_CODES.HALDEN_TREVANA),
      ascenderStartDate: joined(PROGRAM_CODES.ASCENDA),
      mosselScoutStartDate: joined(PROGRAM_CODES.MOSSEL_TREVANA),
      firstRungScoutBoardReviewDate: reviewed(FIRST_RUNG),
      beaconScoutBoardReviewDate: reviewed(BEACON),
      keystoneScoutBoardReviewDate: reviewed(KEYSTONE),
    };
  },
);

/** The service stores a zip code as text, but the form edits a record. */
const withZipRecords = ({ userZip, unitZip, ...rest }: ApplicantInformation): ApplicantInformation => {
  // The text '75001' becomes `{ code: '75001' }`, and a record with a code is kept with its
  // extension. Anything without a code becomes `{}`, which `fillApplication` then treats as a gap.
  const toRecord = (zip: ApplicantInformation['userZip']) => (zipCode(zip) ? (typeof zip === 'string' ? { code: zip } : zip) : {});
  return { ...rest, userZip: toRecord(userZip), unitZip: toRecord(unitZip) };
};

/** Keeps what the user entered and fills gaps from the records. Drops the last signature: the user signs again each time. */
export const fillApplication = (entered: ApplicantInformation, defaults: ApplicantInformation): ApplicantInformation => {
  // The signature is taken out before the gaps are filled, so it is missing from the result unless
  // the defaults have one, which `getDefaultApplication` never sets.
  const { signature, ...current } = withZipRecords(entered);
  // Only nil or empty values count as gaps. An unticked box is false and therefore an answer,
  // which a default of true must not replace.
  const missing = Object.entries(defaults).filter(([name]) => isNilOrEmpty(current[name as keyof typeof current]));
  return { ...current, ...Object.fromEntries(missing) };
};

/** Sends a chosen day as text. Sent as a moment, it would become the next day in the evening, west of Greenwich. */
export const withPlainDays = (form: ApplicantInformation): ApplicantInformation =>
  Object.fromEntries(Object.entries(form).map(([name, value]) => [name, value instanceof Date ? formatDateForAPI(value) : value]));
