/*
 * Turns the service's profile answer into the `PersonProfile` that the application keeps.
 * `transformPersonProfile` is the entry: it splits the body, settles the age flags and passes each
 * raw list to its own converter. The organizations are used twice, to find the unit ids of the
 * programmes and to build the flat list of positions. The converters build new objects and arrays,
 * so the body stays as it came.
 */
import { defaultScoutsTRVProgram, PROGRAM_CODES, PROGRAM_CODES_BY_ID, SORT_ORDER } from 'app/config/programs';
import { parseBool } from 'kit/utils/text';
import type {
  OrganizationPosition,
  PersonProfile,
  PersonRecord,
  ProfileAddress,
  ProfilePhone,
  ProfilePosition,
  ProfileProgram,
} from './types';

/**
 * The values are unknown, so the casts at the end of the converters check nothing at run time.
 */
type Fields = Record<string, unknown>;

/** The service's answer. It is also stored on the device in this form. */
export interface ProfileBody extends Fields {
  profile?: PersonRecord & { isAdult?: boolean | string };
  currentProgramsAndRanks?: ProfileProgram[];
  organizationPositions?: OrganizationPosition[];
  addresses?: Fields[];
  phones?: Fields[];
}

/** The role of a helper. It says nothing about the person. */
const HIDDEN_POSITION = '103';

/**
 * The id is turned into text first, so 2 and "2" find the same code.
 */
const codeOf = ({ programId }: ProfileProgram): string | undefined => PROGRAM_CODES_BY_ID[String(programId)];

/** Members of the programmes for older youth may continue with the badges of Scouts TRV. */
const withSeniorProgram = (programs: readonly ProfileProgram[]): readonly ProfileProgram[] => {
  // A list with only ASCENDA gets the default programme as a second entry. A list that already has
  // SCOUTS_TRV is returned as it is.
  const codes = new Set(programs.map(codeOf));
  const isOlder = codes.has(PROGRAM_CODES.ASCENDA) || codes.has(PROGRAM_CODES.MOSSEL_TREVANA);
  return isOlder && !codes.has(PROGRAM_CODES.SCOUTS_TRV) ? [...programs, defaultScoutsTRVProgram] : programs;
};

const toPrograms = (programs: unknown, organizations: readonly OrganizationPosition[]): ProfileProgram[] => {
  if (!Array.isArray(programs)) return [];
  // A code that SORT_ORDER doesn't list gives -1 and so sorts before the listed ones.
  const order = ({ programCode = '' }: ProfileProgram): number => SORT_ORDER.indexOf(programCode);
  // The codes must be set before the sort, which reads them. A programme knows its unit by name
  // only, so the id comes from the first organization with exactly that name.
  return withSeniorProgram(programs as ProfileProgram[])
    .filter((program) => Object.keys(program ?? {}).length > 0)
    .map((program) => ({
      ...program,
      programCode: codeOf(program),
      unitId: organizations.find(({ organizationName }) => organizationName === program.unitName)?.organizationId,
    }))
    .sort((one, other) => order(one) - order(other));
};

/**
 * The three address lines keep their places, so an empty second line stays as a gap.
 */
const toAddress = (address: Fields): ProfileAddress =>
  ({
    id: address.id,
    isPrimary: address.isPrimary === 'True',
    countryId: address.countryId,
    stateId: address.stateId,
    typeId: address.typeId,
    county: address.county,
    state: address.state,
    city: address.city,
    address: [address.address1, address.address2, address.address3],
    zipCode: { code: address.zipCode, ex: address.zipCodeEx },
  }) as ProfileAddress;

/**
 * Country and type become texts, empty if missing. A type of " Mobile " becomes "mobile".
 */
const toPhone = (phone: Fields): ProfilePhone =>
  ({
    id: phone.id,
    isPrimary: phone.isPrimary === 'True',
    countryId: String(phone.countryId ?? ''),
    areaCode: phone.areaCode,
    extension: phone.extension,
    lineNumber: phone.lineNumber,
    prefix: phone.prefix,
    typeId: phone.typeId,
    type: String(phone.type ?? '')
      .trim()
      .toLowerCase(),
  }) as ProfilePhone;

/**
 * Flattens the positions of all organizations. A position repeated within one organization name is
 * listed once, but the same position in two units gives two entries.
 */
const toPositions = (organizations: readonly OrganizationPosition[]): ProfilePosition[] => {
  const seen = new Set<string>();
  const list: ProfilePosition[] = [];
  for (const { positions, ...organization } of organizations) {
    // The name is part of the key, so an organization without one is left out with all its
    // positions.
    if (!organization.organizationName) continue;
    for (const position of positions ?? []) {
      const key = `${position.id}-${organization.organizationName}`;
      if (position.id === HIDDEN_POSITION || seen.has(key)) continue;
      seen.add(key);
      // The organization's fields come last and win over fields of the same name in the position,
      // such as `unitType`.
      list.push({ ...position, ...organization });
    }
  }
  return list;
};

/** Never changes the given body, because the same object is stored. */
export const transformPersonProfile = (body: ProfileBody, userId: string): PersonProfile => {
  // Taken out here so that the raw list doesn't end up in the result beside `programs`.
  const { currentProgramsAndRanks, ...fields } = body;
  if (!fields.profile) throw new TypeError('The answer holds no profile');
  const { isAdult: adult, ...person } = fields.profile;
  const isAdult = parseBool(adult);
  const organizations = fields.organizationPositions ?? [];
  // The raw fields must come first, because the converted lists below replace those of the same
  // name.
  return {
    ...fields,
    profile: { ...person, userId },
    isAdult,
    isYouth: !isAdult,
    // The services send null for a list that they don't have.
    organizationPositions: organizations,
    emails: (fields.emails ?? []) as PersonProfile['emails'],
    programs: toPrograms(currentProgramsAndRanks, organizations),
    addresses: (fields.addresses ?? []).map(toAddress),
    phones: (fields.phones ?? []).map(toPhone),
    positions: toPositions(organizations),
  };
};
