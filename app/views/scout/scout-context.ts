import { createContext, useContext } from 'react';

export interface ScoutView {
  programCode: string;
  scoutUserId: string;
  nightMode: boolean;
}

/** The scout whose screen is shown, for everything on that screen. */
export const ScoutContext = createContext<ScoutView>({ programCode: '', scoutUserId: '', nightMode: false });

export const useScoutContext = (): ScoutView => useContext(ScoutContext);
