/*
 * Lets the scout write a title and a text, and saves both as the lifeStatement section. The fields
 * start from the stored statement and then live in local state until they are saved. Once
 * something has been typed, leaving by the header button or through useBackQuestion first opens a
 * dialog. Its confirm button shares saveStatement with the header's save button, while closing the
 * dialog leaves the screen without saving.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { FormField } from 'app/components/inputs/form-field';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { HeaderButton } from 'app/components/frame/header-button';
import { Layout } from 'app/components/frame/layout';
import { Modal } from 'app/components/dialogs/modal';
import { contentColumn } from 'app/components/library/content-column';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate } from 'app/services/navigation-ref';
import { useAppSelector } from 'app/state/hooks';
import { getLifeStatement } from 'app/state/path-to-zenith/selectors';
import { SectionScreen } from './section-screen';
import { useBackQuestion } from './use-back-question';
import { useSectionSave } from './use-section-save';

const Statement = () => {
  const translate = useTranslate();
  const { goBack } = useNavigate();
  const { FORM_FIELD_BACKGROUND } = useAppTheme();
  const { isSaving, save } = useSectionSave();
  // Used for the initial values below. Later changes in the store don't overwrite the text being
  // typed.
  const stored = useAppSelector(getLifeStatement);
  // A statement without a title or content starts as an empty string, which keeps both inputs
  // controlled from the first render.
  const [title, setTitle] = useState(stored.title ?? '');
  const [content, setContent] = useState(stored.content ?? '');
  // Set by the first change and never reset here. Typing a letter and deleting it again therefore
  // still counts as an edit.
  const [edited, setEdited] = useState(false);
  const [showModal, setShowModal] = useState(false);
  // Shared by the header's back button and useBackQuestion, so both ways out show the same dialog.
  const ask = () => setShowModal(true);
  // Passing undefined means there is no question to ask. That is the case before the first edit,
  // and also while a save is running, so that the save isn't interrupted by the dialog.
  useBackQuestion(edited && !isSaving ? ask : undefined);

  // Wraps a state setter so that one call both stores the text and marks the form as edited. For
  // example, edit(setTitle) returns the handler for the title field. A new field needs the same
  // wrapper, or its changes could be left behind without a question.
  const edit = (set: (text: string) => void) => (text: string) => {
    set(text);
    setEdited(true);
  };
  const saveStatement = () => {
    // Closes the dialog when the save was confirmed there. From the header button the dialog is
    // already closed and this changes nothing.
    setShowModal(false);
    // Sends title and content together, so neither can be saved without the other.
    void save('lifeStatement', { content, title, completed: true, draft: true });
  };
  return (
    <Layout
      id="writeStatement"
      isScoutScreen
      leftAction={<GoBackBtn onPress={() => (edited ? ask() : goBack())} />}
      loading={isSaving}
      rightAction={<HeaderButton label={translate('global.save')} onPress={saveStatement} />}
      title={translate('zenithPath.lifeStatement.statement')}
    >
      <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
        <View style={[styles.card, { backgroundColor: FORM_FIELD_BACKGROUND }]}>
          <FormField
            label={translate('zenithPath.lifeStatement.titleLabel')}
            name="title"
            onChange={edit(setTitle)}
            placeholder={translate('zenithPath.lifeStatement.titlePlaceholder')}
            type="text"
            underline
            value={title}
          />
          <FormField
            containerStyle={styles.filling}
            label={translate('zenithPath.lifeStatement.contentLabel')}
            labelStyle={styles.label}
            labelTransform="capitalize"
            name="content"
            onChange={edit(setContent)}
            placeholder={translate('zenithPath.lifeStatement.contentPlaceholder')}
            type="multiline"
            value={content}
            valueContainerStyle={styles.filling}
            valueStyle={styles.text}
          />
        </View>
      </ScrollView>
      <Modal
        cancelLabel={translate('global.no')}
        confirmLabel={translate('global.save')}
        onClose={() => {
          // Reached when the user declines to save. The typed text exists only in this component's
          // state, so going back drops it.
          setShowModal(false);
          goBack();
        }}
        onPress={saveStatement}
        title={translate('zenithPath.lifeStatement.confirm')}
        type="confirm"
        visible={showModal}
      />
    </Layout>
  );
};

/** The statement of ambitions and life purpose, for scouts who write it here instead of uploading a document. */
export const WriteStatement = () => {
  // Statement is mounted by the function below, after the application is known. Its useState calls
  // could otherwise start from empty values and keep them.
  const translate = useTranslate();
  return (
    <SectionScreen id="writeStatement" title={translate('zenithPath.lifeStatement.statement')}>
      {() => <Statement />}
    </SectionScreen>
  );
};

/**
 * The flexGrow values run from the scroll content through the card to the text field, so the
 * multiline input fills the remaining height. Removing one link of that chain stops the growth.
 */
const styles = StyleSheet.create({
  content: { ...contentColumn, flexGrow: 1, padding: 16 },
  card: { flexGrow: 1, borderRadius: 12, overflow: 'hidden' },
  filling: { flexGrow: 1 },
  label: { fontSize: 12, fontWeight: 'bold' },
  text: { flexGrow: 1, fontSize: 16, fontStyle: 'normal', lineHeight: 24 },
});
