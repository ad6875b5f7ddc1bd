/*
 * Draws the round, framed picture of a person and the row that puts it next to a screen's details.
 * `RibbonProfile` keeps `children` for itself and passes all other props to `Ribbon`, which
 * derives the avatar and the colours from them. Nothing is stored here: a press on the edit button
 * goes straight to `onEdit`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TvIconButton } from 'kit';
import { useTranslate } from 'app/i18n/utils-provider';
import { ImageDefault } from '../library/image-default';
import { useAppTheme } from '../library/use-app-theme';
import { useAvatar } from './use-avatar';

interface RibbonProps {
  programCode?: string;
  picture?: string | null;
  /**
   * If it's missing, the person counts as an adult, because the avatar is requested with `isAdult:
   * !isScout`.
   */
  isScout?: boolean;
  gender?: string;
  userId?: string;
  rank?: string;
  /**
   * The edit button is rendered only if this is true; passing `onEdit` alone doesn't show it.
   */
  editable?: boolean;
  onEdit?: () => void;
}

export interface RibbonProfileProps extends RibbonProps {
  children?: ReactNode;
}

const doNothing = () => undefined;

/** A person's picture, framed in the programme's colour. The avatar behind it stays visible while the picture is missing. */
export const Ribbon = ({
  programCode = '',
  picture,
  isScout = false,
  gender = 'M',
  userId = '',
  rank,
  editable = false,
  onEdit = doNothing,
}: RibbonProps) => {
  const translate = useTranslate();
  // The frame uses `PROGRAM_PRIMARY` only if there is a programme code, and falls back to `NAV` if
  // the code or that colour is missing.
  const theme = useAppTheme(Boolean(programCode), programCode);
  // Used twice below: as the default image, and as the source itself when `picture` is null,
  // undefined or empty.
  const figure = useAvatar({ userId, gender, isAdult: !isScout, programCode, rank });
  return (
    <View>
      <View style={[styles.border, { backgroundColor: (programCode && theme.PROGRAM_PRIMARY) || theme.NAV }]}>
        <View style={[styles.clip, { backgroundColor: theme.BACKGROUND_DARKEN }]}>
          <ImageDefault
            containerStyle={styles.avatar}
            defaultImage={figure}
            resizeMode="contain"
            source={picture ? { uri: picture } : figure}
            style={styles.avatar}
          />
        </View>
      </View>
      {editable ? (
        <TvIconButton
          accessibilityLabel={translate('profile.edit.profilePicture')}
          color="#FFFFFF"
          name="add-a-photo"
          onPress={onEdit}
          style={{ ...styles.edit, backgroundColor: BUTTON_BLUE }}
          testID="ribbon-edit"
        />
      ) : null}
    </View>
  );
};

/** The top of a profile screen: the person's picture, and next to it the details from the screen. */
export const RibbonProfile = ({ children, ...ribbon }: RibbonProfileProps) => {
  const { PADDING_HORIZONTAL } = useAppTheme();
  return (
    <View style={[styles.row, { gap: PADDING_HORIZONTAL, padding: PADDING_HORIZONTAL }]}>
      <Ribbon {...ribbon} />
      <View style={styles.content}>{children}</View>
    </View>
  );
};

/**
 * The outer diameter of the frame. The clipped picture is 8 smaller, 98 instead of 106, so being
 * centred it leaves a ring of 4 on each side. Its radius of 53 is more than half of 98, so it is a
 * full circle too. Change the size here, and the frame, the clip and the avatar follow.
 */
const SIZE = 106;
/** Dark enough for the white icon by day and by night. */
const BUTTON_BLUE = '#0669C6';

/**
 * The negative offsets of `edit` push the button 5 beyond the lower left corner, so it covers less
 * of the picture.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  content: { flex: 1 },
  border: { width: SIZE, height: SIZE, borderRadius: SIZE / 2, alignItems: 'center', justifyContent: 'center' },
  clip: { width: SIZE - 8, height: SIZE - 8, borderRadius: SIZE / 2, overflow: 'hidden' },
  avatar: { width: SIZE - 8, height: SIZE - 8 },
  edit: {
    position: 'absolute',
    left: -5,
    bottom: -5,
    width: 45,
    height: 45,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
