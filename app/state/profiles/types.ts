export interface ProfileProgram {
  programId?: string | number;
  programCode?: string;
  program?: string;
  dateStarted?: string;
  unitId?: string | number;
  [key: string]: unknown;
}

export interface PersonProfile {
  programs?: ProfileProgram[];
  [key: string]: unknown;
}

/** Profiles by user id. */
export type ProfilesState = Record<string, PersonProfile>;
