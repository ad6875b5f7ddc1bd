/*
 * Shows the plan of one meeting and lets a leader record that absent youth caught up at home. The
 * meeting comes from the store, and an effect fetches it if it wasn't loaded when the screen
 * opened. The attendees come from the route and are copied into local state, next to the list of
 * ticked ids. Completing sends the ticked ids, marks the finished ones in the local copy and keeps
 * the others ticked. Failures of both requests go through the same error dialog, each with its own
 * retry action.
 */
import { memo, useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { TvAccordion, TvButton, TvCaption, TvCheckbox, TvSubtitle2, TvText } from 'kit';
import { fonts } from 'kit/theme/fonts';
import { Flag } from 'app/components/flags';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { Layout } from 'app/components/frame/layout';
import { WpBlock } from 'app/components/library/wp-block';
import { CircleImage } from 'app/components/library/circle-image';
import { contentColumn } from 'app/components/library/content-column';
import { ReadFailure } from 'app/components/library/read-failure';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { useAvatar } from 'app/components/persons/use-avatar';
import type { EventAttendee } from 'app/config/routes';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate, useRouteParams } from 'app/services/navigation-ref';
import { cleanEventError, getMeetingDetails, updateEventAdvancement } from 'app/state/events/thunks';
import type { ContentBlock, MeetingRecord } from 'app/state/events/types';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import { CaughtUpIndicator } from './caught-up-indicator';
import { titlePartsOf } from './meeting-title';

const CATCH_UP = ['events', 'sprig123', 'completeCatchUp'] as const;
/**
 * These empty values are shared constants, so that a missing parameter or record gives the same
 * reference at each render. A literal written in place would be a new object every time and would
 * look like a change to hooks and memoised components.
 */
const NOBODY: readonly EventAttendee[] = [];
const UNREAD: MeetingRecord = {};
const NOT_TICKED: readonly number[] = [];

/**
 * Memoised, so ticking an attendee doesn't render the content again while the store keeps the same
 * array.
 */
const Blocks = memo(function Blocks({ blocks }: { blocks: readonly ContentBlock[] }) {
  // The key is the position in the full array. Blank blocks give null but still count, so with a
  // blank block at place 1 the next one keeps the key `item-2`.
  return blocks.map(({ attrs, blockName, innerHTML, skipCleanHtml }, place) =>
    innerHTML.trim() === '' ? null : (
      <WpBlock attrs={attrs} blockName={blockName} innerHTML={innerHTML} key={`item-${place}`} skipCleanHtml={skipCleanHtml} />
    ),
  );
});

interface AttendeeProps {
  attendee: EventAttendee;
  isTicked: boolean;
  onChange: (userId: number) => void;
}

const Attendee = ({ attendee, isTicked, onChange }: AttendeeProps) => {
  const { userId, fullName, isAdult, isAdvancementUpdated, isAttended, profileImage } = attendee;
  const translate = useTranslate();
  const avatar = useAvatar({ userId, isAdult });
  // The checkbox is for a youth who was absent and hasn't caught up yet. The mark is chosen in
  // this order: an adult gets none, a youth with updated advancement gets the indicator even if
  // they attended, then comes the caption for attendance, and the checkbox is what remains.
  const youthMark = isAttended ? (
    <TvCaption>{translate('events.attended')}</TvCaption>
  ) : (
    <TvCheckbox accessibilityLabel={fullName} onSelect={() => onChange(userId)} selected={isTicked} />
  );
  return (
    <View style={styles.attendee}>
      <CircleImage defaultImage={avatar} height={40} uri={profileImage} width={40} />
      <TvText style={styles.fill}>{fullName}</TvText>
      {isAdult ? null : isAdvancementUpdated ? <CaughtUpIndicator /> : youthMark}
    </View>
  );
};

