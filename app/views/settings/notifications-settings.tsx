/*
 * Edits a local copy of the notification settings and sends it when the user presses save. The
 * store supplies the starting values and the progress of a request; the edits live in component
 * state until save passes them to send. Send chooses between switching off, subscribing to all
 * topics and subscribing to a custom choice. After that, the answer may correct the local copy,
 * and a dialog reports the result. Parents choose topics for each scout, others for themselves.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { shallowEqual } from 'react-redux';
import { FormField } from 'app/components/inputs/form-field';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { HeaderButton } from 'app/components/frame/header-button';
import { Layout } from 'app/components/frame/layout';
import { Modal } from 'app/components/dialogs/modal';
import { SectionHeader } from 'app/components/library/section-header';
import { Accordion } from 'app/components/library/accordion';
import { contentColumn } from 'app/components/library/content-column';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { getProfileImageUrl } from 'app/components/persons/profile-image-url';
import { useAvatar } from 'app/components/persons/use-avatar';
import type { TextKey } from 'app/i18n/texts';
import { useTranslate } from 'app/i18n/utils-provider';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import { showCount } from 'app/state/notifications/history-thunks';
import { subscribe, SUBSCRIPTIONS, switchOff } from 'app/state/notifications/subscriptions';
import type { SubscriptionMap, Topic } from 'app/state/notifications/types';
import { updateUserSettings } from 'app/state/settings/thunks';
import { capitalize } from 'kit/utils/text';
import { allTopicsFor, completeChoice, isSameChoice, removedSubscribers, toggleTopic } from './topic-choice';

/**
 * Shared constants, because the selector below compares fields by reference. A new {} or [] on
 * each call would count as a change and re-render the screen after each store update.
 */
const NONE: SubscriptionMap = {};
const NO_SCOUTS: readonly string[] = [];

/**
 * The selector builds a new object on each call, so shallowEqual is needed to compare the fields
 * instead of the object itself.
 */
const useSubscriptions = () =>
  useAppSelector(
    ({ notifications, settings, user }) => ({
      stored: notifications.subscriptions ?? NONE,
      saving: notifications.saving ?? false,
      saved: notifications.saved ?? false,
      error: notifications.error ?? null,
      isParent: user.isParent ?? false,
      userId: String(user.id ?? ''),
      scouts: user.scouts ?? NO_SCOUTS,
      isEnabled: settings.user.isPushNotificationsEnabled,
    }),
    shallowEqual,
  );

interface Subscribed {
  subscriptions: SubscriptionMap;
}

interface TopicsProps {
  /**
   * The id under which the chosen topics are stored in subscriptions: a scout's for parents,
   * otherwise the user's own.
   */
  subscriber: string;
  subscriptions: SubscriptionMap;
  onToggle: (subscriber: string, topic: Topic) => void;
}

/**
 * One switch for each topic in SUBSCRIPTIONS. A subscriber without an entry in the map counts as
 * having no topics, so all of its switches are off.
 */
const Topics = ({ subscriber, subscriptions, onToggle }: TopicsProps) => {
  const translate = useTranslate();
  const { PROGRAM_SECONDARY } = useAppTheme(true);
  return SUBSCRIPTIONS.map((topic) => (
    <FormField
      color={PROGRAM_SECONDARY}
      key={topic}
      label={capitalize(translate(`notificationsSettings.topic.${topic}`))}
      onChange={() => onToggle(subscriber, topic)}
      type="switch"
      value={subscriptions[subscriber]?.includes(topic) ?? false}
    />
  ));
};

/**
 * The topics of one scout, folded under name and picture. While the profile isn't in the store,
 * the label is empty and the avatar stands in; an empty image address also leads to the avatar.
 */
const ScoutTopics = (props: TopicsProps) => {
  const entry = useAppSelector(({ profiles }) => profiles[props.subscriber]);
  const { profile } = entry ?? {};
  const image = profile && getProfileImageUrl(profile, 'small');
  const avatar = useAvatar({ userId: props.subscriber });
  return (
    <Accordion bodyStyle={styles.wide} image={image || undefined} label={profile?.fullName ?? ''} source={image ? undefined : avatar}>
      <Topics {...props} />
    </Accordion>
  );
};

