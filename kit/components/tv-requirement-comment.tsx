/*
 * Shows one comment with its author, date, text and first photo, and lets its author edit or
 * delete it. While editing, the typed text lives in a local draft, and the message from the caller
 * stays untouched. Saving hands the text to onEditComment and closes the field only after wasSent
 * confirms it. The new message is then expected through the props.
 */
import { useState } from 'react';
import { Image, View } from 'react-native';
import { kitText } from '../texts';
import { TvBodyText, TvH3, TvText } from '../typography';
import { wasSent } from '../utils/was-sent';
import { TvButton } from './tv-button';
import { TvInputTextModal } from './tv-input-text-modal';
import { TvRequirementCommentImage } from './tv-requirement-comment-image';
import type { RequirementStyles } from './requirement-styles';
import type { CommentActions, CommentPhoto, RequirementComment } from './requirement-types';

/**
 * Limits both the field for editing here and the field for a new comment in TvRequirementComments.
 */
export const MAXIMUM_COMMENT_LENGTH = 200;

interface TvRequirementCommentProps
  extends
    Pick<RequirementComment, 'author' | 'authorImage' | 'date' | 'message' | 'userId'>,
    Pick<CommentActions, 'onEditComment' | 'onDeleteComment' | 'onDeletePhoto'> {
  commentId: number;
  photos?: CommentPhoto[];
  viewerMemberId: number | null;
  renderPhotos: boolean;
  styles: RequirementStyles;
}

/**
 * Takes the first letters of the first and last words: "Anna Maria Berg" gives "AB". Filtering
 * drops the empty pieces that double spaces leave, and an empty name gives an empty string.
 */
const toInitials = (name: string): string => {
  const words = name.split(' ').filter(Boolean);
  // A single word gets an empty second part, so "Robin" gives "R" and not "RR".
  return [words[0], words.length > 1 ? words.at(-1) : '']
    .map((word) => word?.charAt(0) ?? '')
    .join('')
    .toUpperCase();
};

export const TvRequirementComment = ({
  commentId,
  author,
  authorImage,
  date,
  message,
  photos = [],
  userId,
  viewerMemberId,
  renderPhotos,
  onEditComment,
  onDeleteComment,
  onDeletePhoto,
  styles,
}: TvRequirementCommentProps) => {
  const [isEditing, setIsEditing] = useState(false);
  // Undefined means that nothing has been typed. An empty string is a real draft, so the user can
  // clear the field without the old message jumping back.
  const [draft, setDraft] = useState<string>();
  const text = draft ?? message;
  const [photo] = photos;
  // Set when the avatar fails to load. The initials then take its place for as long as this
  // component stays mounted.
  const [isImageLost, setIsImageLost] = useState(false);
  // Without a known viewer, no comment counts as own, and the edit and delete buttons stay away.
  const isOwn = viewerMemberId !== null && viewerMemberId === userId;
  const toggleEditing = () => setIsEditing((editing) => !editing);

  const save = async () => {
    // After a failed or canceled save the field stays open and keeps the draft, so the user can
    // try again.
    if (!(await wasSent(onEditComment(commentId, text)))) return;
    // With the draft gone, the text follows the message again, and the next edit starts from the
    // current one.
    setDraft(undefined);
    setIsEditing(false);
  };

  // Save is disabled while the text is empty or equal to the message, so an unchanged comment
  // isn't sent. The photo needs a large image to appear, and its delete badge shows only during
  // editing.
  return (
    <View style={styles.comment}>
      {authorImage && !isImageLost ? (
        <Image source={{ uri: authorImage }} style={styles.avatar} accessible={false} onError={() => setIsImageLost(true)} />
      ) : (
        <View style={[styles.avatar, styles.initials]} aria-hidden>
          <TvBodyText style={styles.initialsText}>{toInitials(author)}</TvBodyText>
        </View>
      )}
      <View style={styles.commentBody}>
        <View style={styles.commentHeader}>
          <TvH3 style={styles.commentAuthor}>{author}</TvH3>
          <TvText style={styles.commentDate}>{date}</TvText>
        </View>
        {isEditing ? (
          <TvInputTextModal
            value={text}
            onChangeText={setDraft}
            placeholder={kitText('typeComment')}
            accessibilityLabel={kitText('comment')}
            maxLength={MAXIMUM_COMMENT_LENGTH}
            returnKeyType="done"
            containerStyle={styles.commentInput}
          />
        ) : (
          <TvText>{message}</TvText>
        )}
        <View style={styles.commentActions}>
          {renderPhotos && photo?.largeImage ? (
            <TvRequirementCommentImage
              imagePreviewUri={photo.smallImage}
              imageUri={photo.largeImage}
              pending={photo.pending}
              editable={isEditing}
              onDeletePhoto={() => onDeletePhoto(commentId, photo.id)}
              styles={styles}
            />
          ) : null}
          {isEditing ? (
            <View style={styles.commentButtons}>
              <TvButton mode="text" size="small" label={kitText('cancel')} onPress={toggleEditing} />
              <TvButton
                mode="text"
                size="small"
                label={kitText('save')}
                disabled={text === '' || text === message}
                onPress={() => void save()}
              />
            </View>
          ) : null}
          {!isEditing && isOwn ? (
            <View style={styles.commentButtons}>
              <TvButton mode="text" size="small" label={kitText('edit')} onPress={toggleEditing} />
              <TvButton mode="text" size="small" label={kitText('delete')} onPress={() => onDeleteComment(commentId)} />
            </View>
          ) : null}
        </View>
      </View>
    </View>
  );
};
