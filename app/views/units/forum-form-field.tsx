/*
 * Draws one pressable card that opens a forum. The unit comes from the store, the right to create
 * a forum is worked out from that unit, and both are handed to the function from useForum when the
 * card is pressed.
 */
import { StyleSheet } from 'react-native';
import { TvFlatCard, TvIcon } from 'kit';
import { capitalizeFirstLetter } from 'kit/utils/text';
import { useTranslate } from 'app/i18n/utils-provider';
import { useAppSelector } from 'app/state/hooks';
import { canCreateForum } from 'app/state/organizations/forum-creation';
import { getUserUnit } from 'app/state/user/selectors';
import { useForum } from './use-forum';

/** Opens the forum of the viewed unit. */
export const ForumFormField = () => {
  const translate = useTranslate();
  const openForum = useForum();
  const unit = useAppSelector(getUserUnit);
  // The permission check takes organizationId while the press passes organizationGuid, so the two
  // can't be swapped. Without a unit both are undefined and the card is still drawn.
  const canCreate = useAppSelector((state) => canCreateForum(state, unit?.organizationId));
  return (
    <TvFlatCard
      left={<TvIcon name="forum" />}
      onPress={() => void openForum(unit?.organizationGuid, canCreate)}
      right={<TvIcon name="chevron-right" />}
      style={styles.card}
      testID="open-forum"
      title={capitalizeFirstLetter(translate('dashboard.topMenu.discourseUnitForums'))}
    />
  );
};

const styles = StyleSheet.create({ card: { marginHorizontal: 16, borderRadius: 12, paddingHorizontal: 8 } });
