import { ProgramSpinner } from 'app/components/library/program-spinner';
import { useScoutContext } from './scout-context';

/** Shown in the tabs of the scout screen while they load. */
export const ScoutProgramSpinner = () => {
  const { programCode, nightMode } = useScoutContext();
  return <ProgramSpinner nightMode={nightMode} programCode={programCode} size="small" style={{ marginVertical: 16 }} />;
};
