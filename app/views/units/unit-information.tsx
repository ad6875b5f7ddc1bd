/*
 * Builds the card with a unit's address, contact, website and sharing options from the
 * organization profile that the parent passes in. `UnitInformation` derives the texts and decides
 * which rows appear; the small components above it draw one row each. Editing the website and
 * copying the link are handed to the parent through callbacks, while opening the map or the
 * website happens here. The only state is whether the share part is unfolded.
 */
import { useState } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import QRCode from 'react-native-qrcode-svg';
import { TvButton, TvCard, TvH3, TvIcon, TvText, TvTouchableText } from 'kit';
import { readableText } from 'kit/theme/readable-text';
import { useTvThemeMode } from 'kit/theme/theme-provider';
import { readableColor } from 'kit/utils/colors';
import { capitalize } from 'kit/utils/text';
import { generalImages } from 'app/components/library/general-images';
import { useTranslate } from 'app/i18n/utils-provider';
import { platformName } from 'app/platform/platform-name';
import { useAppSelector } from 'app/state/hooks';
import type { OrganizationProfile } from 'app/state/organizations/types';
import { openAddress } from 'app/utils/open-address';
import { openMap } from 'app/utils/open-map';
import { addressText, isAllowedToEdit } from './unit-address';

/** The map opens here if the unit has no coordinates. */
const MIDDLE_OF_THE_COUNTRY = { long: -98, lat: 40 };

/**
 * Ends a rejected `openMap` quietly, so that a map that can't be opened doesn't become an
 * unhandled promise rejection.
 */
const doNothing = () => undefined;

/**
 * The label always stands; link and button depend on the data. Without a website an editor sees
 * just "add", and a user without a suitable role sees just the label.
 */
const Website = ({ website, onEdit }: { website: string; onEdit: () => void }) => {
  const translate = useTranslate();
  // The selector returns a boolean, so a change in the roles renders this row again only if the
  // answer itself changes.
  const canEdit = useAppSelector(({ user }) => isAllowedToEdit(user.roles));
  return (
    <View style={styles.line}>
      <TvText style={styles.text}>{`${translate('global.website')}:`}</TvText>
      {website ? (
        <View style={styles.shrink}>
          <TvTouchableText onPress={() => void openAddress(website)} style={styles.bold}>
            {website}
          </TvTouchableText>
        </View>
      ) : null}
      {canEdit ? (
        <TvButton label={translate(website ? 'global.edit' : 'global.add')} mode="outlined" onPress={onEdit} size="small" />
      ) : null}
    </View>
  );
};

/**
 * Shown only when the profile has a `tinyUrl`. The label is nested in the outer text so that both
 * wrap as one paragraph, and the explicit space keeps them apart.
 */
const Registration = () => {
  const translate = useTranslate();
  const { colors } = useTvThemeMode();
  return (
    <View style={styles.line}>
      <TvIcon color={readableColor(colors.confirmation, colors.surface, 3)} name="check-circle" size={16} />
      <TvText style={[styles.text, styles.shrink]}>
        <TvText style={[styles.text, styles.bold]}>{`${translate('myUnit.onlineRegistration')}:`}</TvText>{' '}
        {translate('myUnit.availableForUnit')}
      </TvText>
    </View>
  );
};

interface ShareProps {
  profile: OrganizationProfile;
  isOpen: boolean;
  /**
   * The parent holds the open state, because the part that unfolds is a sibling of this row and
   * not its child.
   */
  onToggle: () => void;
}

const Share = ({ profile: { lat, long, primaryAddress }, isOpen, onToggle }: ShareProps) => {
  const translate = useTranslate();
  const showMap = () => {
    // `??` replaces only null and undefined, so a coordinate of 0 is kept. The address goes along
    // as the query in either case.
    const latitude = lat ?? MIDDLE_OF_THE_COUNTRY.lat;
    const longitude = long ?? MIDDLE_OF_THE_COUNTRY.long;
    openMap({ query: addressText(primaryAddress), latitude, longitude, zoom: 16 }).catch(doNothing);
  };
  return (
    <View style={[styles.line, styles.share]}>
      <TvButton label={translate(platformName === 'ios' ? 'global.appleMaps' : 'global.googleMaps')} onPress={showMap} size="small" />
      <Pressable accessibilityRole="button" aria-expanded={isOpen} onPress={onToggle} style={styles.toggle}>
        <TvText style={styles.bold}>{capitalize(translate('global.share'))}</TvText>
        <TvIcon name={isOpen ? 'keyboard-arrow-up' : 'keyboard-arrow-down'} size={18} />
      </Pressable>
    </View>
  );
};

/**
 * The copy icon is 20 wide and `hitSlop` adds 14 on each side, which gives a touch area of 48
 * without making the row higher. The QR code holds the same `tinyUrl` that the card is about; the
 * copying itself is up to `onCopy`.
 */
