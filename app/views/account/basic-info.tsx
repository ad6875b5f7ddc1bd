/*
 * Shows a name with an edit button, and below it the number of connected scouts.
 */
import { StyleSheet, View } from 'react-native';
import { TvBodyText, TvH3, TvIconButton } from 'kit';
import { useTranslate } from 'app/i18n/utils-provider';
import { capitalize, capitalizeWords } from 'kit/utils/text';

interface BasicInfoProps {
  fullName?: string;
  scouts?: number;
  onEditPress: () => void;
}

/** The adult's name and number of connected scouts, shown beside the picture. */
export const BasicInfo = ({ fullName = '', scouts = 0, onEditPress }: BasicInfoProps) => {
  const translate = useTranslate();
  // The edit button belongs to the name's row, so both are absent until a name is known. The count
  // is shown regardless, starting at 0.
  return (
    <View>
      {fullName ? (
        <View style={styles.row}>
          <TvH3 style={styles.name} testID="profile-userFullName">
            {capitalizeWords(fullName)}
          </TvH3>
          <TvIconButton accessibilityLabel={translate('global.edit')} name="create" onPress={onEditPress} size={24} testID="edit-profile" />
        </View>
      ) : null}
      <TvBodyText testID="profile-scouts">{capitalize(translate('profile.scoutsAmount', { scouts }))}</TvBodyText>
    </View>
  );
};

/**
 * React Native doesn't shrink items by default. Without flexShrink, a long name would push the
 * edit button out of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  name: { flexShrink: 1, marginBottom: 0 },
});
