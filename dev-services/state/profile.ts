/*
 * Builds the profile answer for one person from the member record, the organisations, the
 * advancements and the approved parent connections. `placesOf` groups the memberships by
 * organisation once, and the programmes, the positions and the council are all derived from that
 * list. Nothing is written to the state, so each call reflects the data of the moment. Flags go
 * out as the words "True" and "False", and most missing values as empty text.
 */
import { latestRankName } from '../advancement/ranks';
import type { Member } from '../seed/members';
import { flagText } from './advancements';
import { fullName, parentsOf, placesOf } from './people';
import type { ServiceState } from './service-state';

/**
 * The id doubles as the type id and decides which number is primary. Only id 1, the home phone, is
 * primary, so a member without a home phone has no primary number.
 */
const phone = (id: number, type: string, number: string) => {
  // Punctuation is dropped before the split: "(555) 010-1234" becomes "5550101234", which gives
  // 555, 010 and 1234. The split counts from the left, so it suits ten-digit numbers without a
  // country code.
  const digits = number.replace(/\D/g, '');
  return {
    id,
    isPrimary: flagText(id === 1),
    countryId: 1,
    areaCode: digits.slice(0, 3),
    prefix: digits.slice(3, 6),
    lineNumber: digits.slice(6),
    extension: '',
    typeId: id,
    type: ` ${type} `,
  };
};

/**
 * Members store only the path of the file, as `storeUpload` writes it, and the origin is added
 * here. No picture gives empty text, not an address without a file.
 */
export const pictureOf = (member: Member, origin: string): string => (member.picture ? `${origin}/files/${member.picture}` : '');

/** A person's profile. Programmes and positions follow from the memberships. */
export const profileOf = (state: ServiceState, member: Member, origin: string) => {
  // The order of joining is kept, which decides the order of the lists below and which council is
  // found first.
  const places = placesOf(state, member);
  const picture = pictureOf(member, origin);
  // The first organisation that names a council wins. If none does, the fixed id is used, and if
  // the state has no organisation under the resulting id, `currentCouncils` below is an empty
  // list.
  const council = state.organizations[places.find(({ organization }) => organization.councilGuid)?.organization.councilGuid ?? 'ORG-C1'];
  // An organisation with a `programId` of 0 appears among the positions but not among the
  // programmes. `dateStarted` comes from the first membership listed for the organisation, even if
  // the member holds several positions there.
  return {
    profile: {
      firstName: member.firstName,
      lastName: member.lastName,
      fullName: fullName(member),
      nickName: member.nickName,
      memberId: String(member.memberId),
      personGuid: member.personGuid,
      gender: member.gender,
      dateOfBirth: member.dateOfBirth,
      isAdult: flagText(member.isAdult),
      imagePath: picture,
      imageSmallPath: picture,
      imageLargePath: picture,
      homePhone: member.homePhone,
      workPhone: member.workPhone,
      mobilePhone: member.mobilePhone,
      cfMember: 'False',
      isChurchUnit: flagText(member.isChurchUnit),
      zenithScout: flagText(state.advancements[member.userId]?.ranks[7]?.isAwarded === true),
      isZenithExtension: 'False',
      zenithExtEffectiveDt: null,
      zenithExtExpiryDt: null,
      zenithProjectNumber: member.zenithProjectNumber,
    },
    currentProgramsAndRanks: places
      .filter(({ organization }) => organization.programId > 0)
      .map(({ organization, memberships }) => ({
        programId: organization.programId,
        program: organization.program,
        unitName: organization.name,
        unitType: organization.unitType,
        unitNumber: organization.number,
        rank: latestRankName(state.advancements[member.userId], organization.programId),
        dateStarted: memberships[0]?.since ?? '',
      })),
    organizationPositions: places.map(({ organization, memberships }) => ({
      organizationId: String(organization.id),
      organizationGuid: organization.guid,
      organizationName: organization.name,
      inUnitSubscription: true,
      unitType: organization.unitType,
      unitNumber: organization.number,
      positions: memberships.map((membership) => ({
        id: String(membership.positionId),
        name: membership.position,
        patrol: membership.patrol ?? '',
        den: membership.denNumber ?? '',
        denId: membership.denId ? String(membership.denId) : '',
        denNumber: membership.denNumber ?? '',
        unitType: organization.unitType,
        unitNumber: organization.number,
        expirationDate: '',
      })),
    })),
    addresses: [
      {
        id: 1,
        isPrimary: 'True',
        typeId: 1,
        countryId: 1,
        stateId: 5,
        state: member.state,
        county: '',
        city: member.city,
        address1: member.address1,
        address2: member.address2 || null,
        address3: null,
        zipCode: member.zip,
        zipCodeEx: '',
      },
    ],
    phones: [
      ...(member.homePhone ? [phone(1, 'Home', member.homePhone)] : []),
      ...(member.mobilePhone ? [phone(2, 'Mobile', member.mobilePhone)] : []),
      ...(member.workPhone ? [phone(3, 'Work', member.workPhone)] : []),
    ],
    emails: [{ email: member.email }],
    currentCouncils: council ? [{ councilName: council.name }] : [],
    parentsGuardiansInfo: parentsOf(state, member).map((parent) => ({
      fullName: fullName(parent),
      gender: parent.gender,
      imageSmallPath: pictureOf(parent, origin),
      relationshipToYouth: 'Parent',
    })),
  };
};
