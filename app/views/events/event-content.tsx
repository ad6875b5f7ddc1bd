/*
 * Lays out an event's facts on its card: the date, the den and name, the place, the unit and the
 * times, and further details while `showDetails` is set. Apart from opening the map, it leaves
 * presses to the callbacks in its props. Missing data is dealt with piece by piece, so an event
 * without a date, unit, logo or name still gets a usable card.
 */
import { memo } from 'react';
import type { ReactNode } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { TvCaption, TvH2, TvIcon, TvIconButton, TvText } from 'kit';
import { fonts } from 'kit/theme/fonts';
import { useTvThemeMode } from 'kit/theme/theme-provider';
import { readableColor } from 'kit/utils/colors';
import { capitalize } from 'kit/utils/text';
import { HtmlText } from 'app/components/library/html-text';
import { programLogos } from 'app/components/library/program-logos';
import { Button } from 'app/components/library/button';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { useTranslate } from 'app/i18n/utils-provider';
import { MONTHS_LIST } from 'app/state/events/constants';
import { formatDate, toDate } from 'app/utils/dates';
import { openMap } from 'app/utils/open-map';
import type { EventGroup } from './event-groups';

/**
 * Compared with the location exactly as it arrives, before `capitalize`, so the spelling and case
 * have to match.
 */
const UNSETTLED = 'Location TBD';

/**
 * The content is optional: the description uses the label alone as a heading and puts its HTML
 * below.
 */
const Fact = ({ label, children }: { label: string; children?: ReactNode }) => (
  <TvText>
    <TvText style={styles.bold}>{label}: </TvText>
    {children}
  </TvText>
);

/** Shows the date in large letters, so that users can scan the list by date. */
const DateBlock = ({ date }: { date: string }) => {
  const translate = useTranslate();
  const { fontSizes } = useTvThemeMode();
  // Has to come after the hooks, because React needs the same hooks on every render, and before
  // `toDate`, which would otherwise be given an empty string.
  if (!date) return null;
  // The parts are read in the device's time zone, so the day shown can differ between devices.
  // `getMonth` counts from 0: March gives 2 and takes the third entry of `MONTHS_LIST`.
  const day = toDate(date);
  return (
    <View style={styles.date}>
      <TvText
        style={[styles.bold, { fontSize: fontSizes.jumbo }]}
      >{`${translate(`months.${MONTHS_LIST[day.getMonth()] ?? 'jan'}`)} ${day.getDate()}`}</TvText>
      <TvCaption style={{ fontSize: fontSizes.xLarge }}>{day.getFullYear()}</TvCaption>
    </View>
  );
};

interface EventContentProps {
  event: EventGroup;
  /**
   * This colour and the next are only used for the den's label, which appears on advancement
   * meetings. Where one is missing, a theme colour takes its place.
   */
  denColor?: string;
  denTextColor?: string;
  showDetails: boolean;
  onPress: () => void;
  onShowMeeting: () => void;
  onToggleDetails: () => void;
}

