/*
 * Draws one youth of a unit's roster as a pressable card, and opens that youth's record on a tap.
 * The card joins its props with the organization, unit type and programme type from the unit
 * context, and passes them to the select hook. The hook's callback shows a loader, reads the
 * profile into the store, checks that it arrived, and only then switches the user and navigates to
 * `Scout`. The two small thunks read the store through `dispatch`, so they see its state at that
 * moment and not at the last render.
 */
import { memo, useCallback, useMemo } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { TvText } from 'kit';
import { useTvThemeMode } from 'kit/theme/theme-provider';
import { capitalizeFirstLetter } from 'kit/utils/text';
import { CircleImage } from 'app/components/library/circle-image';
import { useAvatar } from 'app/components/persons/use-avatar';
import { getRankImage } from 'app/components/rank-image';
import type { TextKey } from 'app/i18n/texts';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate } from 'app/services/navigation-ref';
import { useAppDispatch } from 'app/state/hooks';
import { UNASSIGNED } from 'app/state/organizations/unit-vocabulary';
import { getProfile, loadProfile } from 'app/state/profiles/thunks';
import type { UserProgram } from 'app/state/user/types';
import { switchUser } from 'app/state/user/thunks';
import type { AppThunk } from 'app/state/types';
import { useUnit } from './unit-context';

/** A youth may be in two units of one programme. This finds the unit whose roster is open. */
const findUnitId =
  (userId: number, organizationGuid?: string | null): AppThunk<string | number | undefined> =>
  (_, getState) =>
    getState().profiles[userId]?.organizationPositions?.find((unit) => unit.organizationGuid === organizationGuid)?.organizationId;

/**
 * An entry in `profiles` is not enough: one that holds only `organizationPositions` still gives
 * false, because the test is on its `profile`.
 */
const isKnown =
  (userId: number): AppThunk<boolean> =>
  (_, getState) =>
    Boolean(getState().profiles[userId]?.profile);

/** Opens a youth's record for a leader, in the unit whose roster was tapped. */
export const useOnYouthSelect = (selectedUserId: number, program: UserProgram, organizationGuid?: string | null) => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const { navigate, openModal } = useNavigate();
  return useCallback(async () => {
    openModal('Loader', { title: translate('unit.loadingYouthProfile') });
    const refuse = (reason: TextKey) => openModal('StateDialog', { variant: 'error', message: translate(reason) });
    try {
      // The result of this call is not used. What counts is whether a profile is in the store
      // afterwards.
      await dispatch(getProfile(selectedUserId));
      // The second read runs only if the first one left no profile in the store. If either call
      // rejects, the catch below reports it, and neither the switch nor the navigation happens.
      if (!dispatch(isKnown(selectedUserId))) await dispatch(loadProfile(selectedUserId));
    } catch {
      refuse('unit.error.getYouthProfileFailed');
      return;
    }
    // While offline, a youth whose record this device has never read would open as an empty screen without a name.
    if (!dispatch(isKnown(selectedUserId))) {
      refuse('unit.error.notAvailableOffline');
      return;
    }
    // The unit is looked up after the reads, because they may have just stored the positions it
    // searches. With positions of guid "a" in organization 1 and guid "b" in organization 2, a
    // roster opened for "b" gives 2. Without a match, the switch gets undefined as the unit.
    dispatch(switchUser(selectedUserId, program, dispatch(findUnitId(selectedUserId, organizationGuid)), true));
    navigate('Scout', { selectedUserId, programCode: program.code });
  }, [dispatch, navigate, openModal, organizationGuid, program, selectedUserId, translate]);
};

export interface YouthCardProps {
  /** Missing when the service knows neither the age nor the date of birth. */
  age?: number;
  gender: string;
  personFullName: string;
  programCode: string;
  userId: number;
  /** "Den" or "Patrol"; other units have neither. */
  subUnitGroup?: string;
  /**
   * Shown only together with `subUnitGroup`. The `UNASSIGNED` marker is replaced by a translated
   * text.
   */
  subUnitName?: string;
  pictureUrl?: string;
  /**
   * The `id` selects the rank image, while the name in `rank` goes to the avatar and to the
   * accessibility label.
   */
  highestRankApproved?: { id: number; rank: string };
}

