/*
 * Draws the membership card with logo, member id, name, position and QR code, in the colours of
 * the user's program. passbookSelector supplies the texts, which go both onto the card and,
 * unchanged, to AddPassbook in the header. That button reports a failure only through
 * user.passbookError, which this screen reads and shows above the card. Tablets get a narrower
 * card with fixed proportions and no add button.
 */
import type { ReactNode } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import QRCode from 'react-native-qrcode-svg';
import { useFlag } from 'app/components/flags';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { Layout } from 'app/components/frame/layout';
import { programLogos } from 'app/components/library/program-logos';
import { AppText } from 'app/components/library/app-text';
import { ErrorMessage } from 'app/components/library/error-message';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { useTranslate } from 'app/i18n/utils-provider';
import { useAppSelector } from 'app/state/hooks';
import { getUserProgramCode } from 'app/state/user/selectors';
import { readableColor } from 'kit/utils/colors';
import { capitalizeFirstLetter } from 'kit/utils/text';
import { AddPassbook } from './add-passbook';
import { passbookSelector } from './passbook-selector';

const WALLET = ['passbook', 'wallet'] as const;
/**
 * With the 16 points of padding on both sides, the white box is 120 + 2 * 16 = 152 high, which
 * fits the minimum of 3 * 60 = 180 for its area.
 */
const QR_SIZE = 120;
/** Holds two lines under their label in the largest text, and a third of the code. */
const ROW_HEIGHT = 60;

/** The membership card of the viewed person. Its code contains the member id. */
export const Passbook = () => {
  const translate = useTranslate();
  const { fullName, memberId, position, location } = useAppSelector(passbookSelector);
  const programCode = useAppSelector(getUserProgramCode) ?? '';
  const error = useAppSelector(({ user }) => user.passbookError);
  const isTablet = useAppSelector(({ device }) => device.isTablet);
  // The position is undefined only when neither a position name nor a unit is known, and then the
  // card can't be added.
  const canAdd = Boolean(useFlag(WALLET)) && !isTablet && position !== undefined;
  const theme = useAppTheme(true);
  // A theme without program colours falls back to the general ones, here and for the text.
  const background = theme.PROGRAM_PRIMARY ?? theme.PRIMARY;
  // The text colour is worked out against the actual background, so both must change together.
  const color = readableColor(theme.PROGRAM_TEXT_NEGATIVE ?? theme.WHITE, background, 4.5);

  // The key is looked up below 'passbook.', so a new label needs a translation there.
  const label = (key: string, bold = true) => (
    <AppText bold={bold} style={[styles.text, { color }]}>
      {capitalizeFirstLetter(translate(`passbook.${key}`))}
    </AppText>
  );
  const value = (text: ReactNode, bold = false) => (
    <AppText bold={bold} style={[styles.text, { color }]}>
      {text}
    </AppText>
  );
  // Without a logo for the code, an empty view of the same size is drawn, because the head row
  // spreads its children and the member id would otherwise move to the left.
  const logo = programLogos[programCode];
  return (
    <Layout
      id="passbook"
      isScoutScreen
      leftAction={<GoBackBtn />}
      rightAction={canAdd ? <AddPassbook fullName={fullName} location={location} memberId={memberId} position={position} /> : undefined}
      title={translate('passbook.sceneTitle')}
    >
      {error ? <ErrorMessage inline message={translate(`passbook.error.${String(error)}`)} /> : null}
      <ScrollView contentContainerStyle={styles.content}>
        <View style={[styles.card, isTablet ? styles.tabletCard : styles.phoneCard, { backgroundColor: background }]}>
          <View style={[styles.row, styles.head]}>
            {logo ? <Image resizeMode="contain" source={logo} style={styles.logo} /> : <View style={styles.logo} />}
            <View style={styles.memberId}>
              {label('memberId', false)}
              {value(memberId, true)}
            </View>
          </View>
          <View style={styles.row}>
            {label('name')}
            {value(fullName.toUpperCase())}
          </View>
          {position ? (
            <View style={styles.row}>
              {label('position')}
              {value(position)}
            </View>
          ) : null}
          <View style={styles.code}>
            {memberId ? (
              <View accessibilityLabel={`QR ${memberId}`} accessibilityRole="image" style={styles.codeBox}>
                <QRCode size={QR_SIZE} value={memberId} />
              </View>
            ) : null}
          </View>
        </View>
      </ScrollView>
    </Layout>
  );
};

/**
 * Rows grow by 1 and the code by 3 from a basis of 0, so a card with a position is shared out
 * 1:1:1:3 and one without it 1:1:3. The code's area stays in place even when there is no member id
 * to draw.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, padding: 24, alignItems: 'center' },
  card: { borderRadius: 3, padding: 24, gap: 24, boxShadow: '0px 3px 8px rgba(0, 0, 0, 0.25)' },
  phoneCard: { width: '100%', flexGrow: 1 },
  tabletCard: { width: '50%', aspectRatio: 0.65 },
  row: { flexGrow: 1, flexBasis: 0, minHeight: ROW_HEIGHT },
  head: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
  logo: { width: 60, height: 60 },
  memberId: { alignItems: 'flex-end' },
  text: { fontSize: 13 },
  code: { flexGrow: 3, flexBasis: 0, minHeight: 3 * ROW_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  codeBox: { backgroundColor: '#FFFFFF', borderRadius: 6, padding: 16 },
});
