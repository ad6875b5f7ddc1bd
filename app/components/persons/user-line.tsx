/*
 * Draws one row of a list of people. The avatar is looked up in the store from the user id, with
 * the row's own props as fallback, and goes to CircleImage as the default beside the photo's
 * address. At most one marker follows the name, since the offline icon requires that the person is
 * not selected.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { TvCaption, TvH3 } from 'kit';
import { readableText } from 'kit/theme/readable-text';
import { useTvThemeMode } from 'kit/theme/theme-provider';
import { useTranslate } from 'app/i18n/utils-provider';
import type { ProfileProgram } from 'app/state/profiles/types';
import { CircleImage } from '../library/circle-image';
import { Icon } from '../library/icon';
import { useAppTheme } from '../library/use-app-theme';
import { useAvatar } from './use-avatar';

interface UserProps {
  title: string;
  subtitle?: string;
  image?: string | null;
  gender?: string;
  userId?: string;
  programs?: readonly ProfileProgram[];
  parent?: boolean;
  selected: boolean;
  /**
   * False hides only the badge. A selected person who is also disabled then shows no marker at
   * all.
   */
  showSelectedMarker?: boolean;
  disabled?: boolean;
}

const AVATAR = 48;
/**
 * Stands in when no programs are passed, so the default is the same array on every render.
 */
const NO_PROGRAMS: readonly ProfileProgram[] = [];

/** A person in a list: picture, name, and whether they are selected or unavailable offline. */
export const User = memo(function User({
  title,
  subtitle,
  image,
  gender = 'M',
  userId = '',
  programs = NO_PROGRAMS,
  parent = false,
  selected,
  showSelectedMarker = true,
  disabled = false,
}: UserProps) {
  const translate = useTranslate();
  const { ICON_OK } = useAppTheme();
  const theme = useTvThemeMode();
  // Only the first program counts, as in getAvatar. An empty list gives undefined, hence the
  // optional chaining below.
  const [program] = programs;
  // These are fallbacks: a gender or program in the stored profile overrides them, so the picture
  // can differ from what the props suggest.
  const avatar = useAvatar({ userId, gender, isAdult: parent, programCode: program?.programCode, rank: program?.rank });
  return (
    <View style={styles.row}>
      <CircleImage borderWidth={2} defaultImage={avatar} height={AVATAR} uri={image || null} width={AVATAR} />
      <View style={styles.texts}>
        <TvH3 style={styles.title}>{title}</TvH3>
        {subtitle ? <TvCaption>{subtitle}</TvCaption> : null}
      </View>
      {selected && showSelectedMarker ? (
        <View style={[styles.badge, { backgroundColor: ICON_OK }]}>
          <Icon color="#FFFFFF" name="done" size={16} />
        </View>
      ) : null}
      {!selected && disabled ? (
        <View accessibilityLabel={translate('scouts.notAvailableOffline')} accessible>
          <Icon color={readableText(theme, theme.colors.error, 18)} name="not-interested" size={18} />
        </View>
      ) : null}
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  texts: { flex: 1 },
  title: { marginBottom: 0 },
  badge: { width: 24, height: 24, borderRadius: 12, alignItems: 'center', justifyContent: 'center' },
});
