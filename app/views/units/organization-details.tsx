/*
 * Draws a folding card with the unit's identity in its header and its place in the organisation in
 * its body. The data has two sources: the unit context gives the names, gender and type, while the
 * store entry for organizationGuid gives the council and district. The header can therefore be
 * complete while those two rows are still blank. A failed read puts an alert above the card but
 * doesn't remove the card.
 */
import { Image, StyleSheet, View } from 'react-native';
import { TvAccordion, TvAlert, TvCaption, TvH3, TvText } from 'kit';
import { capitalize } from 'kit/utils/text';
import { getUnitLogo } from 'app/components/library/program-logos';
import { contentColumn } from 'app/components/library/content-column';
import { GenderTag } from 'app/components/library/gender-tag';
import type { TextKey } from 'app/i18n/texts';
import { useTranslate } from 'app/i18n/utils-provider';
import { useAppSelector } from 'app/state/hooks';
import { getOrganizationEntry } from 'app/state/organizations/selectors';
import { useUnit } from './unit-context';

const ALERT_SECONDS = 5;

/**
 * A missing value leaves just the label and the colon, so the rows keep their places while the
 * entry is being read and fill in later.
 */
const Detail = ({ labelKey, value = '' }: { labelKey: TextKey; value?: string }) => {
  const translate = useTranslate();
  return (
    <TvText style={styles.detail}>
      <TvText style={styles.bold}>{capitalize(translate(labelKey))}</TvText>: {value}
    </TvText>
  );
};

/** The unit's programme and name. Its place in the organisation is folded, because leaders come here for the youth. */
export const OrganizationDetails = ({ organizationGuid }: { organizationGuid: string }) => {
  const translate = useTranslate();
  // The defaults keep the word "undefined" out of the header's template string. A unit "Troop 5"
  // without a sponsor gives "Troop 5 ", with the joining space left at the end.
  const { organizationName = '', sponsorOrgName = '', unitGender, unitTypeId } = useUnit();
  const { data, error } = useAppSelector((state) => getOrganizationEntry(state, organizationGuid));
  // Not each unit type needs to have a logo: without one the image is left out and the texts move
  // to the start of the row.
  const logo = getUnitLogo(unitTypeId);
  return (
    <View style={[contentColumn, styles.column]}>
      {error ? <TvAlert message={translate(`unit.error.${String(error)}`)} timeForAutoDismiss={ALERT_SECONDS} variant="error" /> : null}
      <TvAccordion
        bodyStyle={styles.body}
        headerLeft={
          <View style={styles.head}>
            {logo ? <Image aria-hidden resizeMode="contain" source={logo} style={styles.logo} /> : null}
            <View style={styles.texts}>
              <TvCaption>{translate('global.organization').toUpperCase()}</TvCaption>
              <TvH3 style={styles.name}>{`${organizationName} ${sponsorOrgName}`}</TvH3>
              {unitGender ? <GenderTag gender={unitGender} /> : null}
            </View>
          </View>
        }
        headerStyle={styles.header}
      >
        <Detail labelKey="global.council" value={data?.councilName} />
        <Detail labelKey="global.district" value={data?.districtName} />
        <Detail labelKey="global.sponsoringOrganization" value={sponsorOrgName} />
      </TvAccordion>
    </View>
  );
};

/**
 * React Native doesn't shrink flex children by default, so head and texts both need flexShrink for
 * a long name to wrap beside the logo.
 */
const styles = StyleSheet.create({
  column: { paddingHorizontal: 16, paddingBottom: 8 },
  header: { paddingVertical: 8 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, flexShrink: 1 },
  logo: { width: 48, height: 48 },
  texts: { flexShrink: 1, gap: 4 },
  name: { marginBottom: 0 },
  body: { paddingTop: 0 },
  detail: { lineHeight: 24 },
  bold: { fontFamily: 'Roboto-Bold', fontWeight: 'bold' },
});
