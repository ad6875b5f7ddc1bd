/*
 * Chooses a picture for a person without a photo. `defaultAvatar` finds a family from the role,
 * the program and sometimes the rank, then adds the gender to form a key of `avatars`.
 * Independently of that, `getRandomSprigScoutAvatarById` picks one of nine numbered pictures by
 * hashing the user id. Nothing is stored: the same input leads to the same picture.
 */
import type { ImageSourcePropType } from 'react-native';
import { PROGRAM_CODES } from 'app/config/programs';
import { avatarPictures } from '../pictures/avatars';

type Picture = ImageSourcePropType | undefined;
/**
 * Widened to a partial record, so a name without a picture reads as undefined instead of failing
 * to compile.
 */
const pictures: Partial<Record<string, ImageSourcePropType>> = avatarPictures;

/**
 * `defaultAvatar` builds its keys from a family name plus `Female` or `Male`. Because `satisfies`
 * keeps the literal key names, the compiler checks that each such combination exists.
 */
export const avatars = {
  defaultParentLeaderFemale: pictures.parentLeaderF,
  defaultParentLeaderMale: pictures.parentLeaderM,
  defaultParentLeader: pictures.defaultAvatarParentLeader,
  wrenSprigFemale: pictures.wrenScoutsF,
  wrenSprigMale: pictures.wrenScoutsM,
  finchSprigFemale: pictures.finchScoutsF,
  finchSprigMale: pictures.finchScoutsM,
  heronSprigFemale: pictures.heronScoutsF,
  heronSprigMale: pictures.heronScoutsM,
  ospreySprigFemale: pictures.ospreyScoutsF,
  ospreySprigMale: pictures.ospreyScoutsM,
  fennickSprigFemale: pictures.fennickScoutsF,
  fennickSprigMale: pictures.fennickScoutsM,
  scoutsTRVFemale: pictures.scoutsTrvF,
  scoutsTRVMale: pictures.scoutsTrvM,
  mosselScoutsFemale: pictures.mosselScoutsF,
  mosselScoutsMale: pictures.mosselScoutsM,
  ascendaScoutsFemale: pictures.ascendaF,
  ascendaScoutsMale: pictures.ascendaM,
  vocataScoutsFemale: pictures.vocataF,
  vocataScoutsMale: pictures.vocataM,
  sprigScoutAvatar1: pictures.sprigScoutAvatar1,
  sprigScoutAvatar2: pictures.sprigScoutAvatar2,
  sprigScoutAvatar3: pictures.sprigScoutAvatar3,
  sprigScoutAvatar4: pictures.sprigScoutAvatar4,
  sprigScoutAvatar5: pictures.sprigScoutAvatar5,
  sprigScoutAvatar6: pictures.sprigScoutAvatar6,
  sprigScoutAvatar7: pictures.sprigScoutAvatar7,
  sprigScoutAvatar8: pictures.sprigScoutAvatar8,
  sprigScoutAvatar9: pictures.sprigScoutAvatar9,
  defaultFemale: pictures.defaultAvatarFemale,
  defaultMale: pictures.defaultAvatarMale,
  defaultScoutFemale: pictures.defaultAvatarScoutFemale,
  defaultScoutMale: pictures.defaultAvatarScoutMale,
} satisfies Record<string, Picture>;

type Family =
  | 'defaultParentLeader'
  | 'wrenSprig'
  | 'finchSprig'
  | 'heronSprig'
  | 'ospreySprig'
  | 'fennickSprig'
  | 'scoutsTRV'
  | 'mosselScouts'
  | 'ascendaScouts'
  | 'vocataScouts';

/**
 * Ranks are matched by their exact text, including case. Finch and Siskin share one family.
 */
const BY_JUNIOR_RANK: Partial<Record<string, Family>> = {
  Wren: 'wrenSprig',
  Finch: 'finchSprig',
  Siskin: 'finchSprig',
  Heron: 'heronSprig',
  Osprey: 'ospreySprig',
};

const BY_PROGRAM: Partial<Record<string, Family>> = {
  [PROGRAM_CODES.SCOUTS_TRV]: 'scoutsTRV',
  [PROGRAM_CODES.ASCENDA]: 'ascendaScouts',
  [PROGRAM_CODES.MOSSEL_TREVANA]: 'mosselScouts',
  [PROGRAM_CODES.VOCATA_LAB]: 'vocataScouts',
  [PROGRAM_CODES.VOCATA_CLUB]: 'vocataScouts',
  [PROGRAM_CODES.VOCATA_POST]: 'vocataScouts',
};

/**
 * The rank counts in one program only. A scout of SPRIG_TREVANA with the rank Siskin gets
 * `finchSprig`, and one with a missing or unknown rank gets `fennickSprig`. A scout of a program
 * outside the table gets the same family as a person who is not a scout.
 */
const familyOf = (isScout: boolean, programCode?: string | null, rank?: string | null): Family => {
  if (!isScout) return 'defaultParentLeader';
  if (programCode === PROGRAM_CODES.SPRIG_TREVANA) return BY_JUNIOR_RANK[rank ?? ''] ?? 'fennickSprig';
  return BY_PROGRAM[programCode ?? ''] ?? 'defaultParentLeader';
};

/** The picture of a person without a photo. */
export const defaultAvatar = (
  gender: string | null = 'M',
  isScout = false,
  programCode?: string | null,
  _userId?: string | number | null,
  rank?: string | null,
): Picture => avatars[`${familyOf(isScout, programCode, rank)}${gender === 'F' ? 'Female' : 'Male'}`];

/** Returns a whole number in the range, always the same one for the same user. */
export const getRandomFromUserIdInRange = (userId: string | number, from: number, to: number): number => {
  // The remainder keeps the hash small enough for exact integer arithmetic. For the id 12, the
  // character codes 49 and 50 give 49 * 31 + 50 = 1569, and in the range 0 to 8 that becomes 1569
  // % 9 = 3. A number and its text form give the same result.
  let hash = 0;
  for (const character of String(userId)) hash = (hash * 31 + character.charCodeAt(0)) % 1_000_003;
  // Both ends belong to the range, hence the + 1. `to` must not be below `from`.
  return from + (hash % (to - from + 1));
};

/**
 * The index is one less than the number in the name, so index 3 holds `sprigScoutAvatar4`. The
 * range 0 to 8 below has to change together with this list.
 */
const JUNIOR_AVATARS = ([1, 2, 3, 4, 5, 6, 7, 8, 9] as const).map((place) => avatars[`sprigScoutAvatar${place}`]);

export const getRandomSprigScoutAvatarById = (userId: string | number): Picture =>
  JUNIOR_AVATARS[getRandomFromUserIdInRange(userId, 0, 8)] ?? JUNIOR_AVATARS[0];
