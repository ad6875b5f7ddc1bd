/*
 * Lets the user pick one member's answer to an event from a dropdown and sends it to the service.
 * The answer shown is derived from the attendee in the props, not from local state, so an unsaved
 * choice leaves the old one in place and opens an error dialog. While a request runs, a spinner
 * replaces the answer and the control is disabled.
 */
import { memo, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { TvActivityIndicator, TvDropdown, TvDropdownItem, TvIcon, TvText } from 'kit';
import { readableColor } from 'kit/utils/colors';
import { useAppTheme } from 'app/components/library/use-app-theme';
import type { EventAttendee } from 'app/config/routes';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate } from 'app/services/navigation-ref';
import { useAppDispatch } from 'app/state/hooks';
import { updateEventRsvp } from 'app/state/events/thunks';
import type { AnswerCode, EventId } from 'app/state/events/types';
import { ANSWERS, answerCodeOf } from './answers';

/**
 * Object.keys is typed as returning plain strings, hence the cast. The order of the keys is the
 * order in the dropdown.
 */
const CODES = Object.keys(ANSWERS) as AnswerCode[];
const doNothing = () => undefined;

/**
 * Used for the header and for the items, so an answer looks the same in both. The icon's colour is
 * fitted to the theme's background.
 */
const AnswerContent = ({ code }: { code: AnswerCode }) => {
  const translate = useTranslate();
  const { BACKGROUND } = useAppTheme();
  const { label, icon, color } = ANSWERS[code];
  return (
    <View style={styles.content}>
      <TvIcon color={readableColor(color, BACKGROUND, 3)} name={icon} size={20} />
      <TvText>{translate(label)}</TvText>
    </View>
  );
};

interface AnswerControlProps {
  eventId: EventId;
  attendee: EventAttendee;
  /** Members can't answer after the event. */
  isOver: boolean;
}

/** One member's answer to the invitation. It only changes once the service has saved it. */
export const AnswerControl = memo(function AnswerControl({ eventId, attendee, isOver }: AnswerControlProps) {
  const { FORM_FIELD_BORDER } = useAppTheme();
  const translate = useTranslate();
  const dispatch = useAppDispatch();
  const { openModal } = useNavigate();
  const [isSending, setIsSending] = useState(false);
  const { userId, fullName } = attendee;
  const given = answerCodeOf(attendee);

  // The list reports `null` when the user picks the current answer again.
  const answer = async (code: AnswerCode | null) => {
    // Nothing is sent without a code or while another answer is on its way.
    if (!code || isSending) return;
    setIsSending(true);
    // The thunk gets both the code and the answer that ANSWERS holds for it. A falsy result counts
    // as not saved.
    const isSaved = await dispatch(updateEventRsvp(eventId, userId, ANSWERS[code].answer, code));
    setIsSending(false);
    if (!isSaved) openModal('StateDialog', { variant: 'error', message: translate('events.error.unableToUpdateRsvp') });
  };
  // One text serves as the spoken label and, if there is no answer yet, as the visible header.
  const spoken = translate(given ? ANSWERS[given].label : 'events.answer.none');
  // The wrapper is neither an accessibility element nor a tab stop, so keyboard and screen reader
  // users go straight to the dropdown inside.
  return (
    // Pressing the control never triggers the card behind it, even while the control is disabled.
    <Pressable accessible={false} onPress={doNothing} style={styles.control} tabIndex={-1}>
      <TvDropdown
        accessibilityLabel={`${fullName}: ${spoken}`}
        anchorStyle={[styles.anchor, { borderColor: FORM_FIELD_BORDER }]}
        disabled={isOver || isSending}
        header={isSending ? <TvActivityIndicator size={20} /> : given ? <AnswerContent code={given} /> : <TvText>{spoken}</TvText>}
        onChange={(code: AnswerCode | null) => void answer(code)}
        value={given}
      >
        {CODES.map((code) => (
          <TvDropdownItem key={code} label={translate(ANSWERS[code].label)} value={code}>
            <AnswerContent code={code} />
          </TvDropdownItem>
        ))}
      </TvDropdown>
    </Pressable>
  );
});

/**
 * The fixed width keeps the control the same size whether it shows a label or the spinner.
 */
const styles = StyleSheet.create({
  control: { width: 132 },
  anchor: { height: 44 },
  content: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
