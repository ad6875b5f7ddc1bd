import { Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { TvDropdown, TvDropdownItem, TvText } from 'kit';
import { programLogos } from 'app/components/library/program-logos';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { useTranslate } from 'app/i18n/utils-provider';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import type { ProfileProgram } from 'app/state/profiles/types';
import { getUnitLabel } from 'app/state/profiles/unit-label';
import { findViewedProgram } from 'app/state/user/selectors';
import { setUserProgram } from 'app/state/user/thunks';

const Logo = ({ programCode = '' }: { programCode?: string }) => {
  const logo = programLogos[programCode];
  return logo ? <Image source={logo} style={styles.logo} /> : <View style={styles.logo} />;
};

/** Some programmes have no unit, but still need a unique value. */
const valueOf = ({ unitId, programId }: ProfileProgram): string => (unitId ? String(unitId) : `program-${programId}`);

/** Switches to another programme or unit of the same scout. */
export const UnitDropdown = ({ programs }: { programs: readonly ProfileProgram[] }) => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const { FONT_SIZE_SCALE } = useAppTheme();
  const { width } = useWindowDimensions();
  const viewed = useAppSelector(({ user, profiles }) => findViewedProgram(user, profiles));
  const choose = (value: string | null) => {
    const index = programs.findIndex((program) => valueOf(program) === value);
    const program = programs[index];
    // The list reports `null` when the user picks the current unit again.
    if (program) dispatch(setUserProgram({ id: program.programId }, index));
  };
  return (
    <TvDropdown
      label={translate('profile.selectUnit')}
      // Beside the picture, there is no room for a logo if the text is large or the phone is small.
      left={FONT_SIZE_SCALE > 1.2 || width < 360 ? undefined : <Logo programCode={viewed?.programCode} />}
      onChange={choose}
      value={viewed && valueOf(viewed)}
    >
      {programs.map((program) => {
        const label = getUnitLabel(program);
        return (
          <TvDropdownItem key={valueOf(program)} label={label} value={valueOf(program)}>
            <View style={styles.row}>
              <Logo programCode={program.programCode} />
              <TvText>{label}</TvText>
            </View>
          </TvDropdownItem>
        );
      })}
    </TvDropdown>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  logo: { width: 24, height: 24, resizeMode: 'contain' },
});
