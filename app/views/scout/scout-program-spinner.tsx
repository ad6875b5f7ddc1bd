import { ProgramSpinner } from 'app/components/library/program-spinner';
import { useScoutContext } from './scout-context';

/** What the tabs of the scout screen show while they load. */
export const ScoutProgramSpinner = () => {
  const { programCode, nightMode } = useScoutContext();
  return <ProgramSpinner nightMode={nightMode} programCode={programCode} size="small" style={{ marginVertical: 16 }} />;
};
