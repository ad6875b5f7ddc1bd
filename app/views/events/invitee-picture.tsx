/*
 * Finds the unit of an event in the store and draws the picture of one invitee. A screen reads the
 * unit once with the hook and hands it to the pictures it draws, where the unit's programme code
 * takes part in the choice of the default avatar.
 */
import { StyleSheet } from 'react-native';
import type { ImageStyle, StyleProp, ViewStyle } from 'react-native';
import { ImageDefault } from 'app/components/library/image-default';
import { useAvatar } from 'app/components/persons/use-avatar';
import { getEvents } from 'app/state/events/selectors';
import type { EventId, Invitee, ListedEvent } from 'app/state/events/types';
import { useAppSelector } from 'app/state/hooks';

/** The unit of an event. Undefined if the event is no longer in the calendar. */
export const useEventUnit = (eventId?: EventId): ListedEvent['unit'] =>
  useAppSelector((state) => getEvents(state).find(({ id }) => id === eventId)?.unit);

interface InviteePictureProps {
  invitee: Invitee;
  unit: ListedEvent['unit'];
  size: number;
  radius: number;
  style?: StyleProp<ViewStyle>;
}

/** The member's own picture, on top of the default avatar. */
export const InviteePicture = ({ invitee, unit, size, radius, style }: InviteePictureProps) => {
  const { gender, isAdult, profileImage, userId } = invitee;
  const avatar = useAvatar({ userId, gender, isAdult, programCode: unit?.programCode });
  // Container and image get the same size and radius, so their rounded outlines match. Size 100
  // with radius 24 gives a rounded square; a radius of half the size would give a circle.
  const shape: ImageStyle = { width: size, height: size, borderRadius: radius };
  return (
    <ImageDefault
      containerStyle={[shape as ViewStyle, styles.frame, style]}
      defaultImage={avatar}
      source={profileImage ? { uri: profileImage } : null}
      style={shape}
    />
  );
};

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