/** The event's details on its card. */
export const EventContent = memo(function EventContent(props: EventContentProps) {
  const { event, denColor, denTextColor, showDetails, onPress, onShowMeeting, onToggleDetails } = props;
  const { name, location, unit, startDate, endDate, isAdvancementMeeting, eventParticipation } = event;
  const translate = useTranslate();
  const theme = useAppTheme();
  // Adds two things to the card: the button that opens the meeting, and the line saying that the
  // den leader was notified.
  const isDoneAtHome = eventParticipation === 'doneAtHome';
  // False for an empty location and for 'Location TBD'. The icon is then grey and reported as
  // disabled, but the text of the location still appears.
  const hasPlace = location !== '' && location !== UNSETTLED;
  const logo = programLogos[unit?.programCode ?? ''];
  // Checks `hasPlace` itself because the button gets this handler in either case, and
  // `accessibilityState` only describes it as disabled. A map that can't be opened is ignored, and
  // without the `catch` it would be an unhandled rejection.
  const openPlace = () => {
    if (hasPlace) openMap({ query: location, zoom: 16 }).catch(() => undefined);
  };
  // The start shows only a time, as its day stands in large letters above, while the end carries
  // its full date because it may fall on another day. An empty date skips `formatDate` and leaves
  // the label alone. `trim` removes the space left when the unit's type or number is missing, so a
  // type "Pack" without a number gives "Pack". A name that is empty falls back to a translated
  // text.
  return (
    <View style={styles.content}>
      <DateBlock date={startDate} />
      <View style={styles.row}>
        <View style={styles.fill}>
          {isAdvancementMeeting ? (
            <View style={[styles.den, { backgroundColor: denColor ?? theme.BACKGROUND_DARKEN }]}>
              <TvText style={[styles.bold, { color: denTextColor ?? theme.TEXT }]}>
                {capitalize(`${translate('global.den')} ${event.denNumber}`)}
              </TvText>
            </View>
          ) : null}
          {/* The whole card can be pressed. This button is for keyboards and screen readers. */}
          <Pressable accessibilityRole="button" onPress={onPress}>
            <TvH2 aria-level={3} style={styles.name}>
              {capitalize(name) || translate('events.noName')}
            </TvH2>
          </Pressable>
        </View>
        {isDoneAtHome ? <Button color="whiteLightBlue" label={translate('global.view')} onPress={onShowMeeting} size="small" /> : null}
      </View>
      <View style={styles.place}>
        <TvIconButton
          accessibilityLabel={`${translate('events.eventInfo.location')}: ${location}`}
          accessibilityState={{ disabled: !hasPlace }}
          color={hasPlace ? readableColor(theme.BLUE, theme.BACKGROUND, 3) : theme.GRAY}
          name="location-on"
          onPress={openPlace}
        />
        <View style={styles.fill}>
          <Fact label={translate('events.eventInfo.location')}>{capitalize(location)}</Fact>
        </View>
      </View>
      <View style={[styles.line, { backgroundColor: theme.CARD_SEPARATOR }]} />
      <View style={styles.row}>
        <View style={styles.facts}>
          {unit ? (
            <View style={styles.unit}>
              {logo ? <Image accessible={false} resizeMode="contain" source={logo} style={styles.logo} /> : null}
              <TvText>{`${unit.unitType ?? ''} ${unit.unitNumber ?? ''}`.trim()}</TvText>
            </View>
          ) : null}
          <Fact label={translate('events.starts')}>{startDate && formatDate(startDate, 'hh:mm a')}</Fact>
          <Fact label={translate('events.ends')}>{endDate && formatDate(endDate, 'MMM DD, YYYY [@] hh:mm a')}</Fact>
        </View>
        <TvIconButton
          accessibilityLabel={`${translate('global.details')}: ${name}`}
          accessibilityState={{ expanded: showDetails }}
          name={showDetails ? 'keyboard-arrow-up' : 'keyboard-arrow-down'}
          onPress={onToggleDetails}
          size={32}
        />
      </View>
      {isDoneAtHome ? (
        <View style={styles.row}>
          <TvText style={styles.fill}>{translate('events.denLeaderNotified')}</TvText>
          <TvText>{capitalize(translate('global.complete'))}</TvText>
          <View style={[styles.spot, { backgroundColor: theme.nightMode ? theme.WHITE : theme.GREEN }]}>
            <TvIcon color={theme.nightMode ? theme.GREEN : theme.WHITE} name="check-circle" size={15} />
          </View>
        </View>
      ) : null}
      {showDetails ? (
        <View style={styles.facts}>
          <Fact label={translate('events.eventInfo.eventType')}>{event.eventType}</Fact>
          <Fact label={translate('events.eventInfo.fullName')}>{`${event.firstName} ${event.lastName}`}</Fact>
          <Fact label={translate('events.eventInfo.description')} />
          <HtmlText skipCleanHtml text={event.description} viewStyle={styles.description} />
        </View>
      ) : null}
    </View>
  );
});

/**
 * `logo` and `spot` are circles because their radius is half their width, 12.5 of 25 and 11 of 22,
 * so change the sizes together. `fill` lets text take the remaining width and keeps the buttons at
 * the end of their row.
 */
const styles = StyleSheet.create({
  content: { padding: 16, gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  fill: { flex: 1 },
  bold: { ...fonts.bold, fontWeight: 'bold' },
  date: { flexDirection: 'row', alignItems: 'baseline', gap: 8 },
  den: { alignSelf: 'flex-start', borderRadius: 4, paddingHorizontal: 8, paddingVertical: 2, marginBottom: 6 },
  name: { marginBottom: 0 },
  place: { flexDirection: 'row', alignItems: 'center', marginLeft: -6 },
  line: { height: 1 },
  facts: { flex: 1, gap: 4 },
  unit: { flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 4 },
  logo: { width: 25, height: 25, borderRadius: 12.5 },
  spot: { width: 22, height: 22, borderRadius: 11, alignItems: 'center', justifyContent: 'center' },
  description: { paddingHorizontal: 0 },
});
