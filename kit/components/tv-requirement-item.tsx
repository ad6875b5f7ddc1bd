import { memo, useMemo, useState } from 'react';
import { View } from 'react-native';
import { useStyleSheet } from '../theme/style-sheets';
import { useTvThemeMode } from '../theme/theme-provider';
import { TvBodyText } from '../typography';
import { statusColors } from '../utils/status-look';
import { readableColor } from '../utils/colors';
import { filterComments } from '../utils/comments';
import { isNilOrEmpty } from '../utils/records';
import { getTestId } from '../utils/test-id';
import { TvButton } from './tv-button';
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
  isParentEditable?: boolean;
  ignoreNumbering?: boolean;
  htmlProps?: Partial<TvHtmlViewProps>;
  comments?: RequirementComment[];
  commentsLoading?: boolean;
  viewerMemberId?: number | null;
  renderComments?: boolean;
  renderPhotos?: boolean;
}

const NO_COMMENTS: RequirementComment[] = [];
const doNothing = () => undefined;
const isApproved = ({ leaderApprovedUserId }: Requirement) => !isNilOrEmpty(leaderApprovedUserId);
const hasChildren = ({ requirements }: Requirement) => !isNilOrEmpty(requirements);

const BLOCK = /<(p|ul|ol|div|h\d|table)\b/i;
/** Bare texts get the paragraph that most names have, so that every name starts level with its number. */
const toParagraph = (html: string) => (BLOCK.test(html) ? html : `<p>${html}</p>`);

/** Level with the number beside it, and close to the button below. */
const NAME_STYLES = { p: { marginTop: 9, marginBottom: 4 } };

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
  const styles = useStyleSheet(theme, 'requirement', createRequirementStyles);
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  const [level, requirement] = item;
  const { id, listNumber, name, status } = requirement;
  const key = keyExtractor(item);
  const color = readableColor(statusColors(theme, status).color, theme.colors.surface, 3);
  const isParent = hasChildrenCheck(requirement);
  const isHead = level === 1 && isParent;
  const canTick = level !== 1 && isParentEditable && !isParent && !isNilOrEmpty(listNumber);
  const own = useMemo(() => (renderComments ? filterComments(comments, id) : NO_COMMENTS), [comments, id, renderComments]);

  const tick = () => {
    if (isApprovedCheck(requirement)) {
      return (
        <View accessible accessibilityRole="image" accessibilityLabel={`${listNumber} approved`}>
          <TvIcon name="check-box" color={color} />
        </View>
      );
    }
    return (
      <TvCheckbox
        selected={isSelected}
        color={color}
        hitSlop={12}
        onSelect={() => onChangeSelection(key || String(id))}
        {...getTestId(String(id), isSelected ? 'checked' : 'unchecked')}
        accessibilityLabel={`Requirement ${listNumber}`}
      />
    );
  };

  return (
    <View style={[styles.row, level > 1 && { paddingLeft: (level - 1) * theme.spacing(3) }]}>
      {canTick ? <View style={styles.tick}>{tick()}</View> : null}
      {ignoreNumbering ? null : (
        <TvBodyText style={[styles.number, isHead && styles.bold]}>{listNumber}</TvBodyText>
      )}
      <View style={styles.rowText}>
        <TvHtmlView
          style={styles.rowHtml}
          {...htmlProps}
          content={name ?? ''}
          transform={(html) => toParagraph(htmlProps?.transform ? htmlProps.transform(html) : html)}
          styleSheets={htmlProps?.styleSheets ?? NAME_STYLES}
          bold={isHead}
        />
        {renderComments ? (
          <TvButton
            mode="outlined"
            size="small"
            iconName="comment"
            label={`Comments (${own.length})`}
            style={styles.commentsButton}
            onPress={() => setIsSheetOpen(true)}
          />
        ) : null}
      </View>
      {isSheetOpen ? (
        <RequirementCommentsSheet
          requirement={requirement}
          comments={own}
          loading={commentsLoading}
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
    </View>
  );
});

export { TvRequirementItem as TvRequirmentItem };