/** The plan of a den meeting, and the activities that make up for missing it. */
export const MeetingDetails = () => {
  const { meetingId = '', eventId = '', requireComplete = false, attendees = NOBODY } = useRouteParams('MeetingDetails');
  const translate = useTranslate();
  const dispatch = useAppDispatch();
  const { openModal } = useNavigate();
  const { BACKGROUND } = useAppTheme();
  const meeting = useAppSelector(({ events }) => events.meeting?.[meetingId]) ?? UNREAD;
  const isCompleting = useAppSelector(({ events }) => events.advancement?.[eventId]?.loading) ?? false;
  // The route parameters aren't changed by a save, so this copy is what lets an attendee switch
  // from checkbox to indicator. Its start value is read at the first render only.
  const [shown, setShown] = useState(attendees);
  const [ticked, setTicked] = useState(NOT_TICKED);

  // Starts from the store, so a meeting that is already loaded isn't fetched again on opening. As
  // a ref it can change without a render and without being a dependency of the fetch effect.
  const isLoaded = useRef(meeting.loaded);
  // Tells requests that end late whether the screen is still mounted. Without it, a dialog about
  // this meeting could open on top of another screen.
  const isOpen = useRef(true);
  useEffect(() => {
    // Set here as well as at creation, because React's Strict Mode runs the cleanup and then the
    // effect again on the same ref. Otherwise it would stay false.
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);
  const openErrorModal = useCallback(
    (code: string, onAction: () => void) => {
      if (!isOpen.current) return;
      openModal('StateDialog', {
        variant: 'error',
        title: translate('events.error.oh-no'),
        message: <TvText>{translate(`events.error.${code}`)}</TvText>,
        actionLabel: translate('global.tryAgain'),
        onAction,
        secondaryActionLabel: translate('global.cancel'),
        onSecondaryAction: () => dispatch(cleanEventError(eventId)),
      });
    },
    [dispatch, eventId, openModal, translate],
  );

  // The number itself isn't shown or read. Raising it from 0 to 1 changes a dependency of the
  // effect below, and that starts another fetch.
  const [tries, setTries] = useState(0);
  const tryAgain = useCallback(() => setTries((count) => count + 1), []);
  // The thunk resolves to an error code, or to something falsy on success. After a success the ref
  // is true, so a later run, for example because the dialog callback was made anew, returns at
  // once. After a failure it stays false, and `tryAgain` gets through to the request.
  useEffect(() => {
    if (isLoaded.current) return;
    void dispatch(getMeetingDetails(meetingId)).then((code) => {
      isLoaded.current = !code;
      if (code) openErrorModal(code, tryAgain);
    });
  }, [dispatch, meetingId, openErrorModal, tries, tryAgain]);

  // With [3, 5] ticked, toggling 5 gives [3] and toggling 7 gives [3, 5, 7]. It works from the
  // latest state, so quick presses in a row all count.
  const toggle = (userId: number) => setTicked((last) => (last.includes(userId) ? last.filter((id) => id !== userId) : [...last, userId]));
  // The thunk resolves to the ids that were saved, which may be a part of the request; no result
  // counts as nobody saved. With ids [3, 5] and a result of [3], attendee 3 gets the indicator, 5
  // stays ticked, and the error dialog offers a retry that sends [5] alone.
  const complete = async (ids: readonly number[]): Promise<void> => {
    const done =
      (await dispatch(
        updateEventAdvancement(
          eventId,
          ids.map((userId) => ({ userId })),
        ),
      )) ?? NOT_TICKED;
    const left = ids.filter((id) => !done.includes(id));
    setShown((last) => last.map((attendee) => (done.includes(attendee.userId) ? { ...attendee, isAdvancementUpdated: true } : attendee)));
    setTicked(left);
    if (left.length > 0) {
      // No mounted check is needed in this branch, because `openErrorModal` does it. The success
      // branch opens its dialog directly and has to check for itself.
      openErrorModal('unableToUpdateAdvancement', () => void complete(left));
    } else if (isOpen.current) {
      openModal('StateDialog', {
        variant: 'confirmation',
        title: translate('events.catchUpDone'),
        message: <TvText>{translate('events.catchUpSuccess')}</TvText>,
        actionLabel: translate('global.done'),
      });
    }
  };

  // A name that doesn't fit the expected pattern gives an empty title, and then the whole title
  // row is left out.
  const [title, counter] = useMemo(() => titlePartsOf(meeting.name), [meeting.name]);
  const { requirements, makeUpContent, adventure = [], denMeetingNumber, error } = meeting;
  const youth = attendees.filter(({ isAdult }) => !isAdult);
  // The bar needs a youth who neither attended nor caught up. If the absent people are all adults,
  // or the meeting has an error, it isn't shown.
  const isCatchUpDue =
    requireComplete && !error && youth.some(({ isAdvancementUpdated, isAttended }) => !isAdvancementUpdated && !isAttended);
  const card = [styles.card, { backgroundColor: BACKGROUND }];
  return (
    <Layout
      id="meetingDetails"
      leftAction={<GoBackBtn />}
      loading={Boolean(meeting.loading) || isCompleting}
      title={translate('events.denMeeting', { denMeetingNumber: denMeetingNumber ?? '' })}
    >
      <ScrollView contentContainerStyle={[contentColumn, styles.content]}>
        {error ? <ReadFailure message={translate(`events.error.${error}`)} onRetry={tryAgain} /> : null}
        {title ? (
          <View style={styles.titles}>
            <TvSubtitle2 style={styles.fill}>{title}</TvSubtitle2>
            <TvSubtitle2>{counter}</TvSubtitle2>
          </View>
        ) : null}
        {adventure.map(({ name, description }) => (
          <TvText key={name}>
            <TvText style={styles.bold}>{name}: </TvText>
            {description}
          </TvText>
        ))}
        {requirements?.content.length ? (
          <TvAccordion title={requirements.name}>
            <Blocks blocks={requirements.content} />
          </TvAccordion>
        ) : null}
        {makeUpContent?.content.length ? (
          <View style={card}>
            <TvSubtitle2>{makeUpContent.name}</TvSubtitle2>
            <TvText>{translate('events.meetingDescription')}</TvText>
            <Blocks blocks={makeUpContent.content} />
          </View>
        ) : null}
        {error ? null : (
          <View style={card}>
            <TvSubtitle2>{translate('events.invitees')}</TvSubtitle2>
            {shown.map((attendee) => (
              <Attendee attendee={attendee} isTicked={ticked.includes(attendee.userId)} key={attendee.userId} onChange={toggle} />
            ))}
          </View>
        )}
      </ScrollView>
      {isCatchUpDue ? (
        <Flag name={CATCH_UP}>
          <View style={[styles.bar, { backgroundColor: BACKGROUND }]}>
            <TvButton disabled={ticked.length === 0} label={translate('events.completeCatchUp')} onPress={() => void complete(ticked)} />
          </View>
        </Flag>
      ) : null}
    </Layout>
  );
};

const styles = StyleSheet.create({
  content: { padding: 16, gap: 16 },
  fill: { flex: 1 },
  bold: { ...fonts.bold, fontWeight: 'bold' },
  titles: { flexDirection: 'row', justifyContent: 'space-between' },
  card: { borderRadius: 12, padding: 16, gap: 8 },
  attendee: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 48 },
  bar: { paddingVertical: 4, alignItems: 'center', boxShadow: '0px -1px 4px rgba(0, 0, 0, 0.16)' },
});
