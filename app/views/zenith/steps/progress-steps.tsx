/*
 * Renders the content of three steps of the path: the time active since a rank, the people who
 * recommend the scout, and the merit badges with their footer. The components only read from the
 * store and navigate; none of them saves anything. Bar and Percent are shared, so progress looks
 * the same in the rank step and in the badge footer. The badge grid and its footer are separate
 * components that agree because both read getScoutMeritBadgesStatus.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { TvCaption, TvIcon, TvProgressBar, TvText } from 'kit';
import { fonts } from 'kit/theme/fonts';
import { useTvThemeMode } from 'kit/theme/theme-provider';
import { useWholeWords } from 'kit/utils/use-whole-words';
import { MeritBadgesGrid } from 'app/components/library/merit-badges-grid';
import { isTablet } from 'app/platform/device-facts';
import { useFormatDate, useTranslate } from 'app/i18n/utils-provider';
import { useNavigate } from 'app/services/navigation-ref';
import { useAppSelector } from 'app/state/hooks';
import { getNotStartedMeritBadges } from 'app/state/merit-badges/selectors';
import { getReference, referenceSlots } from 'app/state/path-to-zenith/references';
import { getApplication, getScoutMeritBadgesStatus } from 'app/state/path-to-zenith/selectors';
import { linkedMeritBadgesConfig } from 'app/state/ranks/config';
import { getKeystoneScoutStatus } from 'app/state/ranks/selectors';

/**
 * Read once when the module loads. If the configuration has no such entry the total is 0, and the
 * grid then never offers to start a new badge.
 */
const totalMBRequired = linkedMeritBadgesConfig.zenith?.[42]?.totalMBRequired ?? 0;

/**
 * Takes a number only, so a caller whose progress may be text has to convert it first, as the
 * badge footer does.
 */
const Bar = ({ progress }: { progress: number }) => {
  const translate = useTranslate();
  return (
    <TvProgressBar
      accessibilityLabel={translate('global.completedLabel')}
      barColor="#f2f2f2"
      barHeight={10}
      progress={progress}
      progressColor="#003f87"
    />
  );
};

/**
 * Prints the progress exactly as it gets it, without rounding, which is why text is accepted too.
 */
const Percent = ({ progress }: { progress: number | string }) => {
  const translate = useTranslate();
  return (
    <View style={styles.end}>
      <TvCaption>{translate('global.completedLabel')}</TvCaption>
      <TvText style={styles.value}>{`${progress}%`}</TvText>
    </View>
  );
};

/** How long the scout has been active since the Keystone rank. */
export const KeystoneScout = () => {
  const translate = useTranslate();
  const formatDate = useFormatDate();
  // The start date may be missing. Its caption then stays, with an empty value below it.
  const { keystoneStartedDate, activeMonths, progress } = useAppSelector(getKeystoneScoutStatus);
  return (
    <View style={styles.body}>
      <TvText>{translate('zenithPath.keystoneScout.activeMonths', { active: activeMonths })}</TvText>
      <View style={styles.row}>
        <View style={styles.grow}>
          <TvCaption>{translate('zenithPath.keystoneScout.startedDate')}</TvCaption>
          <TvText style={styles.value}>{keystoneStartedDate ? formatDate(keystoneStartedDate, true, 'MMM D, YYYY') : ''}</TvText>
        </View>
        <Percent progress={progress} />
      </View>
      <Bar progress={progress} />
    </View>
  );
};

interface ReferenceProps {
  label: string;
  icon: string;
  isCompleted: boolean;
  onPress: () => void;
}

/**
 * Completion is given both as colour and as the checked state, so that it also reaches users of a
 * screen reader.
 */
const ReferenceTile = ({ label, icon, isCompleted, onPress }: ReferenceProps) => {
  const { fontSizes } = useTvThemeMode();
  // The hook gets the label and the theme's medium size. Its second result is the tile's onLayout
  // handler, so the caption's size can follow the width that the tile really gets.
  const [fontSize, measure] = useWholeWords(label, fontSizes.medium);
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityState={{ checked: isCompleted }}
      onLayout={measure}
      onPress={onPress}
      style={styles.tile}
    >
      <View style={[styles.box, { backgroundColor: isCompleted ? '#067EEB' : '#F2F2F2' }]}>
        <TvIcon color={isCompleted ? '#FFFFFF' : '#969897'} name={icon} />
      </View>
      <TvCaption style={[styles.centred, { fontSize }]}>{label}</TvCaption>
    </TouchableOpacity>
  );
};

/** The people who recommend the scout. Those with complete details are blue. */
export const ScoutSpirit = () => {
  const translate = useTranslate();
  const { navigate } = useNavigate();
  // The section is read once here, and getReference picks the part for each slot from it.
  const section = useAppSelector((state) => getApplication(state).scoutSpirit);
  return (
    <View style={styles.tiles}>
      {referenceSlots.map((slot, index) => (
        <ReferenceTile
          icon={slot.icon}
          isCompleted={getReference(section, slot).completed === true}
          key={slot.ref}
          label={translate(`zenithPath.recommendation.iconTitles.${slot.label}`)}
          onPress={() => navigate('Recommendation', { tab: slot.ref, index })}
        />
      ))}
    </View>
  );
};

/**
 * A new badge can be started from the grid only while the scout has fewer badges in the list than
 * the required total. With a total of 21, the option is there at 20 badges and gone at 21.
 */
export const PathToZenithMeritBadges = () => {
  const translate = useTranslate();
  const navigation = useNavigate();
  const { meritBadges } = useAppSelector(getScoutMeritBadgesStatus);
  const notStartedMeritBadges = useAppSelector(getNotStartedMeritBadges);
  return (
    <View style={styles.body}>
      <TvCaption style={styles.centred}>{translate('zenithPath.meritBadges.content2')}</TvCaption>
      <MeritBadgesGrid
        badgeSize={56}
        includeAddStartNew={meritBadges.length < totalMBRequired}
        isTablet={isTablet}
        meritBadges={meritBadges}
        nameStyle={styles.badgeName}
        navigation={navigation}
        notStartedMeritBadges={notStartedMeritBadges}
      />
    </View>
  );
};

/**
 * The text compares the earned badges with the same total that the grid uses. The selector's
 * progress goes to Percent unchanged, but Bar needs it as a number.
 */
export const PathToZenithMeritBadgesFooter = () => {
  const translate = useTranslate();
  const { earned, progress } = useAppSelector(getScoutMeritBadgesStatus);
  return (
    <View style={styles.body}>
      <View style={styles.row}>
        <TvText style={styles.grow}>{translate('zenithPath.meritBadges.footer', { total: totalMBRequired, earned })}</TvText>
        <Percent progress={progress} />
      </View>
      <Bar progress={Number(progress)} />
    </View>
  );
};

/**
 * Three tiles of 33.33% fill a row. Only rowGap is set, because a gap between columns would push
 * the third tile onto the next row.
 */
const styles = StyleSheet.create({
  body: { alignSelf: 'stretch', gap: 16 },
  row: { flexDirection: 'row', gap: 16, marginTop: 8 },
  grow: { flex: 2 },
  end: { flex: 1, alignItems: 'flex-end' },
  value: { ...fonts.bold, fontWeight: 'bold' },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', alignSelf: 'stretch', rowGap: 16 },
  tile: { width: '33.33%', alignItems: 'center', gap: 4 },
  box: { width: 48, height: 48, borderRadius: 8, alignItems: 'center', justifyContent: 'center' },
  centred: { textAlign: 'center' },
  badgeName: { fontSize: 10 },
});
