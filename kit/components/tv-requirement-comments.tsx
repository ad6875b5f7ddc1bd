/*
 * Shows the comments on one requirement, or on the advancement as a whole, above a form for a new
 * one. The comments come from the caller, and filterComments picks those that belong here. The new
 * text and photo are local state: they are cleared as soon as they are sent and put back if
 * wasSent reports a failure. This component doesn't add the new comment to the list, so it appears
 * once the caller passes it in.
 */
import { useState } from 'react';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { launchImageLibraryAsync } from 'expo-image-picker';
import { kitText } from '../texts';
import { useStyleSheet } from '../theme/style-sheets';
import { useTvThemeMode } from '../theme/theme-provider';
import { TvH2, TvH4 } from '../typography';
import { filterComments } from '../utils/comments';
import { wasSent } from '../utils/was-sent';
import { DrawnAsSeen } from './drawn-as-seen';
import { TvButton } from './tv-button';
import { TvHtmlView } from './tv-html-view';
import { TvInputTextModal } from './tv-input-text-modal';
import { TvLoaderIndicator } from './tv-loader-indicator';
import { MAXIMUM_COMMENT_LENGTH, TvRequirementComment } from './tv-requirement-comment';
import { TvRequirementCommentImage } from './tv-requirement-comment-image';
import { createRequirementStyles } from './requirement-styles';
import type { CommentActions, RequirementComment } from './requirement-types';

interface TvRequirementCommentsProps extends CommentActions {
  comments?: RequirementComment[];
  /** Without an id, shows the comments on the advancement as a whole. */
  requirementId?: number | null;
  requirementName?: string | null;
  viewerMemberId?: number | null;
  /**
   * Shows a loader while the content stays mounted, so drafts here and in the single comments
   * survive a reload.
   */
  loading?: boolean;
  /** Shown in place of comments that couldn't be read. */
  notice?: ReactNode;
  /**
   * Locks the text field and the add button. The buttons on existing comments don't depend on it.
   */
  disabled?: boolean;
  renderComments?: boolean;
  renderPhotos?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
}

const NO_COMMENTS: RequirementComment[] = [];

/**
 * Gives the address of the picked image, or null if there is none. The canceled case is tested
 * first, because such a result carries no assets.
 */
const pickPhoto = async (): Promise<string | null> => {
  const { canceled, assets } = await launchImageLibraryAsync({ mediaTypes: ['images'], allowsEditing: true, quality: 1 });
  return canceled ? null : (assets[0]?.uri ?? null);
};

export const TvRequirementComments = ({
  onPostComment,
  onPostPhoto,
  onEditComment,
  onDeleteComment,
  onDeletePhoto,
  comments = NO_COMMENTS,
  requirementId = null,
  requirementName = null,
  viewerMemberId = null,
  loading = false,
  notice,
  disabled = false,
  renderComments = true,
  renderPhotos = true,
  containerStyle,
}: TvRequirementCommentsProps) => {
  const styles = useStyleSheet(useTvThemeMode(), createRequirementStyles);
  const [text, setText] = useState('');
  const [photo, setPhoto] = useState<string | null>(null);

  // Must come after the hooks, so that their number stays the same when renderComments changes.
  if (!renderComments) return null;

  const addPhoto = async () => {
    const picked = await pickPhoto();
    // A canceled pick leaves the photo as it was.
    if (picked) setPhoto(picked);
  };
  const addComment = async () => {
    const sent = { text, photo };
    // The field is cleared before the answer arrives, so the user can start on the next comment at
    // once.
    setText('');
    setPhoto(null);
    // A photo and its text go out in one call. The variables still hold the sent values here,
    // because the setters above only affect the next render.
    const sending = photo ? onPostPhoto(photo, text, requirementId) : onPostComment(text, requirementId);
    // A rejection counts as not sent too, so it ends in the restore below and not in an unhandled
    // error.
    if (await wasSent(sending)) return;
    // If the user has started a new comment in the meantime, keep the new one.
    setText((current) => {
      // The photo returns only if the text field is still empty, so it can't end up attached to
      // another comment, and a newly picked photo wins. If "Well done" fails while the field holds
      // "Next", then "Next" stays and the old photo isn't restored. React may run an updater twice
      // in strict mode, and a second run gives the same result.
      if (current === '') setPhoto((newer) => newer ?? sent.photo);
      return current || sent.text;
    });
  };

  // The heading counts this filtered list, not the full one from the caller.
  const own = filterComments(comments, requirementId);
  // The new comment needs text: a photo alone leaves the add button disabled. The chosen photo is
  // editable from the start, and its badge just clears the local state, since nothing has been
  // sent yet.
  return (
    <>
      {loading ? (
        <View style={[styles.comments, styles.loader, containerStyle]} aria-busy>
          <TvLoaderIndicator />
        </View>
      ) : null}
      {/* Hidden rather than removed, so that a comment that couldn't be saved is still in its field. */}
      <View style={[styles.comments, containerStyle, loading && styles.hidden]}>
        <TvH2 accessibilityRole="header">{own.length > 0 ? `${kitText('comments')} (${own.length})` : kitText('comments')}</TvH2>
        {requirementName ? (
          <>
            <TvH4>{kitText('requirement')}</TvH4>
            <TvHtmlView content={requirementName} style={styles.requirementName} />
          </>
        ) : null}
        {notice}
        <DrawnAsSeen
          items={own}
          renderItem={({ id, author, authorImage, date, message, photos, userId }) => (
            <TvRequirementComment
              key={id}
              commentId={id}
              author={author}
              authorImage={authorImage}
              date={date}
              message={message}
              photos={photos}
              userId={userId}
              viewerMemberId={viewerMemberId}
              renderPhotos={renderPhotos}
              onEditComment={onEditComment}
              onDeleteComment={onDeleteComment}
              onDeletePhoto={onDeletePhoto}
              styles={styles}
            />
          )}
        />
        <TvInputTextModal
          label={kitText('comment')}
          placeholder={kitText('typeComment')}
          maxLength={MAXIMUM_COMMENT_LENGTH}
          returnKeyType="done"
          value={text}
          onChangeText={setText}
          editable={!disabled}
          containerStyle={styles.commentInput}
        />
        <View style={styles.formActions}>
          {renderPhotos ? (
            <View style={styles.media}>
              {photo ? (
                <TvRequirementCommentImage
                  imagePreviewUri={photo}
                  imageUri={photo}
                  editable
                  onDeletePhoto={() => setPhoto(null)}
                  styles={styles}
                />
              ) : (
                <TvButton
                  mode="text"
                  size="small"
                  iconName="image"
                  label={kitText('addPhoto')}
                  style={styles.addPhoto}
                  onPress={() => void addPhoto()}
                />
              )}
            </View>
          ) : null}
          <TvButton label={kitText('addComment')} disabled={disabled || text === ''} onPress={() => void addComment()} />
        </View>
      </View>
    </>
  );
};
