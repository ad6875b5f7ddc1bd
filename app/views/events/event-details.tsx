/*
 * Shows one event as it applies to one invited member. The route supplies an event id and a user
 * id, EventDetails looks up the matching row in the store, and Information lays its fields out as
 * labelled properties. The rsvp part of the events state separately drives the loading state and
 * the error alert. No events are requested here, so the row has to be in the store already; until
 * it is, the page renders with blank values and a substitute title.
 */
import { memo } from 'react';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { TvAlert, TvButton, TvText } from 'kit';
import { fonts } from 'kit/theme/fonts';
import { Flag } from 'app/components/flags';
import { FormField } from 'app/components/inputs/form-field';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { HtmlText } from 'app/components/library/html-text';
import { Layout } from 'app/components/frame/layout';
import { useAlertKey } from 'app/components/frame/use-alert-key';
import { contentColumn } from 'app/components/library/content-column';
import { Panel } from 'app/components/library/panel';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate, useRouteParams } from 'app/services/navigation-ref';
import { getEvents } from 'app/state/events/selectors';
import type { EventRow } from 'app/state/events/types';
import { useAppSelector } from 'app/state/hooks';
import { formatDate } from 'app/utils/dates';
import { openAddress } from 'app/utils/open-address';

const INFORMATION = ['events', 'details', 'information'] as const;
const ATTENDANCE = ['events', 'details', 'attendance'] as const;
const REMINDER = ['events', 'details', 'reminder'] as const;
const doNothing = () => undefined;

/**
 * A missing or empty date gives an empty string, so formatDate is called only with text in it.
 */
const show = (date: string | undefined, pattern: string): string => (date ? formatDate(date, pattern) : '');

/**
 * The name is the last part of a translation key, so a new property also needs an entry under
 * events.eventInfo. An undefined value leaves the text out, as for the description, which passes
 * its content as children. An empty string still renders an empty text below the label.
 */
const EventProperty = ({ name, value, children }: { name: string; value?: string; children?: ReactNode }) => {
  const translate = useTranslate();
  const { CARD_SEPARATOR } = useAppTheme();
  return (
    <View style={[styles.property, { borderBottomColor: CARD_SEPARATOR }]}>
      <TvText style={styles.label}>{translate(`events.eventInfo.${name}`)}</TvText>
      {value === undefined ? null : <TvText>{value}</TvText>}
      {children}
    </View>
  );
};

/**
 * The memo compares the event by reference, so it can skip a render as long as the parent passes
 * the same row object.
 */
const Information = memo(function Information({ event }: { event: Partial<EventRow> }) {
  const translate = useTranslate();
  // The name defaults matter because both parts go into a template string, which would otherwise
  // print "undefined" for a missing one.
  const { location, mapUrl, startDate, endDate, eventType, firstName = '', lastName = '', description } = event;
  return (
    <View>
      <EventProperty name="location" value={location ?? ''}>
        {mapUrl ? (
          <TvButton
            label={translate('events.openMap')}
            mode="outlined"
            onPress={() => void openAddress(mapUrl)}
            size="small"
            style={styles.map}
          />
        ) : null}
      </EventProperty>
      <EventProperty name="startDate" value={show(startDate, `MM/DD/YYYY [${translate('global.at')}] hh:mm:ss a`)} />
      <EventProperty name="endDate" value={show(endDate, `MM/DD/YYYY [${translate('global.at')}] hh:mm a`)} />
      <EventProperty name="eventType" value={eventType ?? ''} />
      <EventProperty name="fullName" value={`${firstName} ${lastName}`} />
      <EventProperty name="description">
        {description ? <HtmlText skipCleanHtml text={description} viewStyle={styles.html} /> : null}
      </EventProperty>
    </View>
  );
});

const Reminder = () => {
  const translate = useTranslate();
  return (
    <Panel title={translate('events.eventInfo.remindMe')} titleColon type="gray">
      <FormField label={translate('events.eventInfo.remindOneBefore')} onChange={doNothing} type="switch" value={false} />
    </Panel>
  );
};

/** The details of an event for one invited member of the family. */
export const EventDetails = () => {
  // Both ids are needed: an event has one row for each invited member, so the event id alone could
  // find another member's row.
  const { eventId, invitedUserId } = useRouteParams('EventDetails');
  const translate = useTranslate();
  const { navigate } = useNavigate();
  const { BACKGROUND } = useAppTheme();
  // The fallback object is created outside the selector. Inside it, every run would return a new
  // object, and the page would render again after each store change. When invitedUserId is
  // undefined, a row without an invitedUser matches, since both sides of the comparison are
  // undefined.
  const event: Partial<EventRow> =
    useAppSelector((state) => getEvents(state).find(({ id, invitedUser }) => id === eventId && invitedUser?.userId === invitedUserId)) ??
    {};
  // This state isn't looked up by event id. Its error completes a translation key, so each error
  // code needs a text under events.error.
  const answer = useAppSelector(({ events }) => events.rsvp);
  // Used as the React key of the alert, so a changed value mounts a new alert instead of updating
  // the old one.
  const alertKey = useAlertKey(answer?.error);
  return (
    <Layout id="eventDetails" leftAction={<GoBackBtn />} loading={answer?.loading} title={event.name || translate('events.noName')}>
      <ScrollView contentContainerStyle={[contentColumn, styles.content]}>
        {answer?.error ? <TvAlert key={alertKey} message={translate(`events.error.${answer.error}`)} variant="error" /> : null}
        <View style={[styles.card, { backgroundColor: BACKGROUND }]}>
          <Flag name={INFORMATION}>
            <Information event={event} />
          </Flag>
          {event.rsvp && eventId !== undefined ? (
            <Flag name={ATTENDANCE}>
              <FormField
                label={translate('events.eventInfo.viewResponses')}
                onPress={() => navigate('EventAttendance', { eventId })}
                type="link"
              />
            </Flag>
          ) : null}
        </View>
        <Flag name={REMINDER}>
          <Reminder />
        </Flag>
      </ScrollView>
    </Layout>
  );
};

const styles = StyleSheet.create({
  content: { padding: 16, gap: 16 },
  card: { borderRadius: 12, overflow: 'hidden', boxShadow: '0px 1px 4px rgba(0, 0, 0, 0.16)' },
  property: { paddingHorizontal: 16, paddingVertical: 12, gap: 4, borderBottomWidth: 1 },
  label: { ...fonts.bold, fontWeight: 'bold' },
  map: { alignSelf: 'flex-start', marginHorizontal: 0 },
  html: { paddingHorizontal: 0 },
});