/** Sets whether this device receives notifications, and about which topics. Changes only apply after saving. */
export const NotificationsSettings = () => {
  const translate = useTranslate();
  const dispatch = useAppDispatch();
  const { BACKGROUND, PROGRAM_SECONDARY, nightMode } = useAppTheme(true);
  const { stored, saving, saved, error, isParent, userId, scouts, isEnabled } = useSubscriptions();
  const subscribers = isParent ? scouts : [userId];
  const all = allTopicsFor(subscribers);

  // These states take the store's values on the first render only. Later store updates, such as
  // those during saving, don't overwrite what the user is editing.
  const [enabled, setEnabled] = useState(isEnabled);
  // No separate flag is read for "all": the choice counts as all when the stored topics equal the
  // full set for these subscribers.
  const [allSelected, setAllSelected] = useState(() => isSameChoice(all, stored));
  const [subscriptions, setSubscriptions] = useState(stored);
  const [changed, setChanged] = useState(false);
  const [modalVisible, setModalVisible] = useState(false);

  // Wraps a state setter so that each edit also sets changed, which makes the save button appear.
  // Edits by the user must go through it; save calls the plain setters, because taking over the
  // answer isn't a new edit.
  const edit =
    <Value,>(set: (value: Value) => void) =>
    (value: Value) => {
      set(value);
      setChanged(true);
    };
  const choose = edit(setAllSelected);
  const toggle = (subscriber: string, topic: Topic) => edit(setSubscriptions)(toggleTopic(subscriptions, subscriber, topic));

  // Switching off comes first and ignores the topics, so the local choice survives in case the
  // user switches on again before leaving. A custom choice also passes what removedSubscribers
  // finds by comparing the stored map with the edited one.
  const send = () => {
    if (!enabled) return dispatch(switchOff());
    return dispatch(
      allSelected ? subscribe(all) : subscribe(completeChoice(subscribers, subscriptions), removedSubscribers(stored, subscriptions)),
    );
  };
  // The order matters: a rejected send jumps to the catch, so the user setting isn't updated and
  // changed stays true, which keeps the save button. The dialog opens after both outcomes.
  const save = async () => {
    try {
      // The answer may lack subscriptions or be undefined, so it is read as partial and the local
      // choice is kept in that case.
      const answer = (await send()) as Partial<Subscribed> | undefined;
      // Not awaited, so the dialog doesn't wait for it. showCount follows the settings update
      // because it is chained to it.
      void dispatch(updateUserSettings({ isPushNotificationsEnabled: enabled })).then(() => dispatch(showCount()));
      setChanged(false);
      // An empty selection subscribes to all topics.
      const { subscriptions: sent } = answer ?? {};
      // From here the screen shows what was accepted rather than what was picked.
      if (sent) setSubscriptions(sent);
      // Here subscriptions is still the choice from before the answer. If it was empty and all
      // topics come back, the two differ and the radio button moves to "all". If the user picked
      // each topic by hand, the answer equals the choice and "custom" stays selected.
      if (sent && !allSelected && !isSameChoice(subscriptions, sent)) setAllSelected(isSameChoice(all, sent));
    } catch {
      // The dialog below shows the error from the state. The selection stays, so that the user can try again.
    }
    setModalVisible(true);
  };

  // Hides the success and error dialogs together. The saving dialog follows the store alone and
  // can't be closed here.
  const close = () => setModalVisible(false);
  const card = [styles.card, { backgroundColor: BACKGROUND }];
  // Both radio buttons share the boolean allSelected: the one whose isAll equals it is selected,
  // so exactly one is on.
  const radio = (label: TextKey, isAll: boolean) => (
    <FormField
      // The dark programme colours aren't visible on the dark card. The field's default colour is light in night mode.
      color={nightMode ? undefined : PROGRAM_SECONDARY}
      disabled={!enabled}
      label={capitalize(translate(label))}
      onSelect={() => choose(isAll)}
      position="right"
      selected={allSelected === isAll}
      type="radio"
    />
  );
  return (
    <Layout
      leftAction={<GoBackBtn />}
      rightAction={changed ? <HeaderButton label={translate('global.save')} onPress={() => void save()} /> : undefined}
      title={capitalize(translate('notificationsSettings.sceneTitle'))}
    >
      <ScrollView contentContainerStyle={styles.column}>
        <View style={card}>
          <FormField
            color={PROGRAM_SECONDARY}
            label={capitalize(translate('notificationsSettings.sceneTitle'))}
            onChange={() => edit(setEnabled)(!enabled)}
            type="switch"
            value={enabled}
          />
          {radio('notificationsSettings.all', true)}
          {radio('custom', false)}
        </View>
        {enabled && !allSelected ? (
          <>
            <SectionHeader style={styles.header} title="notificationsSettings.topics" />
            <View style={card}>
              {subscribers.map((subscriber) => {
                // Parents get a fold-out for each scout; a single user needs no heading and gets
                // the bare switches.
                const Choice = isParent ? ScoutTopics : Topics;
                return <Choice key={subscriber} onToggle={toggle} subscriber={subscriber} subscriptions={subscriptions} />;
              })}
            </View>
          </>
        ) : null}
      </ScrollView>
      <Modal title={capitalize(translate('global.savingChanges'))} type="save" visible={saving} />
      <Modal onClose={close} title={capitalize(translate('global.savedSuccessfully'))} type="success" visible={modalVisible && saved} />
      <Modal
        onClose={close}
        title={error ? translate(`notificationsSettings.error.${error}`) : ''}
        type="error"
        visible={modalVisible && error !== null}
      />
    </Layout>
  );
};

const styles = StyleSheet.create({
  column: { ...contentColumn, paddingHorizontal: 12, paddingVertical: 16 },
  header: { backgroundColor: 'transparent' },
  card: { borderRadius: 12, overflow: 'hidden' },
  wide: { paddingHorizontal: 0 },
});
