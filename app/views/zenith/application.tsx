/*
 * Lets the applicant check and correct the entries, sign them, and request the application
 * document. The form is not copied into state: each render merges the defaults, the entries from
 * the store and the changes made on this screen. Accepting hands a function that builds the signed
 * form to `generateZenithApplication`, and the outcome leads either to the review screen or to an
 * error dialog. Leaving by the button and resetting are both confirmed in a dialog first.
 */
import { useCallback, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { TvBodyText, TvButton, TvInputText } from 'kit';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { HeaderButton } from 'app/components/frame/header-button';
import { Layout } from 'app/components/frame/layout';
import { Modal } from 'app/components/dialogs/modal';
import { SectionHeader } from 'app/components/library/section-header';
import { contentColumn } from 'app/components/library/content-column';
import { useTranslate } from 'app/i18n/utils-provider';
import { errorCode } from 'app/services/http-errors';
import { useNavigate } from 'app/services/navigation-ref';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import { fillApplication, getDefaultApplication, withPlainDays } from 'app/state/path-to-zenith/applicant';
import { generateZenithApplication } from 'app/state/path-to-zenith/documents';
import { getApplication } from 'app/state/path-to-zenith/selectors';
import type { ApplicantInformation } from 'app/state/path-to-zenith/types';
import { Application } from './application-form';
import { zenithApplicationForm } from './application-rows';
import { SectionScreen } from './section-screen';
import { useBackQuestion } from './use-back-question';
import { useSaveFailure } from './use-section-save';

/**
 * Each code is also the last part of the translation key for the dialog's title, so a new one
 * needs a text.
 */
type Failure = 'signError' | 'updateZenithApplicationFailed' | 'unableToGeneratePdf' | 'defaultError';

/**
 * Compared by identity: `changes` is this very object until the user edits something. Setting the
 * state to a fresh `{}` would count as a change.
 */
const NO_INFORMATION: ApplicantInformation = {};

/**
 * Taken from the form's table, so a date row added there is also covered by the conversion to
 * null.
 */
const DAYS = zenithApplicationForm.requiredDates.flat().map(({ name }) => name);

/** The service takes null for an unknown day, not an empty text. */
const withoutEmptyDays = (form: ApplicantInformation): ApplicantInformation => ({
  ...form,
  ...Object.fromEntries(DAYS.map((name) => [name, form[name] || null])),
});

const Editor = () => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const { goBack, navigate, openModal } = useNavigate();
  const { describe } = useSaveFailure();
  const entered = useAppSelector((state) => getApplication(state).applicantInformation);
  const defaults = useAppSelector(getDefaultApplication);
  const online = useAppSelector(({ app }) => app.online);
  // Covers both the reading or saving of the application and the download of a document.
  const isBusy = useAppSelector(({ pathToZenith: { loading, downloading } }) => Boolean(loading || downloading));
  // Only what the user has changed here. All other fields follow the service, where another device may have changed them.
  const [changes, setChanges] = useState(NO_INFORMATION);
  // Part of the keys, so that a reset remounts the fields that keep their own text.
  const [resets, setResets] = useState(0);
  const [signature, setSignature] = useState('');
  // One state for both dialogs, so they can't be open together.
  const [dialog, setDialog] = useState<'discard' | 'reset'>();
  const close = () => setDialog(undefined);
  const askToDiscard = () => setDialog('discard');
  // While the screen is busy, no question is passed. A field that was edited and then set back
  // still counts as changed, because each edit creates a new `changes` object.
  useBackQuestion(isBusy ? undefined : askToDiscard, changes !== NO_INFORMATION || signature !== '');

  // The changes are spread last, so they win: if the service has "Dallas" as the city and the user
  // typed "Waco", the form holds "Waco". After a reset, the service's entries are left out, and
  // the form consists of the defaults and what was typed since. The same function serves the
  // display and the save, so both follow these rules.
  const fill = (latest = NO_INFORMATION): ApplicantInformation => ({
    ...fillApplication(resets > 0 ? NO_INFORMATION : latest, defaults),
    ...changes,
  });
  // The update function builds on the current state, so the callback needs no dependencies. It
  // keeps its identity for the memoised fields, and two quick changes can't overwrite each other.
  const updateInput = useCallback((value: unknown, name: string) => setChanges((current) => ({ ...current, [name]: value })), []);

  const fail = (code: Failure, message?: string) =>
    openModal('StateDialog', { variant: 'error', title: translate(`zenithPath.application.${code}`), message: describe(message) });

  const acceptApplication = async () => {
    // Checked before anything is sent, so an unsigned form causes no request.
    if (signature === '') {
      fail('signError');
      return;
    }
    try {
      // The last read may have failed, so the save fills the form again from the latest entries at the service.
      const sign = (latest = entered) => ({ ...withPlainDays(withoutEmptyDays(fill(latest))), signature });
      // The thunk gets the function and not a finished form, so it can call it with newer entries
      // than this render knew. Without an argument, it falls back to those in the store.
      const documents = await dispatch(generateZenithApplication(sign));
      // There are three outcomes without an exception: documents with a path open the review,
      // documents without one mean that the PDF is missing, and no documents at all gives the
      // general error, with a hint if the device is offline.
      if (documents?.applicationPath) navigate('ZenithApplicationReview');
      else if (documents) fail('unableToGeneratePdf');
      else fail('defaultError', online ? undefined : translate('zenithPath.application.offline'));
    } catch (error) {
      // Only a failed update has its own text here. Any other error gets the general one.
      fail(errorCode(error) === 'updateZenithApplicationFailed' ? 'updateZenithApplicationFailed' : 'defaultError');
    }
  };

  // Resets the screen only; nothing is sent until the user accepts. Raising `resets` from 0 to 1
  // does two things: it changes the key of the fields, and it makes `fill` ignore the service's
  // entries for as long as this editor stays mounted, including at the save.
  const reset = () => {
    setChanges(NO_INFORMATION);
    setResets((count) => count + 1);
    setSignature('');
    close();
  };

  // The button at the top asks each time, even if nothing was changed, while the back question
  // above depends on changes or a signature.
  return (
    <Layout
      id="zenithApplication"
      isScoutScreen
      leftAction={<GoBackBtn onPress={askToDiscard} />}
      loading={isBusy}
      rightAction={<HeaderButton label={translate('global.reset')} onPress={() => setDialog('reset')} />}
      title={translate('zenithPath.application.sceneTitle')}
    >
      <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
        <TvBodyText style={styles.declaration}>{translate('zenithPath.application.title')}</TvBodyText>
        <Application formData={fill(entered)} key={resets} onChange={updateInput} />
        <SectionHeader style={styles.heading} title={translate('zenithPath.application.eSign')} />
        <TvBodyText style={styles.consent}>{translate('zenithPath.application.label.eSign')}</TvBodyText>
        <TvInputText
          autoComplete="off"
          label={translate('zenithPath.application.placeholder.eSign')}
          onChangeText={setSignature}
          value={signature}
        />
        <TvButton
          label={translate('zenithPath.application.accept')}
          onPress={() => void acceptApplication()}
          size="spread"
          style={styles.accept}
        />
      </ScrollView>
      <Modal
        confirmLabel={translate('zenithPath.application.goBackModal.confirm')}
        note={translate('zenithPath.application.goBackModal.note')}
        onClose={close}
        onPress={() => {
          close();
          goBack();
        }}
        title={translate('zenithPath.application.goBackModal.title')}
        type="confirm"
        visible={dialog === 'discard'}
      />
      <Modal
        confirmLabel={translate('zenithPath.application.resetModal.confirm')}
        note={translate('zenithPath.application.resetModal.note')}
        onClose={close}
        onPress={reset}
        title={translate('zenithPath.application.resetModal.title')}
        type="confirm"
        visible={dialog === 'reset'}
      />
    </Layout>
  );
};

/** The applicant checks their data, signs, and gets the application as a document. */
export const ZenithApplication = () => {
  const translate = useTranslate();
  // The editor is passed as a function, so `SectionScreen` decides when it is created, and its
  // state starts only then.
  return (
    <SectionScreen id="zenithApplication" title={translate('zenithPath.application.sceneTitle')}>
      {() => <Editor />}
    </SectionScreen>
  );
};

const styles = StyleSheet.create({
  content: { ...contentColumn, padding: 16 },
  declaration: { textAlign: 'center' },
  heading: { backgroundColor: 'transparent', paddingHorizontal: 16 },
  consent: { marginHorizontal: 16, marginBottom: 12 },
  accept: { marginHorizontal: 0, marginTop: 24 },
});
