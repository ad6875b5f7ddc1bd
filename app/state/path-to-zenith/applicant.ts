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

const NOBODY: ProfileEntry = {};
const FIRST_RUNG = 4;
const BEACON = 5;
const KEYSTONE = 6;

const getProfile = ({ profiles, user }: RootState): ProfileEntry => profiles[user.selectedProfile ?? ''] ?? NOBODY;
const getUnitAddress = (state: RootState) => getOrganizationEntry(state, getUserUnit(state)?.organizationGuid).data?.primaryAddress;
const getOwnRanks = (state: RootState) => getUserRanksByProgramId(state, PROGRAM_ID_BY_CODES[PROGRAM_CODES.SCOUTS_TRV]);

/** What the scout's profile, unit and ranks say already, so that nobody has to type it again. */
export const getDefaultApplication = createSelector(
  [getProfile, getUserUnit, getUnitAddress, getOwnRanks],
  ({ profile = {}, addresses = [], emails = [], programs = [] }, unit, unitAddress, ranks): ApplicantInformation => {
    const address = addresses.findLast(({ isPrimary }) => isPrimary) ?? addresses[0];
    const joined = (code: ProgramCode): string =>
      programs.find(({ programId }) => String(programId) === PROGRAM_ID_BY_CODES[code])?.dateStarted ?? '';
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

/** The service keeps a zip as its plain code; the form edits a record. */
const withZipRecords = ({ userZip, unitZip, ...rest }: ApplicantInformation): ApplicantInformation => {
  const toRecord = (zip: ApplicantInformation['userZip']) => (zipCode(zip) ? (typeof zip === 'string' ? { code: zip } : zip) : {});
  return { ...rest, userZip: toRecord(userZip), unitZip: toRecord(unitZip) };
};

/** What was entered stays, and what is missing is taken from the records. Each signing is a new one: the last is left out. */
export const fillApplication = (entered: ApplicantInformation, defaults: ApplicantInformation): ApplicantInformation => {
  const { signature, ...current } = withZipRecords(entered);
  const missing = Object.entries(defaults).filter(([name]) => isNilOrEmpty(current[name as keyof typeof current]));
  return { ...current, ...Object.fromEntries(missing) };
};

/** A picked day goes out as that day: as a moment it would be the next one in the evening, west of Greenwich. */
export const withPlainDays = (form: ApplicantInformation): ApplicantInformation =>
  Object.fromEntries(Object.entries(form).map(([name, value]) => [name, value instanceof Date ? formatDateForAPI(value) : value]));
