/*
 * Holds the draft of a new event and shares it with the two screens of a nested navigator. The
 * draft lives above that navigator, so both screens read and change the same one. Saving takes two
 * steps: `onSubmit` only opens a question, and `save` then puts the event into the store and goes
 * back.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useMemo, useState } from 'react';
import { Modal } from 'app/components/dialogs/modal';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate } from 'app/services/navigation-ref';
import { addEventSuccess } from 'app/state/events/thunks';
import type { LocalEvent } from 'app/state/events/types';
import { useAppDispatch } from 'app/state/hooks';
import { CreationContext } from './creation-context';
import type { Invitation } from './creation-context';
import { EventAdd } from './event-add';
import { EventInvitees } from './event-invitees';

const Stack = createNativeStackNavigator();

const AddEventNav = () => (
  <Stack.Navigator initialRouteName="AddEvent" screenOptions={{ headerShown: false }}>
    <Stack.Screen component={EventAdd} name="AddEvent" />
    <Stack.Screen component={EventInvitees} name="AddInvitees" />
  </Stack.Navigator>
);

/**
 * Starts almost empty, so the event's own fields are optional. `id` and `createdBy` are left out
 * because `save` supplies them.
 */
type Draft = Partial<Omit<LocalEvent, 'id' | 'createdBy' | 'attendance'>> & { attendance: readonly Invitation[] };

/** Creates an event on this device only. It disappears with the next fetch. */
export const EventCreation = () => {
  const translate = useTranslate();
  const dispatch = useAppDispatch();
  const { goBack } = useNavigate();
  const [draft, setDraft] = useState<Draft>({ attendance: [] });
  const [isAsking, setIsAsking] = useState(false);
  const { attendance } = draft;
  // Memoized so that opening the question, which changes only `isAsking`, doesn't make the screens
  // reading the context render again.
  const creation = useMemo(
    () => ({
      attendance,
      details: draft,
      // Builds on the last state rather than on `draft`, so two changes in a row are both kept.
      // The invitee screen uses it too, with the name 'attendance'.
      onDetailChange: (value: unknown, name: string) => setDraft((last) => ({ ...last, [name]: value })),
      goBack,
      onSubmit: () => setIsAsking(true),
    }),
    [attendance, draft, goBack],
  );
  const save = () => {
    setIsAsking(false);
    // `id` and `createdBy` come after the spread, so a field of the draft can't replace them. The
    // slice cuts off the leading "0." and keeps up to nine characters: 0.5 is "0.i" in base 36 and
    // gives "i".
    dispatch(addEventSuccess({ ...draft, attendance: [...attendance], id: Math.random().toString(36).slice(2, 11), createdBy: 'Me' }));
    goBack();
  };
  return (
    <CreationContext.Provider value={creation}>
      <AddEventNav />
      <Modal
        cancelLabel={translate('global.no')}
        confirmLabel={translate('global.yes')}
        onClose={save}
        onPress={save}
        title={translate('events.deviceCalendar')}
        type="confirm"
        visible={isAsking}
      />
    </CreationContext.Provider>
  );
};
