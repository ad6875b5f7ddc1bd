/*
 * Shows a person's stored profile as a form and saves the contact details. The screen decides
 * whose profile it is, reads the stored copy and requests a newer one, while the editor inside it
 * holds only what the user has changed. On every render the two are merged and checked, and the
 * result decides whether the save button works and what it sends. A dialog reports the outcome,
 * and after a success its action leads back to the previous screen.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { KeyboardTypeOptions } from 'react-native';
import { TvButton, TvCaption, TvCard, TvSubtitle2 } from 'kit';
import { FormField } from 'app/components/inputs/form-field';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { Layout } from 'app/components/frame/layout';
import { whenSettled } from 'app/components/frame/when-settled';
import { contentColumn } from 'app/components/library/content-column';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate, useRouteParams } from 'app/services/navigation-ref';
import { useAppDispatch, useAppSelector, useSignedInId, useViewedScoutId } from 'app/state/hooks';
import { getProfile } from 'app/state/profiles/thunks';
import type { ProfileEntry } from 'app/state/profiles/types';
import { update_profile } from 'app/state/profiles/update-profile';
import { LIST_STATES } from 'app/utils/states';
import { capitalize } from 'kit/utils/text';
import { checkProfileForm, toProfileForm } from './profile-form';
import type { ProfileForm } from './profile-form';

type FieldName = keyof ProfileForm;
/** Read-only: these come from the service or from a list. */
type UntypedField = 'firstName' | 'lastName' | 'memberID' | 'gender' | 'dateOfBirth' | 'state';

/**
 * The required flag is only passed on to the field. What really blocks saving is decided in
 * checkProfileForm, so the two must be kept in step.
 */
interface FieldOptions {
  keyboardType?: KeyboardTypeOptions;
  required?: boolean;
}

const STATES = LIST_STATES.map(({ key, label }) => ({ value: key, label }));
/**
 * The rows of the first card, two fields side by side. Only the nickname among them can be edited.
 */
const PERSONAL: readonly (readonly [FieldName, FieldName])[] = [
  ['firstName', 'lastName'],
  ['nickName', 'memberID'],
  ['gender', 'dateOfBirth'],
];
/**
 * Used until a profile is in the store. Its address is empty, so the check fails and nothing can
 * be saved over a profile that hasn't arrived.
 */
const NO_ENTRY: ProfileEntry = {};

