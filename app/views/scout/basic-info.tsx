/*
 * Shows the scout's name with an edit button, then the membership lines that apply and a unit
 * dropdown. BasicInfo gets its data as props and leaves editing to the parent through onEditPress.
 * ZenithExtension handles the one part that depends on today's date.
 */
import { StyleSheet, View } from 'react-native';
import { TvBodyText, TvCaption, TvH2, TvIconButton } from 'kit';
import { Flag } from 'app/components/flags';
import { Icon } from 'app/components/library/icon';
import { useFormatDate, useTranslate } from 'app/i18n/utils-provider';
import type { ProfileProgram } from 'app/state/profiles/types';
import { isBeforeToday } from 'app/utils/dates';
import { readableText } from 'kit/theme/readable-text';
import { useTvThemeMode } from 'kit/theme/theme-provider';
import { capitalizeWords, parseBool } from 'kit/utils/text';
import { UnitDropdown } from './unit-dropdown';

interface ExtensionProps {
  /**
   * Null means an extension without a date: just its title is shown.
   */
  expiryDate: string | null;
}

const ZenithExtension = ({ expiryDate }: ExtensionProps) => {
  const translate = useTranslate();
  const formatDate = useFormatDate();
  const theme = useTvThemeMode();
  // A missing date counts as not expired. The fallback to an empty string is there for the type
  // checker, as Boolean() doesn't narrow the type.
  const isExpired = Boolean(expiryDate) && isBeforeToday(expiryDate ?? '');
  // Undefined leaves the caption in its default colour. The error colour goes through readableText
  // to suit the current theme.
  const color = isExpired ? readableText(theme, theme.colors.error) : undefined;
  return (
    <View style={styles.row}>
      {isExpired ? <Icon color={color} name="info" size={20} /> : null}
      <View style={styles.texts}>
        <TvBodyText>{translate('profile.zenithScoutExtension')}</TvBodyText>
        {expiryDate ? (
          <TvCaption color={color}>
            {isExpired ? `${formatDate(expiryDate)} ${translate('global.expired')}` : formatDate(expiryDate)}
          </TvCaption>
        ) : null}
      </View>
    </View>
  );
};

interface BasicInfoProps {
  fullName?: string;
  cfMember?: boolean;
  /**
   * Typed as unknown because the value isn't relied on to be a boolean; parseBool interprets it
   * before use.
   */
  isZenithExtension?: unknown;
  zenithExtExpiryDt?: string | null;
  programs?: readonly ProfileProgram[];
  /**
   * True hides the unit dropdown, even for a scout with several programmes.
   */
  viewYouthAsLeader: boolean;
  onEditPress: () => void;
}

const EDIT = ['profile', 'edit'] as const;
/**
 * One shared array, so a missing programs prop doesn't create a new reference on each render.
 */
const NO_PROGRAMS: readonly ProfileProgram[] = [];

/** The scout's name and the viewed unit, shown beside the picture. */
export const BasicInfo = ({
  fullName = '',
  cfMember = false,
  isZenithExtension = false,
  zenithExtExpiryDt = null,
  programs = NO_PROGRAMS,
  viewYouthAsLeader,
  onEditPress,
}: BasicInfoProps) => {
  // The edit button sits inside the name's row, so without a name there is no way to edit from
  // here. The dropdown needs at least two programmes, as one leaves nothing to choose.
  const translate = useTranslate();
  return (
    <View style={styles.column}>
      {fullName ? (
        <View style={styles.row}>
          <TvH2 style={styles.name}>{capitalizeWords(fullName)}</TvH2>
          <Flag name={EDIT}>
            <TvIconButton accessibilityLabel={translate('global.edit')} name="create" onPress={onEditPress} testID="edit-profile" />
          </Flag>
        </View>
      ) : null}
      {cfMember ? <TvBodyText>{translate('profile.cfMember')}</TvBodyText> : null}
      {parseBool(isZenithExtension) ? <ZenithExtension expiryDate={zenithExtExpiryDt} /> : null}
      {programs.length > 1 && !viewYouthAsLeader ? <UnitDropdown programs={programs} /> : null}
    </View>
  );
};

const styles = StyleSheet.create({
  column: { gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  texts: { flex: 1 },
  name: { flexShrink: 1, marginBottom: 0 },
});
