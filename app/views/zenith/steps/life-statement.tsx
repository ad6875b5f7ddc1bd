/*
 * Shows the scout's statement in one of two forms and lets the user change it. With neither a
 * draft nor an uploaded file it offers two buttons, one to upload and one to write; otherwise it
 * shows a single row with the actions that suit what is there. What it shows comes from the store
 * through getLifeStatement, so the handlers keep no local state: they dispatch or save, and the
 * row follows the store. A draft wins over a file when both exist.
 */
import { StyleSheet, View } from 'react-native';
import { TvButton, TvIcon, TvIconButton, TvText } from 'kit';
import { capitalizeFirstLetter } from 'kit/utils/text';
import { Flag } from 'app/components/flags';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { useTranslate } from 'app/i18n/utils-provider';
import { pickDocument } from 'app/platform/document-picker';
import { openModal, useNavigate } from 'app/services/navigation-ref';
import { getMediaType } from 'app/services/upload-file';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import { uploadStatement } from 'app/state/path-to-zenith/documents';
import { getLifeStatement } from 'app/state/path-to-zenith/selectors';
import { useStepSave } from './use-step-save';

/**
 * Used twice in upload: to limit what the picker offers and to check what it returned.
 */
const PDF = 'application/pdf';

/** The statement of ambitions and life purpose, uploaded as a document or written in the application. */
export const LifeStatement = () => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const { navigate } = useNavigate();
  const { ICON_DELETE } = useAppTheme();
  const save = useStepSave();
  const { title, draft, artifacts } = useAppSelector(getLifeStatement);
  // Only the first artifact counts. A missing or empty list gives undefined, which leads to the
  // two start buttons unless there is a draft.
  const fileUrl = artifacts?.[0]?.artifactUrl;
  const hasFile = Boolean(fileUrl);

  const upload = async () => {
    // A pick that fails is turned into undefined, so it ends quietly here, just as a pick without
    // a file does.
    const file = await pickDocument([PDF]).catch(() => undefined);
    if (!file) return;
    // The filter given to the picker isn't relied on. A file of another type stops here with a
    // message, before anything is sent.
    if (getMediaType(file) !== PDF) {
      openModal('StateDialog', { variant: 'error', message: translate('zenithPath.lifeStatement.notPdf') });
      return;
    }
    // A failure opens its own dialog.
    await dispatch(uploadStatement(file, (key) => translate(key as 'global.defaultError'))).catch(() => undefined);
  };
  const remove = () =>
    openModal('StateDialog', {
      variant: 'warning',
      title: capitalizeFirstLetter(translate('global.delete')),
      message: translate('zenithPath.lifeStatement.confirmDelete'),
      actionLabel: translate('global.delete'),
      // Runs only after the user confirms. A written statement is deleted by blanking its title
      // and content, an uploaded one by emptying the artifacts; both reset draft and completed.
      onAction: () =>
        void save(
          'lifeStatement',
          draft ? { completed: false, draft: false, content: '', title: '' } : { artifacts: [], draft: false, completed: false },
        ),
      secondaryActionLabel: translate('global.cancel'),
      onSecondaryAction: () => undefined,
    });

  if (!draft && !hasFile) {
    return (
      <View style={styles.body}>
        <Flag name={['lifeStatement', 'uploadFile']}>
          <TvButton
            label={translate('zenithPath.lifeStatement.uploadFile')}
            mode="outlined"
            onPress={() => void upload()}
            size="spread"
            style={styles.button}
          />
        </Flag>
        <Flag name={['lifeStatement', 'writeStatement']}>
          <TvButton
            label={translate('zenithPath.lifeStatement.writeStatement')}
            mode="text"
            onPress={() => navigate('WriteStatement')}
            size="spread"
            style={styles.button}
          />
        </Flag>
      </View>
    );
  }
  // From here on there is a draft or a file. Replacing a file goes through the same upload as the
  // first one, with the same type check.
  return (
    <View style={styles.row}>
      <TvIcon name={draft ? 'chrome-reader-mode' : 'attach-file'} />
      <TvText style={styles.text}>{draft ? title : translate('zenithPath.lifeStatement.attachUploaded')}</TvText>
      {draft ? (
        <TvIconButton accessibilityLabel={translate('global.edit')} name="edit" onPress={() => navigate('WriteStatement')} />
      ) : (
        <>
          <TvIconButton
            accessibilityLabel={translate('global.view')}
            name="visibility"
            onPress={() => navigate('PdfScreen', { url: fileUrl ?? '', title: translate('zenithPath.lifeStatement.title') })}
          />
          <TvIconButton
            accessibilityLabel={translate('zenithPath.lifeStatement.replaceFile')}
            name="upload-file"
            onPress={() => void upload()}
          />
        </>
      )}
      <TvIconButton accessibilityLabel={translate('global.delete')} color={ICON_DELETE} name="delete" onPress={remove} />
    </View>
  );
};

const styles = StyleSheet.create({
  body: { alignSelf: 'stretch' },
  row: { flexDirection: 'row', alignSelf: 'stretch', alignItems: 'center', gap: 4 },
  text: { flex: 1 },
  button: { marginHorizontal: 0 },
});