const ProfileEditor = ({ userId, entry }: { userId: string; entry: ProfileEntry }) => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const { FORM_FIELD_BACKGROUND } = useAppTheme();
  const card = { backgroundColor: FORM_FIELD_BACKGROUND };
  const { goBack, openModal } = useNavigate();
  // Derived again on every render, so a profile that arrives later reaches the fields the user
  // hasn't touched.
  const known = toProfileForm(entry);
  // All other fields show the profile as it is known now, because saving sends them, too.
  const [changes, setChanges] = useState<ProfileForm>({});
  // The changes must come last to win. If the known city is "Fernhill" and the user clears it, the
  // change is an empty text and the field stays empty instead of falling back to the known city.
  const form = { ...known, ...changes };
  // Null as long as a required field is empty or the email address is invalid. The same value
  // disables the button, so what is checked is exactly what is sent.
  const profileDetails = checkProfileForm(form);

  const save = () => {
    if (!profileDetails) return;
    dispatch(
      update_profile({
        userId,
        profileDetails,
        // The screen stays open behind the dialog until the user confirms it.
        onSuccess: (answer) =>
          openModal('StateDialog', {
            variant: 'confirmation',
            message: answer?.message ?? '',
            actionLabel: translate('global.done'),
            onAction: goBack,
          }),
        // The changes are kept after a failure, so the user can correct them or try again.
        onError: ({ message, error }) =>
          openModal('StateDialog', {
            variant: 'error',
            title: translate('scouts.errors.oh-no'),
            subtitle: translate('profile.edit.notSaved'),
            // The service's own words; without them it is the code of the error.
            message: message === error.message ? '' : message,
            actionLabel: translate('global.close'),
          }),
      }),
    );
  };

  // Builds the handler for one field. It works on the current changes rather than those of the
  // last render, so two quick changes don't overwrite each other. Null becomes an empty text
  // because the check drops null and undefined: a cleared field would otherwise not be sent, and
  // would keep its old value.
  const change = (name: FieldName) => (value: string | number | null) =>
    setChanges((current) => ({ ...current, [name]: String(value ?? '') }));
  const labelOf = (name: FieldName) => capitalize(translate(`updateProfile.formFields.${name}.label`));
  // Texts are looked up for F and M only. Any other value, such as X, leaves the field blank.
  const genderText = form.gender === 'F' || form.gender === 'M' ? translate(`updateProfile.gender.${form.gender}`) : '';
  // A field that can be read but not edited. The gender needs its own text, because the form holds
  // just the code.
  const fixed = (name: FieldName) => (
    <FormField
      containerStyle={styles.field}
      disabled
      label={labelOf(name)}
      name={name}
      onChange={change(name)}
      type="text"
      value={name === 'gender' ? genderText : form[name]}
    />
  );
  // An editable text field. The type of the name rules out the read-only fields and the state, so
  // passing one of those is a compile-time error. The nickname uses its label as the placeholder.
  const text = (name: Exclude<FieldName, UntypedField>, { keyboardType, required }: FieldOptions = {}) => (
    <FormField
      containerStyle={styles.field}
      keyboardType={keyboardType}
      label={labelOf(name)}
      name={name}
      onChange={change(name)}
      placeholder={name === 'nickName' ? labelOf(name) : translate(`updateProfile.formFields.${name}.placeholder`)}
      required={required}
      type="text"
      underline
      value={form[name]}
    />
  );
  const title = (name: string) => <TvSubtitle2 style={styles.title}>{translate(`updateProfile.sectionTitles.${name}`)}</TvSubtitle2>;
  return (
    <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
      {title('personalInfo')}
      <TvCard style={card}>
        {PERSONAL.map((names) => (
          <View key={names[0]} style={styles.pair}>
            {names.map((name) => (
              <View key={name} style={styles.half}>
                {name === 'nickName' ? text(name) : fixed(name)}
              </View>
            ))}
          </View>
        ))}
      </TvCard>
      {title('contactInfo')}
      <TvCard style={card}>
        {text('email', { keyboardType: 'email-address' })}
        {text('homePhone', { keyboardType: 'phone-pad' })}
        {text('mobilePhone', { keyboardType: 'phone-pad' })}
        {text('workPhone', { keyboardType: 'phone-pad' })}
      </TvCard>
      {title('addressInfo')}
      <TvCard style={card}>
        {text('address1', { required: true })}
        {text('address2')}
        <TvCaption style={styles.selectLabel}>{labelOf('state')}</TvCaption>
        <FormField
          containerStyle={styles.select}
          // The field keeps its own choice. The key shows it a newer state from the service.
          key={known.state}
          label={labelOf('state')}
          name="state"
          onChange={change('state')}
          type="select"
          value={form.state}
          values={STATES}
        />
        {text('city', { required: true })}
        {text('zip', { keyboardType: 'number-pad', required: true })}
      </TvCard>
      <TvButton disabled={!profileDetails} label={translate('global.save')} onPress={save} style={styles.save} testID="profile-save" />
    </ScrollView>
  );
};

/** Edits the viewed person's contact details. From the account screen, these are always the user's own. */
export const UpdateProfile = () => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const { parent = false } = useRouteParams('UpdateProfile');
  const ownId = useSignedInId();
  const scoutId = useViewedScoutId();
  // Everything below follows this ID: the stored entry, the request and the person the changes are
  // saved for.
  const userId = parent ? ownId : scoutId;
  const entry = useAppSelector(({ profiles }) => profiles[userId]) ?? NO_ENTRY;
  // The effect below doesn't read this value but depends on it, so a change of connection starts
  // another load. If a load fails, the error is swallowed and the form goes on showing what the
  // store holds.
  const online = useAppSelector(({ app }) => app.online);
  // The copy on this device may be days old. Without a network, it is read again once the connection is back.
  useEffect(() => whenSettled(() => void dispatch(getProfile(userId)).catch(() => undefined)), [dispatch, online, userId]);
  return (
    <Layout id="updateProfile" leftAction={<GoBackBtn />} title={translate('updateProfile.title')}>
      {/* The key drops the changes when another person is viewed. */}
      <ProfileEditor entry={entry} key={userId} userId={userId} />
    </Layout>
  );
};

const styles = StyleSheet.create({
  content: { padding: 16, ...contentColumn },
  title: { marginTop: 16, marginHorizontal: 8 },
  pair: { flexDirection: 'row' },
  half: { flex: 1 },
  field: { paddingHorizontal: 16 },
  select: { paddingHorizontal: 0, paddingTop: 0 },
  selectLabel: { marginLeft: 16, marginTop: 12 },
  save: { marginVertical: 24, alignSelf: 'center', minWidth: 200 },
});
