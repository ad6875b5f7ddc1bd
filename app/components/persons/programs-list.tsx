import { useCallback } from 'react';
import { Image, StyleSheet } from 'react-native';
import { useTranslate } from 'app/i18n/utils-provider';
import { useAppSelector, useViewedScoutId } from 'app/state/hooks';
import type { ProfileProgram } from 'app/state/profiles/types';
import { toUserProgram } from 'app/state/user/switching';
import type { UserProgram } from 'app/state/user/types';
import { FormField } from '../inputs/form-field';
import { programLogos } from '../library/program-logos';
import { List } from '../library/list';
import { getProgramLabel } from './program-label';

export interface ProgramsListProps {
  onSelect: (program: UserProgram, userId: string, unitId?: string | number) => void;
  type?: 'link' | 'radio';
  /** The selected programme. Defaults to the viewed programme and unit. `null` or `{}` selects nothing. */
  selectedProgram?: UserProgram | null;
  selectedUnitId?: string | number | null;
}

const NO_PROGRAMS: readonly ProfileProgram[] = [];

/** Two units can have the same programme. If the unit is known, only the unit is compared. */
export const isSelectedProgram = (
  { unitId, programCode }: ProfileProgram,
  selectedProgram?: UserProgram | null,
  selectedUnitId?: string | number | null,
): boolean => (selectedUnitId ? String(unitId) === String(selectedUnitId) : Boolean(programCode) && programCode === selectedProgram?.code);

/** The programmes and units of the viewed person. Only reports the user's choice. */
export const ProgramsList = ({ onSelect, type = 'link', selectedProgram, selectedUnitId }: ProgramsListProps) => {
  const translate = useTranslate();
  const scoutId = useViewedScoutId();
  const programs = useAppSelector(({ profiles }) => profiles[scoutId]?.programs) ?? NO_PROGRAMS;
  const viewedProgram = useAppSelector(({ user }) => user.program);
  const viewedUnitId = useAppSelector(({ user }) => user.unitId);
  // A selected programme without a unit has none: the viewed unit may belong to another programme.
  const isGiven = selectedProgram !== undefined || Boolean(selectedUnitId);
  const program = isGiven ? selectedProgram : viewedProgram;
  const unitId = isGiven ? selectedUnitId : viewedUnitId;

  const renderItem = useCallback(
    (entry: ProfileProgram) => {
      const logo = programLogos[entry.programCode ?? ''];
      const row = {
        label: getProgramLabel(entry, translate),
        icon: logo ? <Image source={logo} style={styles.logo} /> : undefined,
      };
      const select = () => onSelect(toUserProgram(entry), scoutId, entry.unitId);
      return type === 'radio' ? (
        <FormField {...row} onSelect={select} position="right" selected={isSelectedProgram(entry, program, unitId)} type="radio" />
      ) : (
        <FormField {...row} onPress={select} type="link" />
      );
    },
    [onSelect, program, translate, type, unitId, scoutId],
  );
  return <List data={programs} renderItem={renderItem} testId="programs" />;
};

const styles = StyleSheet.create({ logo: { width: 24, height: 24, resizeMode: 'contain' } });
