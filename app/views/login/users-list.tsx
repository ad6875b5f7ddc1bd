/*
 * Shows the stored sessions as cards, one for each user, and reports the id of a pressed card to
 * the parent. The list hands its styles and its handler on to each card unchanged. A card also
 * works without a handler: it then has no press action and no chevron.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { TvAvatar, TvFlatCard, TvH3, TvIcon } from 'kit';
import { useAvatar } from 'app/components/persons/use-avatar';
import type { StoredSession } from 'app/state/authentication/types';
import type { LandingStyles } from './landing-styles';

interface UserCardProps {
  user: StoredSession;
  styles: LandingStyles;
  onSelectUser?: (userId: string) => void;
}

const AVATAR = 48;

export const UserCard = memo(function UserCard({ user, styles, onSelectUser }: UserCardProps) {
  const { id, firstName = '', lastName = '', gender, isYouth = false, imagePath, programs } = user;
  const program = programs?.[0];
  // The hook has to run even if the user has a picture, because React needs the same hooks at each
  // render.
  const avatar = useAvatar({ userId: id, gender, isAdult: !isYouth, programCode: program?.programCode, rank: program?.rank });
  // The user's own picture wins over the avatar, and the initials appear only if both are missing.
  const picture = imagePath ? { uri: imagePath } : avatar;
  // A missing name is an empty string by now, so a user with only a first name gets a single
  // letter.
  const initials = `${firstName.charAt(0)}${lastName.charAt(0)}`;
  return (
    <TvFlatCard
      style={styles.userFlatCard}
      onPress={onSelectUser && (() => onSelectUser(id))}
      accessibilityLabel={`${firstName} ${lastName}`}
      testID={`user-${id}`}
      left={picture ? <TvAvatar.Image size={AVATAR} source={picture} /> : <TvAvatar.Text size={AVATAR} label={initials} />}
      right={onSelectUser ? <TvIcon name="chevron-right" /> : undefined}
    >
      <TvH3 style={{ marginBottom: 0 }}>{`${firstName} ${lastName}`}</TvH3>
    </TvFlatCard>
  );
});

const NOBODY: StoredSession[] = [];

interface UsersListProps {
  users?: StoredSession[];
  styles: LandingStyles;
  onSelectUser: (userId: string) => void;
}

export const UsersList = memo(function UsersList({ users = NOBODY, styles, onSelectUser }: UsersListProps) {
  return (
    <View style={styles.list}>
      {users.map((user) => (
        <UserCard key={user.id} user={user} styles={styles} onSelectUser={onSelectUser} />
      ))}
    </View>
  );
});
