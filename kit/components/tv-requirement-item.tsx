/*
 * Draws one requirement as a row with an optional tick or approval mark, its number, its text and
 * a button for its comments. Whether it can be ticked depends on its level, its parts, its number
 * and the editable state of the head. The row doesn't keep its selection: a press reports the key,
 * and the caller answers with isSelected. It does keep whether its comments sheet is open, and
 * passes the comment actions on to that sheet.
 */
import { memo, useMemo, useState } from 'react';
import type { ReactNode } from 'react';
import { Pressable, TouchableOpacity, View } from 'react-native';
import { kitText } from '../texts';
import { useStyleSheet } from '../theme/style-sheets';
import { useTvThemeMode } from '../theme/theme-provider';
import { readableText } from '../theme/readable-text';
import { TvBodyText, TvCaption } from '../typography';
import { statusColors } from '../utils/status-look';
import { readableColor } from '../utils/colors';
import { filterComments } from '../utils/comments';
import { isNilOrEmpty } from '../utils/records';
import { getTestId } from '../utils/test-id';
import { TvCheckbox } from './tv-checkbox';
import { TvHtmlView } from './tv-html-view';
import type { TvHtmlViewProps } from './tv-html-view';
import { TvIcon } from './tv-icon';
import { RequirementCommentsSheet } from './requirement-comments-sheet';
import { createRequirementStyles } from './requirement-styles';
import type { CommentActions, Requirement, RequirementComment, RequirementPair } from './requirement-types';

export interface TvRequirementItemProps extends Partial<CommentActions> {
  item: RequirementPair;
  keyExtractor: (item: RequirementPair) => string;
  isSelected?: boolean;
  onChangeSelection?: (key: string) => void;
  isApprovedCheck?: (requirement: Requirement) => boolean;
  hasChildrenCheck?: (requirement: Requirement) => boolean;
  /**
   * Decided once for the whole group by TvRequirementBody, from the first pair.
   */
  isParentEditable?: boolean;
  ignoreNumbering?: boolean;
  htmlProps?: Partial<TvHtmlViewProps>;
  comments?: RequirementComment[];
  commentsLoading?: boolean;
  commentsNotice?: ReactNode;
  viewerMemberId?: number | null;
  renderComments?: boolean;
  renderPhotos?: boolean;
}

/**
 * These defaults live outside the component, so a missing prop keeps the same value between
 * renders and useMemo isn't run again for nothing.
 */
const NO_COMMENTS: RequirementComment[] = [];
const doNothing = () => undefined;
/**
 * The id of an approving leader is enough, whatever the status says.
 */
const isApproved = ({ leaderApprovedUserId }: Requirement) => !isNilOrEmpty(leaderApprovedUserId);
const hasChildren = ({ requirements }: Requirement) => !isNilOrEmpty(requirements);

/**
 * With memo, the row is skipped while its props are the same, so the caller should pass stable
 * callbacks and items.
 */
