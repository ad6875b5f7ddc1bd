/*
 * Describes the application form as data, so that a field can be added or moved without touching
 * the components. The form component draws the table in its order and picks the input by `kind`,
 * and the editor derives its list of day fields from `requiredDates`.
 */
import type { ApplicantInformation } from 'app/state/path-to-zenith/types';

/**
 * Ties a kind of input to the names it may be used for. Names must be keys of
 * `ApplicantInformation`, so a misspelled one does not compile.
 */
interface Row<Kind extends string, Name extends keyof ApplicantInformation> {
  name: Name;
  kind: Kind;
  icon?: string;
}

/**
 * Each name belongs to one kind, so a row with `userZip` and the kind `text` is a type error.
 * Checking `kind` narrows a row to its own names, which also keeps the translation keys typed. A
 * new field needs its name here and a row in the table below.
 */
export type ApplicantRow =
  | (Row<'text', 'fullName' | 'userAddress' | 'userCity' | 'userPhone' | 'unitNumber' | 'unitCity'> & { isPhone?: boolean })
  | Row<'state', 'userState' | 'unitState'>
  | Row<'zipCode', 'userZip' | 'unitZip'>
  | Row<'email', 'emailAddress'>
  | Row<
      'date',
      | 'dateOfBirth'
      | 'scoutTRVStartDate'
      | 'haldenScoutStartDate'
      | 'ascenderStartDate'
      | 'mosselScoutStartDate'
      | 'firstRungScoutBoardReviewDate'
      | 'beaconScoutBoardReviewDate'
    >
  | Row<'checkBox', 'wasASprigScout' | 'wasAFennickScout' | 'earnedLanternCrestAward' | 'completedFifthGradeUponJoining'>;

/** The form from top to bottom. Fields in the same list are shown side by side. */
export const zenithApplicationForm: Readonly<
  Record<'applicant' | 'requiredDates' | 'requiredQuestions', readonly (readonly ApplicantRow[])[]>
> = {
  applicant: [
    [{ name: 'fullName', kind: 'text', icon: 'person' }],
    [{ name: 'userAddress', kind: 'text', icon: 'location-on' }],
    [{ name: 'userCity', kind: 'text', icon: 'location-on' }],
    [
      { name: 'userState', kind: 'state', icon: 'location-on' },
      { name: 'userZip', kind: 'zipCode' },
    ],
    [{ name: 'userPhone', kind: 'text', icon: 'phone', isPhone: true }],
    [{ name: 'emailAddress', kind: 'email', icon: 'email' }],
    [{ name: 'unitNumber', kind: 'text', icon: 'location-city' }],
    [{ name: 'unitCity', kind: 'text', icon: 'location-city' }],
    [
      { name: 'unitState', kind: 'state', icon: 'location-city' },
      { name: 'unitZip', kind: 'zipCode' },
    ],
  ],
  requiredDates: [
    [{ name: 'dateOfBirth', kind: 'date' }],
    [{ name: 'scoutTRVStartDate', kind: 'date' }],
    [{ name: 'haldenScoutStartDate', kind: 'date' }],
    [{ name: 'ascenderStartDate', kind: 'date' }],
    [{ name: 'mosselScoutStartDate', kind: 'date' }],
    [{ name: 'firstRungScoutBoardReviewDate', kind: 'date' }],
    [{ name: 'beaconScoutBoardReviewDate', kind: 'date' }],
  ],
  requiredQuestions: [
    [{ name: 'wasASprigScout', kind: 'checkBox' }],
    [{ name: 'wasAFennickScout', kind: 'checkBox' }],
    [{ name: 'earnedLanternCrestAward', kind: 'checkBox' }],
    [{ name: 'completedFifthGradeUponJoining', kind: 'checkBox' }],
  ],
};
