/*
 * Lets the user search the sample people and collect them as pending invitations. The choice is
 * kept in local state that starts from the draft's list: inviting someone takes them out of the
 * search data and adds them to the panel below. Only `finish` writes the result to the draft
 * through `onDetailChange`, so going back in another way leaves the draft as it was.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import type { ImageSourcePropType } from 'react-native';
import { HeaderButton } from 'app/components/frame/header-button';
import { Layout } from 'app/components/frame/layout';
import { Search } from 'app/components/inputs/search';
import { AppText } from 'app/components/library/app-text';
import { CircleImage } from 'app/components/library/circle-image';
import { contentColumn } from 'app/components/library/content-column';
import { onGround } from 'app/components/library/on-ground';
import { Panel } from 'app/components/library/panel';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate } from 'app/services/navigation-ref';
import { useCreation } from './creation-context';
import type { Invitation } from './creation-context';
import { people } from './people';
import type { SamplePerson } from './people';

/**
 * Has no `status`, because the screen adds 'pending' itself when it takes the person in.
 */
type Invite = (person: Omit<Invitation, 'status'>) => void;

/** Finds the typed text literally, whatever characters it contains. */
export const filterFn =
  (query: string) =>
  ({ name }: { name: string }): boolean =>
    name.toLowerCase().includes(query.toLowerCase());

/**
 * Serves both lists: with `onSelect` the row ends in an invite button, without it there is only
 * the picture and the name. The button's accessible label includes the name, since its visible
 * text is the same in each row.
 */
const PersonInvite = ({ name, image, id, onSelect }: { name: string; image: ImageSourcePropType; id: number; onSelect?: Invite }) => {
  const translate = useTranslate();
  const theme = useAppTheme();
  return (
    <View style={styles.person}>
      <CircleImage height={28} source={image} width={28} />
      <AppText style={styles.name}>{name}</AppText>
      {onSelect ? (
        <TouchableOpacity
          accessibilityLabel={`${translate('events.addInvitees.invite')} ${name}`}
          accessibilityRole="button"
          hitSlop={8}
          onPress={() => onSelect({ name, image, id })}
        >
          <AppText bold style={{ color: onGround(theme.BLUE, theme) }}>
            {translate('events.addInvitees.invite')}
          </AppText>
        </TouchableOpacity>
      ) : null}
    </View>
  );
};

/**
 * Hands on `personId` as the `id` of the invitation, and the screen relies on that to recognise
 * who is already invited. The height is limited, so a long list doesn't push the invited people
 * far down.
 */
const Invitable = ({ data, onSelect }: { data: SamplePerson[]; onSelect: Invite }) => (
  <ScrollView keyboardShouldPersistTaps="handled" style={styles.invitable}>
    {data.map(({ personId, name, image }) => (
      <PersonInvite id={personId} image={image} key={personId} name={name} onSelect={onSelect} />
    ))}
  </ScrollView>
);

/**
 * Leaves out `onSelect`, so these rows have no button.
 */
const SendInvite = ({ invited }: { invited: readonly Invitation[] }) => {
  const translate = useTranslate();
  return (
    <Panel title={translate('events.addInvitees.sendInvite')}>
      <View>
        {invited.map((person) => (
          <PersonInvite key={person.id} {...person} />
        ))}
      </View>
    </Panel>
  );
};

/** Selects the people to invite to the new event. */
export const EventInvitees = () => {
  const translate = useTranslate();
  const { goBack } = useNavigate();
  const { attendance, onDetailChange } = useCreation();
  // The draft's list is only the starting value; later changes to the draft aren't followed while
  // the screen is open.
  const [invited, setInvited] = useState(attendance);
  // Worked out again on each render, so a person leaves the choices as soon as they are invited
  // and can't be picked twice. If 1 is invited out of 0, 1 and 2, then 0 and 2 remain. Ids start
  // at 0, so compare them and don't test them for truth.
  const invitable = people.filter(({ personId }) => !invited.some(({ id }) => id === personId));
  const finish = () => {
    // Replaces the whole list in the draft. Earlier invitations are kept because `invited` started
    // out with them.
    onDetailChange(invited, 'attendance');
    goBack();
  };
  return (
    <Layout
      rightAction={<HeaderButton label={translate('global.done')} onPress={finish} />}
      title={translate('events.addInvitees.sceneTitle')}
    >
      <ScrollView contentContainerStyle={contentColumn} keyboardShouldPersistTaps="handled">
        <Search
          ListComponent={Invitable}
          data={invitable}
          filterFn={filterFn}
          onCancel={goBack}
          onSelect={(person: Omit<Invitation, 'status'>) => setInvited((last) => [...last, { ...person, status: 'pending' }])}
        />
        <SendInvite invited={invited} />
      </ScrollView>
    </Layout>
  );
};

const styles = StyleSheet.create({
  person: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44, paddingHorizontal: 16 },
  name: { flex: 1, fontSize: 12 },
  invitable: { maxHeight: 180 },
});