const ShareLink = ({ tinyUrl, onCopy }: { tinyUrl: string; onCopy: () => void }) => {
  const translate = useTranslate();
  const theme = useTvThemeMode();
  return (
    <View style={[styles.shareLink, { borderTopColor: theme.alpha(theme.colors.text, 0.12) }]}>
      <View style={styles.line}>
        <TvText style={[styles.text, styles.grow]}>{translate('myUnit.joinNowLink')}</TvText>
        <Pressable
          accessibilityLabel={`${translate('myUnit.joinNowLink')}: ${translate('myUnit.copy')}`}
          accessibilityRole="button"
          hitSlop={14}
          onPress={onCopy}
        >
          <TvIcon color={readableText(theme, theme.colors.primary, 20)} name="content-copy" size={20} />
        </Pressable>
      </View>
      <TvText style={styles.text}>{translate('myUnit.appQrCode')}</TvText>
      <View style={styles.qrCode}>
        <QRCode size={100} value={tinyUrl} />
      </View>
    </View>
  );
};

interface UnitInformationProps {
  organizationFullName?: string;
  profile: OrganizationProfile;
  /**
   * Hides the website row while true, so that an editor isn't offered to add a website before the
   * profile has told whether there is one.
   */
  loading: boolean;
  onEditWebsite: () => void;
  onCopy: () => void;
}

/** The card about the viewed unit: how to find, contact and join it. */
export const UnitInformation = ({ organizationFullName = '', profile, loading, onEditWebsite, onCopy }: UnitInformationProps) => {
  const translate = useTranslate();
  const [openShare, setOpenShare] = useState(false);
  const { name: organizationName = '', primaryAddress, tinyUrl, unitMeetingInformation, unitTrio, webContact } = profile;
  // Only the first web contact counts. A missing list, an empty list and a missing contact all end
  // as '', which the code below treats as "no website".
  const website = webContact?.[0]?.contact ?? '';
  // Without a street line the meeting place is left out altogether, even if city or state are
  // known. With '1 Main St', 'Austin', 'TX' and '78701' the result is '1 Main St Austin TX 78701'.
  const place = unitMeetingInformation?.addressLine1 ? addressText(unitMeetingInformation) : '';
  const visit = website ? translate('myUnit.visitUsWeb', { webContact: website }) : '';
  // The wording depends on whether the sentence about the website comes first: with both, `visit`
  // is followed by the "or come by" text; with a place alone, the "come by" text starts the
  // paragraph. With neither, both strings are empty and the paragraph isn't drawn.
  const comeBy = place ? `${translate(website ? 'myUnit.orComeBy' : 'myUnit.comeBy', { organizationName })} ${place}` : '';
  return (
    <TvCard style={styles.card}>
      <Image aria-hidden resizeMode="contain" source={generalImages.unitZenith} style={styles.picture} />
      <TvH3 style={styles.title}>{organizationFullName}</TvH3>
      <TvText style={styles.text}>
        {primaryAddress?.addressLine1 ? addressText(primaryAddress) : translate('myUnit.locationNotAvailable')}
      </TvText>
      <TvText style={styles.text}>
        {`${translate('global.contact')}: ${unitTrio?.[2]?.personFullName || translate('myUnit.notAvailable')}`}
      </TvText>
      {loading ? null : <Website onEdit={onEditWebsite} website={website} />}
      {tinyUrl ? <Registration /> : null}
      {visit || comeBy ? <TvText style={[styles.text, styles.paragraph]}>{`${visit}${comeBy}`}</TvText> : null}
      {tinyUrl ? <Share isOpen={openShare} onToggle={() => setOpenShare(!openShare)} profile={profile} /> : null}
      {tinyUrl && openShare ? <ShareLink onCopy={onCopy} tinyUrl={tinyUrl} /> : null}
    </TvCard>
  );
};

/**
 * The QR code gets a white box with padding of its own, so that its dark squares keep their
 * contrast and quiet margin on a dark theme as well. `toggle` has a minimum height of 44 to stay
 * easy to hit.
 */
const styles = StyleSheet.create({
  card: { marginHorizontal: 16, marginTop: 36, paddingHorizontal: 20, paddingTop: 32, paddingBottom: 16 },
  picture: { position: 'absolute', top: -53, alignSelf: 'center', width: 43, height: 43 },
  title: { textAlign: 'center', marginBottom: 8 },
  text: { lineHeight: 22 },
  bold: { fontFamily: 'Roboto-Bold', fontWeight: 'bold' },
  shrink: { flexShrink: 1 },
  grow: { flex: 1 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 32 },
  paragraph: { marginVertical: 8 },
  share: { justifyContent: 'space-between', marginTop: 8, marginLeft: -8 },
  toggle: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 44, paddingHorizontal: 8 },
  shareLink: { marginTop: 8, paddingTop: 8, borderTopWidth: StyleSheet.hairlineWidth },
  qrCode: { alignSelf: 'center', backgroundColor: '#FFFFFF', padding: 16, marginTop: 8 },
});
