/*
 * Draws one scout as a card with a chip for each programme. A press on the card chooses the first
 * programme and a press on a chip chooses that one; both go through `select`, which reports the
 * programme, the person and the unit to `onSelect`. Without programmes, the card can offer a
 * reload instead. The press area of `PersonCard` lies behind the content, so the views here must
 * let touches through wherever they have no button of their own.
 */
import { memo } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { TvCaption, TvProgramButton } from 'kit';
import { useTranslate } from 'app/i18n/utils-provider';
import type { ProfileEntry, ProfileProgram } from 'app/state/profiles/types';
import { toUserProgram } from 'app/state/user/switching';
import type { UserProgram } from 'app/state/user/types';
import { capitalizeFirstLetter } from 'kit/utils/text';
import { AppText } from '../library/app-text';
import { Icon } from '../library/icon';
import { Spinner } from '../library/spinner';
import { onGround } from '../library/on-ground';
import { useAppTheme } from '../library/use-app-theme';
import { PersonCard } from './person-card';
import { getProfileImageUrl } from './profile-image-url';
import { getProgramLabel } from './program-label';
import { User } from './user-line';

/** The adult's own card has no programme and no unit. */
export type SelectPerson = (program: UserProgram | null, userId: string, unitId?: string | number) => void;

interface ProgramListProps {
  programs: readonly ProfileProgram[];
  disabled: boolean;
  onSelect: (program: ProfileProgram) => void;
}

/**
 * The key joins unit and programme, because two units can share a programme: units 45 and 7 with
 * programme 2 give `45-2` and `7-2`. The index only steps in when `programId` is missing.
 * `untouchable` must come after `chips` in the style, so that its `none` replaces `box-none`.
 */
const ProgramList = ({ programs, disabled, onSelect }: ProgramListProps) => {
  const translate = useTranslate();
  return (
    // Presses on a disabled chip reach the card behind it.
    <View style={[styles.chips, disabled && styles.untouchable]}>
      {programs.map((program, index) => (
        <TvProgramButton
          disabled={disabled}
          key={`${program.unitId ?? ''}-${program.programId ?? index}`}
          label={getProgramLabel(program, translate)}
          onPress={() => onSelect(program)}
          outlined={false}
          programCode={program.programCode ?? ''}
          transparent
        />
      ))}
    </View>
  );
};

interface NoProgramRefreshProps {
  userId: string;
  loading: boolean;
  refreshProfile?: (userId: string) => void;
}

/**
 * While `loading` is true, the spinner takes the place of the button, so a second reload can't be
 * started from here.
 */
const NoProgramRefresh = ({ userId, loading, refreshProfile }: NoProgramRefreshProps) => {
  const translate = useTranslate();
  const theme = useAppTheme();
  const blue = onGround(theme.BLUE, theme);
  // Without a way to reload, the text is left out too. The check follows the hooks, which have to
  // run on every render.
  if (!refreshProfile) return null;
  return (
    <View style={styles.noProgram}>
      <TvCaption style={styles.noProgramText}>{translate('scouts.programNoAvailable')}</TvCaption>
      {loading ? (
        <Spinner size="small" style={styles.spinner} />
      ) : (
        <TouchableOpacity accessibilityRole="button" hitSlop={8} onPress={() => refreshProfile(userId)} style={styles.reload}>
          <Icon color={blue} name="refresh" size={20} />
          <AppText bold style={{ color: blue }} textTransform="upperCase">
            {translate('global.reload')}
          </AppText>
        </TouchableOpacity>
      )}
    </View>
  );
};

interface ScoutCardProps {
  entry: ProfileEntry;
  selected: boolean;
  /**
   * Turns off the chips and is passed to the person's line. The card itself can still be pressed
   * and then chooses the first programme.
   */
  disabled: boolean;
  onSelect: SelectPerson;
  refreshProfile?: (userId: string) => void;
}

/**
 * One shared array, so an entry without programmes passes the same reference on every render.
 */
const NO_PROGRAMS: readonly ProfileProgram[] = [];

/**
 * `memo` compares the props by reference. The list has to pass the same `entry`, `onSelect` and
 * `refreshProfile` while nothing changes, or all cards render again.
 */
export const Scouts = memo(function Scouts({ entry, selected, disabled, onSelect, refreshProfile }: ScoutCardProps) {
  const translate = useTranslate();
  const { profile = {}, programs = NO_PROGRAMS, loading = false } = entry;
  const userId = String(profile.userId ?? '');
  const fullName = profile.fullName ?? '';
  // Shows the press first, because rendering the whole screen for another scout takes long.
  const select = (program: ProfileProgram) => {
    // The person and the programme are fixed at the time of the press, so a render before the next
    // frame doesn't change what is reported.
    requestAnimationFrame(() => onSelect(toUserProgram(program), userId, program.unitId));
  };
  // Undefined for an empty list, which decides three things: a press on the card does nothing, the
  // subtitle is left out, and the reload part replaces the chips.
  const [first] = programs;
  return (
    <PersonCard label={fullName} onPress={() => first && select(first)} selected={selected} testID={`scout-${userId}`}>
      <View style={styles.untouchable}>
        <User
          disabled={disabled}
          gender={profile.gender}
          image={getProfileImageUrl(profile, 'small')}
          programs={programs}
          selected={selected}
          showSelectedMarker={false}
          subtitle={first && capitalizeFirstLetter(translate(programs.length > 1 ? 'program.multiple' : 'program.single'))}
          title={fullName}
          userId={userId}
        />
      </View>
      {first ? (
        <ProgramList disabled={disabled} onSelect={select} programs={programs} />
      ) : (
        <NoProgramRefresh loading={loading} refreshProfile={refreshProfile} userId={userId} />
      )}
    </PersonCard>
  );
});

/**
 * `none` lets all touches on the person's line fall through to the card. `box-none` does so only
 * for the gaps around the chips and the reload button, which stay pressable themselves.
 */
const styles = StyleSheet.create({
  untouchable: { pointerEvents: 'none' },
  chips: { flexDirection: 'row', flexWrap: 'wrap', marginLeft: 56, pointerEvents: 'box-none' },
  noProgram: { flexDirection: 'row', alignItems: 'center', gap: 8, marginLeft: 64, minHeight: 40, pointerEvents: 'box-none' },
  noProgramText: { flex: 1 },
  reload: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  spinner: { flex: 0 },
});
