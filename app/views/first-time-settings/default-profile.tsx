/*
 * Shows a foldable card in which the user picks the profile to open first. Both lists report a
 * choice through the same callback, which turns it into a settings payload and dispatches it. The
 * reducer of the surrounding screen merges that payload into its draft, and the new draft comes
 * back as props to mark the selected entry.
 */
import type { Dispatch } from 'react';
import { StyleSheet, View } from 'react-native';
import { TvAccordion, TvIcon } from 'kit';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { ProgramsList } from 'app/components/persons/programs-list';
import { ScoutsList } from 'app/components/persons/scouts-list';
import { useTranslate } from 'app/i18n/utils-provider';
import { useAppSelector } from 'app/state/hooks';
import { toDefaultProfile } from 'app/state/settings/default-profile';
import type { UserSettings } from 'app/state/settings/types';
import type { UserProgram } from 'app/state/user/types';
import { useSettingIconColor } from './setting-row';
import type { SettingsAction } from './settings-reducer';

interface DefaultProfileProps {
  /**
   * The unsaved draft of the screen, not the settings in the store, so a choice shows as selected
   * before it is saved.
   */
  settings: UserSettings;
  dispatch: Dispatch<SettingsAction>;
}

/** Sets the record that opens first. Parents choose a person, and youth choose one of their programmes. */
export const DefaultProfile = ({ settings, dispatch }: DefaultProfileProps) => {
  const translate = useTranslate();
  const iconColor = useSettingIconColor();
  const { CARD_BACKGROUND } = useAppTheme();
  // A flag that isn't set counts as false, so the list that depends on it stays hidden.
  const isParent = useAppSelector(({ user }) => user.isParent ?? false);
  const isYouth = useAppSelector(({ user }) => user.isYouth ?? false);
  // The ids are optional, so a list may report a programme alone, and a null programme is accepted
  // too.
  const choose = (program: UserProgram | null, userId?: string, unitId?: string | number) =>
    dispatch({ type: 'SET_DEFAULT_PROFILE', payload: toDefaultProfile(program, userId, unitId) });
  // The two flags are tested separately, so a user who has both sees both lists, under the icon
  // for parents.
  return (
    <TvAccordion
      title={translate('login.landing.setDefaultProfile')}
      headerLeft={
        <View style={styles.icon}>
          <TvIcon name={isParent ? 'people' : 'list'} color={iconColor} size={24} />
        </View>
      }
      style={styles.card}
      bodyStyle={styles.body}
    >
      {isParent ? <ScoutsList onSelect={choose} scrollEnabled={false} selectedProfile={settings.defaultYouth} showParent /> : null}
      {isYouth ? (
        <View style={{ backgroundColor: CARD_BACKGROUND }}>
          <ProgramsList onSelect={choose} selectedProgram={settings.defaultProgram} selectedUnitId={settings.defaultUnitId} type="radio" />
        </View>
      ) : null}
    </TvAccordion>
  );
};

const styles = StyleSheet.create({
  card: { borderRadius: 12, overflow: 'hidden', boxShadow: '0px 1px 4px rgba(0, 0, 0, 0.14)' },
  icon: { marginRight: 16 },
  body: { padding: 0 },
});
