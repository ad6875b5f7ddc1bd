/*
 * Shows a row of cards that scrolls sideways, one for each parent or guardian, with picture, name
 * and relationship. Parents renders nothing for a missing or empty list, so no blank strip is left
 * on the page.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { TvBodyText, TvCaption, TvCard } from 'kit';
import { CircleImage } from 'app/components/library/circle-image';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { useAvatar } from 'app/components/persons/use-avatar';
import { useTranslate } from 'app/i18n/utils-provider';
import { capitalizeFirstLetter } from 'kit/utils/text';
import type { ParentGuardian } from 'app/state/profiles/types';

/**
 * Used for both width and height, which keeps the picture round.
 */
const AVATAR = 48;

/**
 * The name falls back to an empty text, and without a relationship the chip is left out, so no
 * empty pill appears.
 */
const Parent = ({ fullName = '', gender, imageSmallPath, relationshipToYouth = '' }: ParentGuardian) => {
  const translate = useTranslate();
  const { BACKGROUND_DARKEN } = useAppTheme();
  // The default image for a parent without a picture. An empty image path is turned into null
  // below, so it counts as no picture.
  const avatar = useAvatar({ gender, isAdult: true });
  return (
    <TvCard style={styles.card}>
      <View style={styles.content}>
        <CircleImage defaultImage={avatar} height={AVATAR} uri={imageSmallPath || null} width={AVATAR} />
        <View style={styles.texts}>
          <TvCaption>{capitalizeFirstLetter(translate('global.connection'))}</TvCaption>
          <TvBodyText numberOfLines={1}>{fullName}</TvBodyText>
          {relationshipToYouth ? (
            <View style={[styles.chip, { backgroundColor: BACKGROUND_DARKEN }]}>
              <TvCaption>{relationshipToYouth}</TvCaption>
            </View>
          ) : null}
        </View>
      </View>
    </TvCard>
  );
};

/** The scout's parents and guardians, side by side. */
export const Parents = ({ parents = [] }: { parents?: readonly ParentGuardian[] }) =>
  parents.length === 0 ? null : (
    <ScrollView contentContainerStyle={styles.list} horizontal showsHorizontalScrollIndicator={false}>
      {parents.map((parent, index) => (
        <Parent key={`${parent.fullName ?? ''}-${index}`} {...parent} />
      ))}
    </ScrollView>
  );

/**
 * Cards have a fixed width because a horizontal list gives them no width to fill; long names are
 * cut to one line.
 */
const styles = StyleSheet.create({
  list: { paddingHorizontal: 16, paddingVertical: 8, gap: 12 },
  card: { width: 260 },
  content: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16 },
  texts: { flex: 1, alignItems: 'flex-start', gap: 4 },
  chip: { borderRadius: 12, paddingHorizontal: 10, paddingVertical: 4 },
});
