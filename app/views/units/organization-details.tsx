import { Image, StyleSheet, View } from 'react-native';
import { TvAlert, TvCard, TvH3, TvLoaderIndicator, TvSubtitle2, TvText } from 'kit';
import { useTvThemeMode } from 'kit/theme/theme-provider';
import { capitalize } from 'kit/utils/text';
import { programLogos } from 'app/components/frame/program-logos';
import { contentColumn } from 'app/components/library/content-column';
import { GenderTag } from 'app/components/library/gender-tag';
import { PROGRAM_CODES_BY_ID } from 'app/config/programs';
import { useTranslate } from 'app/i18n/utils-provider';
import { useAppSelector } from 'app/state/hooks';
import { getOrganizationEntry } from 'app/state/organizations/selectors';
import { useUnit } from './unit-context';

const ALERT_SECONDS = 5;

const Detail = ({ labelKey, value = '' }: { labelKey: string; value?: string }) => {
  const translate = useTranslate();
  return (
    <TvText style={styles.detail}>
      <TvText style={[styles.detail, styles.bold]}>{capitalize(translate(labelKey))}</TvText>: {value}
    </TvText>
  );
};

/** The unit's programme, name and place in the organisation. */
export const OrganizationDetails = ({ organizationGuid }: { organizationGuid: string }) => {
  const translate = useTranslate();
  const { colors } = useTvThemeMode();
  const { organizationName = '', sponsorOrgName = '', unitGender, unitTypeId } = useUnit();
  const { data, error, loading } = useAppSelector((state) => getOrganizationEntry(state, organizationGuid));
  const logo = programLogos[PROGRAM_CODES_BY_ID[String(unitTypeId)] ?? ''];
  return (
    <View>
      <View style={[styles.band, { backgroundColor: colors.specialPrimary }]} />
      <View style={[contentColumn, styles.column]}>
        {logo ? (
          <View style={[styles.disc, { backgroundColor: colors.surface }]}>
            <Image aria-hidden resizeMode="contain" source={logo} style={styles.logo} />
          </View>
        ) : null}
        <TvCard style={styles.card}>
          {loading ? <TvLoaderIndicator /> : null}
          {error ? (
            <TvAlert message={translate(`unit.error.${String(error)}`)} timeForAutoDismiss={ALERT_SECONDS} variant="error" />
          ) : null}
          <TvSubtitle2 style={styles.caption}>{translate('global.organization')}</TvSubtitle2>
          <View style={styles.title}>
            <TvH3 style={styles.name}>{`${organizationName} ${sponsorOrgName}`}</TvH3>
            {unitGender ? <GenderTag gender={unitGender} /> : null}
          </View>
          <Detail labelKey="global.council" value={data?.councilName} />
          <Detail labelKey="global.district" value={data?.districtName} />
          <Detail labelKey="global.sponsoringOrganization" value={sponsorOrgName} />
        </TvCard>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  band: { ...StyleSheet.absoluteFill, bottom: undefined, height: 88 },
  column: { paddingHorizontal: 16, paddingTop: 44 },
  disc: {
    position: 'absolute',
    top: 8,
    alignSelf: 'center',
    width: 72,
    height: 72,
    borderRadius: 36,
    alignItems: 'center',
    justifyContent: 'center',
    zIndex: 2,
    elevation: 4,
  },
  logo: { width: 48, height: 48 },
  card: { paddingHorizontal: 20, paddingTop: 44, paddingBottom: 20 },
  caption: { marginBottom: 4 },
  title: { flexDirection: 'row', alignItems: 'flex-start', gap: 12, marginBottom: 12 },
  name: { flex: 1, marginBottom: 0 },
  detail: { fontSize: 14, lineHeight: 22 },
  bold: { fontFamily: 'Roboto-Bold', fontWeight: 'bold' },
});
