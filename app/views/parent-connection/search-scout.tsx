/*
 * Collects the details of a scout, checks them and starts the search. Submitting passes the form
 * to searchScoutSchema, which returns either the problems to show below the fields or the
 * converted values to send. The search reports back through two callbacks: a result leads to the
 * ConnectScout screen, which reads the scout from the store, while an error or an empty result
 * opens a dialog. The form keeps its input in both cases.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { TvBodyText, TvButton, TvHelperText, TvInputText } from 'kit';
import type { TvInputTextProps } from 'kit/components/tv-input-text';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { Layout } from 'app/components/frame/layout';
import { contentColumn } from 'app/components/library/content-column';
import { ErrorMessage } from 'app/components/library/error-message';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate } from 'app/services/navigation-ref';
import { search_scout } from 'app/state/add-parent-connection/actions';
import type { SearchValues } from 'app/state/add-parent-connection/types';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import { dateMask } from 'app/utils/masks';
import { searchScoutSchema, toFormDate } from './search-scout-schema';
import type { SearchForm, SearchProblems } from './search-scout-schema';

/**
 * An empty date is reported as required, the same as "--", which is what remains once a typed date
 * has been deleted.
 */
const EMPTY: SearchForm = { firstName: '', lastName: '', memberId: '', dateOfBirth: '' };
const NO_PROBLEMS: SearchProblems = {};

/** Finds a youth member by details that only the family knows. */
export const SearchScout = () => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const { navigate, openModal } = useNavigate();
  const isOnline = useAppSelector(({ app }) => app.online);
  const [form, setForm] = useState(EMPTY);
  // The date is kept twice: here as typed, for the input, and in the form as the schema expects
  // it. While "05/2" is being typed, the form holds "-05-2", which couldn't be shown in the field.
  const [birthday, setBirthday] = useState('');
  const [problems, setProblems] = useState(NO_PROBLEMS);

  // The code is the last part of a text key, so 'no-found' shows "scouts.errors.no-found". No
  // action is passed for the button, so the search isn't repeated from here; the user submits the
  // form again.
  const showError = (code: string) =>
    openModal('StateDialog', {
      variant: 'error',
      title: translate('scouts.errors.oh-no'),
      message: translate(`scouts.errors.${code}`),
      actionLabel: translate('global.tryAgain'),
    });
  const search = (scoutDetails: SearchValues) => {
    openModal('Loader', { title: `${translate('scouts.findForm.loadingResults')}...` });
    dispatch(
      search_scout({
        scoutDetails,
        // The error's message serves as the code, so it has to match one of the texts below
        // "scouts.errors.".
        onError: ({ message }) => showError(message),
        onSuccess: (scouts) => (scouts.length > 0 ? navigate('ConnectScout') : showError('no-found')),
      }),
    );
  };
  // Problems change only here, so a message stays below its field while the user corrects it,
  // until the next submit. A valid form clears them all before the search starts.
  const submit = () => {
    const checked = searchScoutSchema(form);
    setProblems('problems' in checked ? checked.problems : NO_PROBLEMS);
    if ('values' in checked) search(checked.values);
  };

  // The extra props are spread last so that they can replace the defaults. The date field relies
  // on this for its own value and onChangeText. The label is also filled into the message, so that
  // it can name the field.
  const field = (name: keyof SearchForm, label: string, more: TvInputTextProps = {}) => {
    const problem = problems[name];
    return (
      <View>
        <TvInputText
          hasError={Boolean(problem)}
          label={label}
          onChangeText={(text) => setForm((current) => ({ ...current, [name]: text }))}
          showInlineValidation
          testID={`search-${name}`}
          value={form[name]}
          {...more}
        />
        {problem ? <TvHelperText variant="error">{translate(`scouts.findForm.error.${problem}`, { field: label })}</TvHelperText> : null}
      </View>
    );
  };
  // With taps set to "handled", the search button reacts to the first tap while the keyboard is
  // open; otherwise that tap would only close the keyboard.
  return (
    <Layout id="searchScout" leftAction={<GoBackBtn />} title={translate('scouts.searchScoutSceneTitle')}>
      <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
        {isOnline ? null : <ErrorMessage inline message={translate('global.offlineFeatureDisabled')} />}
        <TvBodyText>{translate('scouts.findForm.findScoutLabel')}</TvBodyText>
        {field('firstName', translate('scouts.findForm.firstName'))}
        {field('lastName', translate('scouts.connectScout.lastName'))}
        {field('memberId', translate('scouts.connectScout.memberId'), { keyboardType: 'phone-pad' })}
        {field('dateOfBirth', translate('scouts.findForm.dateOfBirth'), {
          keyboardType: 'phone-pad',
          mask: dateMask.handler,
          maxLength: dateMask.placeholder.length,
          // Both states must be updated together, or the day on the screen would differ from the
          // one that is checked and sent.
          onChangeText: (typed) => {
            setBirthday(typed);
            setForm((current) => ({ ...current, dateOfBirth: toFormDate(typed) }));
          },
          placeholder: dateMask.placeholder,
          value: birthday,
        })}
        <TvButton
          capitalize={false}
          label={translate('scouts.findForm.search').toUpperCase()}
          onPress={submit}
          size="large"
          testID="search-submit"
        />
      </ScrollView>
    </Layout>
  );
};

/**
 * contentColumn is spread last, so its values win over the padding and gap if it sets them too.
 */
const styles = StyleSheet.create({
  content: { padding: 24, gap: 16, ...contentColumn },
});
