/*
 * Provides the card for an adult of the unit and the rows that go inside it. The caller composes
 * them: ContactCard draws the picture, name and position, and places the rows it receives as
 * children below. The email and phone rows share one chip, which hands its own text to the action
 * that opens the other application. The training row shows a status instead and can't be pressed.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TvCard, TvChip, TvIcon, TvText } from 'kit';
import { useTvThemeMode } from 'kit/theme/theme-provider';
import { readableColor } from 'kit/utils/colors';
import { CircleImage } from 'app/components/library/circle-image';
import { useAvatar } from 'app/components/persons/use-avatar';
import { useTranslate } from 'app/i18n/utils-provider';
import { openUrl } from 'app/platform/url-opener';
import type { UnitLeader } from 'app/state/organizations/types';
import { sendEmail } from 'app/utils/send-email';

/**
 * The label key is only the last part of a translation key, so a new row needs its text under
 * dashboard.unitLeaders.
 */
const Row = ({ labelKey, children }: { labelKey: string; children: ReactNode }) => {
  const translate = useTranslate();
  const { alpha, colors } = useTvThemeMode();
  return (
    <View style={[styles.row, { borderTopColor: alpha(colors.text, 0.12) }]}>
      <TvText style={styles.label}>{translate(`dashboard.unitLeaders.${labelKey}`)}</TvText>
      <View style={styles.value}>{children}</View>
    </View>
  );
};

/**
 * The text is both what the chip shows and what onPress receives, so an address or number can't
 * differ from the one on screen.
 */
interface ContactChipProps {
  icon: string;
  text?: string;
  onPress: (text: string) => Promise<void>;
}

const ContactChip = ({ icon, text, onPress }: ContactChipProps) => {
  const translate = useTranslate();
  const { colors } = useTvThemeMode();
  // Covers an empty string as well as undefined, which matters because phoneOf returns an empty
  // string when there is no number. Below this line the text is certain to be filled.
  if (!text) return <TvText>{translate('myUnit.notAvailable')}</TvText>;
  return (
    // Pressing it does nothing on devices without an email or phone application.
    <TvChip
      accessibilityLabel={text}
      icon={icon}
      onPress={() => void onPress(text).catch(() => undefined)}
      textStyle={[styles.chip, { color: colors.text }]}
    >
      {text}
    </TvChip>
  );
};

/** Opens an email to the person, with a copy to the signed-in user. */
export const EmailRow = ({ labelKey, email, userEmail }: { labelKey: string; email?: string; userEmail: string }) => (
  <Row labelKey={labelKey}>
    <ContactChip icon="email" onPress={(address) => sendEmail(address, { cc: userEmail })} text={email} />
  </Row>
);

/**
 * Expects the number as phoneOf builds it, and puts it behind the tel: scheme unchanged.
 */
export const PhoneRow = ({ phone }: { phone?: string }) => (
  <Row labelKey="phoneNumber">
    <ContactChip icon="phone" onPress={(number) => openUrl(`tel:${number}`)} text={phone} />
  </Row>
);

/** Shows whether the leader's safeguarding training is up to date. */
export const TrainingRow = ({ status }: { status?: string }) => {
  const translate = useTranslate();
  const { colors } = useTvThemeMode();
  const isExpired = status === 'Expired';
  return (
    <Row labelKey="sgtStatus">
      {isExpired ? null : <TvIcon color={readableColor('#049B04', colors.surface, 3)} name="check-circle" size={16} />}
      <TvText>{translate(`dashboard.unitLeaders.status.${isExpired ? 'expired' : 'upToDate'}`)}</TvText>
    </Row>
  );
};

/**
 * Joins the parts that are present with spaces and skips missing ones. The parts 555, 010 and 1234
 * give "555 010 1234"; without the area code the result is "010 1234", and without any phone
 * details it is an empty string.
 */
export const phoneOf = ({ primaryPhoneInfo }: UnitLeader): string => {
  const { phoneAreaCode, phonePrefix, phoneLineNumber } = primaryPhoneInfo ?? {};
  return [phoneAreaCode, phonePrefix, phoneLineNumber].filter(Boolean).join(' ');
};

/**
 * The user ID serves to find the default avatar. ContactCard calls that hook inside its JSX, so
 * the call must stay unconditional there.
 */
interface ContactCardProps {
  userId: string | number;
  name: string;
  position?: string;
  /**
   * An empty string is treated like a missing picture: the image component then receives null
   * together with the default avatar.
   */
  pictureUrl?: string;
  children: ReactNode;
}

/** An adult of the unit, with their contact details. */
export const ContactCard = ({ userId, name, position, pictureUrl, children }: ContactCardProps) => (
  <TvCard style={styles.card}>
    <View style={styles.head}>
      <CircleImage defaultImage={useAvatar({ userId, isAdult: true })} height={64} uri={pictureUrl || null} width={64} />
      <View style={styles.names}>
        <TvText style={styles.name}>{name}</TvText>
        {position ? <TvText>{position}</TvText> : null}
      </View>
    </View>
    {children}
  </TvCard>
);

/**
 * The value grows to fill the rest of the row and aligns its content to the right. Its maximum
 * width keeps it inside the card once it has wrapped below the label.
 */
const styles = StyleSheet.create({
  card: { marginHorizontal: 16, marginVertical: 8, padding: 16, paddingBottom: 8 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 16, marginBottom: 12 },
  names: { flex: 1, gap: 2 },
  name: { fontFamily: 'Roboto-Bold', fontWeight: 'bold' },
  // Long addresses move to the line below their label.
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    columnGap: 12,
    rowGap: 4,
    paddingVertical: 4,
    minHeight: 48,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
  label: { fontFamily: 'Roboto-Bold', fontWeight: 'bold' },
  value: { flexGrow: 1, flexShrink: 1, maxWidth: '100%', flexDirection: 'row', justifyContent: 'flex-end', alignItems: 'center', gap: 6 },
  // The library's default text colour for chips is too faint to read easily.
  chip: { opacity: 1 },
});