/**
 * The label is a nested text, so that the bold font covers the label but not the value, and both
 * wrap as one text of at most two lines.
 */
const Fact = ({ label, value }: { label: string; value: string | number }) => (
  <TvText numberOfLines={2} style={styles.fact}>
    <TvText style={styles.bold}>{label}</TvText>: {value}
  </TvText>
);

/**
 * `memo` compares the props by identity, so a new `highestRankApproved` object with equal content
 * still redraws the card. A change in the unit context or the theme redraws it too.
 */
export const YouthCard = memo(function YouthCard(props: YouthCardProps) {
  // `age` gets no default, because the card tells undefined from 0: an age of 0 still has its
  // line.
  const { age, gender, personFullName, programCode, userId, subUnitGroup, subUnitName = '', pictureUrl, highestRankApproved } = props;
  const translate = useTranslate();
  const { alpha, borderRadius, colors, dark } = useTvThemeMode();
  const { organizationGuid, unitTypeId, programType } = useUnit();
  // The select hook lists `program` among its dependencies, so a new object at each render would
  // also create a new `open` each time.
  const program = useMemo(() => ({ code: programCode, id: unitTypeId, name: programType }), [programCode, programType, unitTypeId]);
  const open = useOnYouthSelect(userId, program, organizationGuid);
  const rankImage = getRankImage(highestRankApproved?.id, dark);
  const avatar = useAvatar({ userId, gender, isAdult: false, programCode, rank: highestRankApproved?.rank });
  const radius = borderRadius.regular;
  return (
    <Pressable
      accessibilityLabel={[personFullName, highestRankApproved?.rank].filter(Boolean).join(', ')}
      accessibilityRole="button"
      onPress={() => void open()}
      style={({ pressed }) => [styles.card, { backgroundColor: colors.surface, borderRadius: radius }, pressed && styles.pressed]}
      testID={`youth-${userId}`}
    >
      <View
        style={[
          styles.picture,
          { backgroundColor: alpha(colors.specialPrimary, dark ? 0.3 : 0.14), borderTopLeftRadius: radius, borderTopRightRadius: radius },
        ]}
      >
        <CircleImage borderColor={colors.surface} borderWidth={3} defaultImage={avatar} height={96} uri={pictureUrl || null} width={96} />
      </View>
      {rankImage ? <Image aria-hidden resizeMode="contain" source={rankImage} style={styles.rank} /> : null}
      <View style={styles.texts}>
        <TvText numberOfLines={2} style={[styles.bold, styles.name]}>
          {personFullName}
        </TvText>
        {age === undefined ? null : <Fact label={capitalizeFirstLetter(translate('global.age'))} value={age} />}
        {subUnitGroup && subUnitName ? (
          <Fact label={subUnitGroup} value={subUnitName === UNASSIGNED ? translate('unit.unassigned') : subUnitName} />
        ) : null}
      </View>
    </Pressable>
  );
});

/**
 * The rank image lies over the lower edge of the picture: it starts at 96 and is 48 high, so it
 * ends at 144, half above and half below the edge at 120. The texts start at 120 + 28 = 148, which
 * leaves 4 free below the image. Change these numbers together.
 */
const styles = StyleSheet.create({
  card: { flex: 1, boxShadow: '0px 2px 8px rgba(0, 0, 0, 0.12)' },
  pressed: { opacity: 0.75 },
  picture: { height: 120, alignItems: 'center', paddingTop: 10 },
  rank: { position: 'absolute', top: 96, alignSelf: 'center', width: 48, height: 48 },
  texts: { paddingTop: 28, paddingBottom: 16, paddingHorizontal: 8, gap: 4, alignItems: 'center' },
  bold: { fontFamily: 'Roboto-Bold', fontWeight: 'bold' },
  name: { textAlign: 'center', marginBottom: 2 },
  fact: { textAlign: 'center' },
});