const TvRequirementItem = memo(function TvRequirementItem({
  item,
  keyExtractor,
  isSelected = false,
  onChangeSelection = doNothing,
  isApprovedCheck = isApproved,
  hasChildrenCheck = hasChildren,
  isParentEditable = false,
  ignoreNumbering = false,
  htmlProps,
  comments = NO_COMMENTS,
  commentsLoading = false,
  commentsNotice,
  viewerMemberId = null,
  renderComments = false,
  renderPhotos = false,
  onPostComment = doNothing,
  onPostPhoto = doNothing,
  onEditComment = doNothing,
  onDeleteComment = doNothing,
  onDeletePhoto = doNothing,
}: TvRequirementItemProps) {
  const theme = useTvThemeMode();
  const styles = useStyleSheet(theme, createRequirementStyles);
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  const [level, requirement] = item;
  const { id, listNumber, name, status } = requirement;
  const key = keyExtractor(item);
  const color = readableColor(statusColors(theme, status).color, theme.colors.surface, 3);
  const isParent = hasChildrenCheck(requirement);
  const isHead = level === 1 && isParent;
  // Rows with parts and rows without a number are left out, and so is the first level. An approved
  // row can still pass this test, and then shows its mark in place of a checkbox.
  const canTick = level !== 1 && isParentEditable && !isParent && !isNilOrEmpty(listNumber);
  // Filtering is skipped while comments are hidden. The result also gives the count on the button
  // and the list in the sheet.
  const own = useMemo(() => (renderComments ? filterComments(comments, id) : NO_COMMENTS), [comments, id, renderComments]);

  const isSettled = isApprovedCheck(requirement);
  // An empty key falls back to the id, so the caller gets something to identify the row.
  const toggle = () => onChangeSelection(key || String(id));

  // An approved requirement gets a plain icon with a label for screen readers, so its approval
  // can't be toggled here.
  const box = isSettled ? (
    <View accessible accessibilityRole="image" accessibilityLabel={kitText('approved').replace('{requirement}', String(listNumber))}>
      <TvIcon name="check-box" color={color} />
    </View>
  ) : (
    <TvCheckbox
      selected={isSelected}
      color={color}
      hitSlop={12}
      onSelect={toggle}
      {...getTestId(String(id), isSelected ? 'checked' : 'unchecked')}
      accessibilityLabel={`${kitText('requirement')} ${listNumber}`}
    />
  );

  // htmlProps may replace the style of the text, but not its content or weight, which follow it.
  const content = (
    <>
      {canTick ? <View style={styles.tick}>{box}</View> : null}
      {/* The header of the card already shows the number of the first row. */}
      {ignoreNumbering || level === 1 ? null : <TvBodyText style={styles.number}>{listNumber}</TvBodyText>}
      <TvHtmlView style={styles.rowHtml} {...htmlProps} content={name ?? ''} bold={isHead} />
      {renderComments ? (
        <TouchableOpacity
          accessibilityLabel={`${kitText('comments')} (${own.length})`}
          accessibilityRole="button"
          onPress={() => setIsSheetOpen(true)}
          style={styles.commentsButton}
        >
          <TvIcon name={own.length > 0 ? 'chat' : 'chat-bubble-outline'} size={20} color={readableText(theme, theme.colors.informative)} />
          {own.length > 0 ? <TvCaption>{String(own.length)}</TvCaption> : null}
        </TouchableOpacity>
      ) : null}
    </>
  );
  // Indentation starts at level 3: levels 1 and 2 get none, level 3 gets one step of spacing(3)
  // and level 4 gets two.
  const line = [styles.row, level > 1 && { paddingLeft: (level - 2) * theme.spacing(3) }];

  // Only a row with an open checkbox reacts to presses. The sheet is placed beside the row, not
  // inside the Pressable, and is mounted only while open, so its local state starts anew each
  // time.
  return (
    <>
      {canTick && !isSettled ? (
        // Screen readers and the keyboard use the checkbox. A finger can press anywhere on the row.
        <Pressable accessible={false} tabIndex={-1} onPress={toggle} style={({ pressed }) => [line, pressed && styles.pressedRow]}>
          {content}
        </Pressable>
      ) : (
        <View style={line}>{content}</View>
      )}
      {isSheetOpen ? (
        <RequirementCommentsSheet
          requirement={requirement}
          comments={own}
          loading={commentsLoading}
          notice={commentsNotice}
          renderPhotos={renderPhotos}
          viewerMemberId={viewerMemberId}
          onPostComment={onPostComment}
          onPostPhoto={onPostPhoto}
          onEditComment={onEditComment}
          onDeleteComment={onDeleteComment}
          onDeletePhoto={onDeletePhoto}
          onClose={() => setIsSheetOpen(false)}
          styles={styles}
        />
      ) : null}
    </>
  );
});

/**
 * TvRequirementBody imports the component under this spelling, so both places must change
 * together.
 */
export { TvRequirementItem as TvRequirmentItem };
