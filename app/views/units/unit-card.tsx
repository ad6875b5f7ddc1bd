/*
 * Draws one of the leader's units as a pressable card with logo, name, role and gender tag. The
 * same card serves inside the list for switching units and on its own; the callback for closing
 * that list tells the two cases apart.
 */
import { Image, StyleSheet, View } from 'react-native';
import { TvCaption, TvFlatCard, TvIcon, TvText } from 'kit';
import { useTvThemeMode } from 'kit/theme/theme-provider';
import { readableColor } from 'kit/utils/colors';
import { getUnitLogo } from 'app/components/library/program-logos';
import { GenderTag } from 'app/components/library/gender-tag';
import { useNavigate } from 'app/services/navigation-ref';
import type { UserRole } from 'app/state/user/role-types';

interface UnitCardProps {
  unit: UserRole;
  isSelected?: boolean;
  /**
   * Null if the card isn't in a list that has to be closed. Pressing a selected card then does
   * nothing.
   */
  closeUnitRoleList?: (() => void) | null;
}

/** A unit that the adult leads. Pressing it opens the unit. */
export const UnitCard = ({ unit, isSelected = false, closeUnitRoleList = null }: UnitCardProps) => {
  const { navigate, goBack } = useNavigate();
  const { colors } = useTvThemeMode();
  const { organizationGuid, organizationName = '', role, unitGender, unitTypeId } = unit;
  // Only a string is accepted, because the value goes into a template below, where undefined would
  // be printed as the word "undefined".
  const sponsorOrgName = typeof unit.sponsorOrgName === 'string' ? unit.sponsorOrgName : '';
  const logo = getUnitLogo(unitTypeId);
  // Another unit: navigate to it, then report the list as closed. The selected unit: its screen
  // already lies below the list, so going back is enough and a second navigation is avoided.
  const open = () => {
    if (!isSelected) navigate('Unit', { organizationGuid });
    if (!closeUnitRoleList) return;
    if (isSelected) goBack();
    closeUnitRoleList();
  };
  return (
    <TvFlatCard
      accessibilityLabel={[organizationName, role].filter(Boolean).join(', ')}
      accessibilityState={{ selected: isSelected }}
      left={logo ? <Image aria-hidden resizeMode="contain" source={logo} style={styles.logo} /> : undefined}
      onPress={open}
      right={isSelected ? <TvIcon color={readableColor('#039b03', colors.surface, 3)} name="check-circle" /> : undefined}
      style={styles.card}
      testID={`unit-${organizationGuid ?? ''}`}
    >
      <View style={styles.texts}>
        <TvText style={styles.name}>{`${organizationName} ${sponsorOrgName}`}</TvText>
        {role ? <TvCaption>{role}</TvCaption> : null}
        {unitGender ? <GenderTag gender={unitGender} /> : null}
      </View>
    </TvFlatCard>
  );
};

const styles = StyleSheet.create({
  card: { marginHorizontal: 16, marginVertical: 6, paddingVertical: 12, paddingHorizontal: 8, borderRadius: 12 },
  logo: { width: 48, height: 48 },
  texts: { gap: 6 },
  name: { fontFamily: 'Roboto-Bold', fontWeight: 'bold' },
});
