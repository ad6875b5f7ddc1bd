/**
 * Supplies the sample organisations: eight units of different types and the council above them. A
 * factory fills in shared defaults, and the exported function lists the units and returns them as
 * a map keyed by guid. Members refer to an organisation by that guid and to its dens or patrols by
 * sub-unit id, while payments use the numeric id. Each call builds a new map with new records, so
 * changes to one do not reach another.
 */
export interface SubUnit {
  subUnitId: number;
  subUnitName: string;
  isApproved: boolean;
}

export interface Organization {
  /**
   * The unit id in the payment log, such as 9045 for Troop 45. It is separate from the guid that
   * memberships use.
   */
  id: number;
  guid: string;
  name: string;
  number: string;
  /** "Council" for the two organisations above the units. */
  unitType: string;
  programId: number;
  /**
   * Not unique to one programId: the post, the club and the lab all carry 'Vocata' with ids 6, 7
   * and 8.
   */
  program: string;
  programTypeId: number;
  acceptGender: string;
  sponsor: string;
  councilGuid: string;
  city: string;
  state: string;
  zip: string;
  address: string;
  meetingPlace: string;
  long: number;
  lat: number;
  webSite: string;
  joinAddress: string;
  /**
   * Empty while the organisation has no forum, which is the default.
   */
  forumSlug: string;
  /** After a forum has been created, this many requests for the profile still return no forum. */
  readsUntilForum: number;
  /**
   * Full names as plain text, not user ids, so renaming a member does not update them.
   */
  keyLeaders: string[];
  subUnits: SubUnit[];
}

/**
 * Builds the guid from the number, so '45' becomes 'ORG-45', and places the unit under council
 * ORG-C1. Given fields are spread last and win. The council relies on this: its number '77' would
 * give 'ORG-77', so it passes its own guid, and it clears councilGuid because nothing stands above
 * it.
 */
const unit = (
  given: Pick<Organization, 'id' | 'name' | 'number' | 'unitType' | 'programId' | 'program' | 'programTypeId'> & Partial<Organization>,
): Organization => ({
  guid: `ORG-${given.number}`,
  acceptGender: 'FP',
  sponsor: 'Fernhill School',
  councilGuid: 'ORG-C1',
  city: 'Fernhill',
  state: 'CA',
  zip: '90001',
  address: '12 Orchard Road',
  meetingPlace: '2 Mill Lane',
  long: -118.24,
  lat: 34.05,
  webSite: '',
  joinAddress: '',
  forumSlug: '',
  readsUntilForum: 0,
  keyLeaders: [],
  subUnits: [],
  ...given,
});

export const organizationSeed = (): Record<string, Organization> => {
  // The guid of the council entry at the end must stay equal to the factory's default councilGuid,
  // or the units would point to a council that is not in the map.
  const all: Organization[] = [
    unit({
      id: 9012,
      number: '12',
      name: 'Pack 12 Fernhill',
      unitType: 'Pack',
      programId: 1,
      program: 'Sprig Trevana',
      programTypeId: 1,
      keyLeaders: ['Robin Vale', 'Morgan Reed', 'Noor Haddad'],
      webSite: 'https://pack12.example.org',
      forumSlug: 'pack-12',
      joinAddress: 'https://join.example.org/p12',
      subUnits: [
        { subUnitId: 31, subUnitName: 'Heron Den 1', isApproved: true },
        { subUnitId: 32, subUnitName: 'Finch Den 2', isApproved: true },
        { subUnitId: 33, subUnitName: 'Wren Den 3', isApproved: false },
      ],
    }),
    unit({
      id: 9045,
      number: '45',
      name: 'Troop 45 Fernhill',
      unitType: 'Troop',
      programId: 2,
      program: 'Scouts TRV',
      programTypeId: 3,
      keyLeaders: ['Robin Vale', 'Morgan Reed', 'Kai Lindqvist'],
      webSite: 'https://troop45.example.org',
      forumSlug: 'troop-45',
      joinAddress: 'https://join.example.org/t45',
      subUnits: [
        { subUnitId: 7, subUnitName: 'Foxes', isApproved: true },
        { subUnitId: 8, subUnitName: 'Otters', isApproved: true },
      ],
    }),
    unit({
      id: 9007,
      number: '7',
      name: 'Troop 7 Lakeside',
      unitType: 'Troop',
      programId: 2,
      program: 'Scouts TRV',
      programTypeId: 3,
      acceptGender: 'GT',
      city: 'Lakeside',
      sponsor: 'Lakeside Library',
      keyLeaders: ['Dana Brook'],
    }),
    unit({
      id: 9008,
      number: '8',
      name: 'Crew 8 Fernhill',
      unitType: 'Crew',
      programId: 4,
      program: 'Ascenda',
      programTypeId: 21,
      keyLeaders: ['Dana Brook'],
    }),
    unit({
      id: 9003,
      number: '3',
      name: 'Ship 3 Stillwater',
      unitType: 'Ship',
      programId: 5,
      program: 'Mossel Trevana',
      programTypeId: 22,
      city: 'Stillwater',
      address: '1 Harbour Walk',
      keyLeaders: ['Eli Marsh'],
    }),
    unit({
      id: 9021,
      number: '21',
      name: 'Post 21 Engineering',
      unitType: 'Post',
      programId: 6,
      program: 'Vocata',
      programTypeId: 7,
      sponsor: 'Fernhill Workshops',
      keyLeaders: ['Uma Castell'],
    }),
    unit({
      id: 9022,
      number: '22',
      name: 'Club 22 Health',
      unitType: 'Club',
      programId: 7,
      program: 'Vocata',
      programTypeId: 44,
      sponsor: 'Fernhill Clinic',
      keyLeaders: ['Uma Castell'],
    }),
    unit({
      id: 9023,
      number: '23',
      name: 'Lab 23 Robotics',
      unitType: 'Lab',
      programId: 8,
      program: 'Vocata',
      programTypeId: 45,
      sponsor: 'Fernhill Workshops',
      keyLeaders: ['Uma Castell'],
    }),
    unit({
      id: 9900,
      number: '77',
      guid: 'ORG-C1',
      name: 'Lakeland Council',
      unitType: 'Council',
      programId: 0,
      program: '',
      programTypeId: 0,
      address: '100 Council Square',
      webSite: 'https://lakeland.example.org',
      councilGuid: '',
    }),
  ];
  // A repeated guid would drop the earlier organisation without an error, so two units must not
  // share a number unless one sets its own guid.
  return Object.fromEntries(all.map((organization) => [organization.guid, organization]));
};
