/*
 * Draws the password and membership rows of the account settings. Neither row takes props or
 * dispatches anything: one folds out a list of masked inputs, the other shows a formatted date in
 * a disabled field. Their labels are translated first and then passed through capitalize.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormField } from 'app/components/inputs/form-field';
import { TextField } from 'app/components/inputs/text-field';
import { Accordion } from 'app/components/library/accordion';
import { AppText } from 'app/components/library/app-text';
import { Icon } from 'app/components/library/icon';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { useFormatDate, useTranslate } from 'app/i18n/utils-provider';
import { capitalize } from 'kit/utils/text';

/**
 * Each name serves twice, as the React key and as the end of a translation key: 'newPassword'
 * gives 'settings.newPassword'. A name added here therefore needs such a text. The order is the
 * order on screen.
 */
const PASSWORDS = ['currentPassword', 'newPassword', 'repeatNewPassword'] as const;

/** No service can change a password yet, so the input is neither stored nor sent. */
export const AccountPassword = () => {
  const translate = useTranslate();
  const { FORM_FIELD_ICON } = useAppTheme();
  return (
    <Accordion bodyStyle={styles.passwords} icon="lock" label={capitalize(translate('settings.changePassword'))} labelStyle={styles.inLine}>
      {PASSWORDS.map((name) => {
        // Used for the placeholder and the accessibility label, because the placeholder is gone
        // once something is typed.
        const label = capitalize(translate(`settings.${name}`));
        return (
          <View key={name} style={styles.password}>
            <View style={styles.field}>
              <TextField accessibilityLabel={label} autoComplete="off" placeholder={label} secureTextEntry />
            </View>
            <Icon name="check-box" size={20} style={{ color: FORM_FIELD_ICON }} />
          </View>
        );
      })}
    </Accordion>
  );
};

/** No service provides the expiration date yet, so this shows today's date. */
export const AccountMembership = () => {
  const translate = useTranslate();
  const formatDate = useFormatDate();
  // The initialiser runs on the first render only, so the date stays the same across re-renders,
  // even past midnight, until the row is mounted again.
  const [today] = useState(() => new Date());
  return (
    <FormField disabled icon="card-membership" label={capitalize(translate('settings.membershipExpiration'))} type="custom">
      <AppText>{formatDate(today)}</AppText>
    </FormField>
  );
};

const styles = StyleSheet.create({
  /** Aligned with the labels of the surrounding rows. */
  inLine: { marginHorizontal: 0 },
  passwords: { paddingVertical: 12, gap: 12 },
  password: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  field: { flex: 1 },
});
