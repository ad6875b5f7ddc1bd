/*
 * Draws one group of requirement pairs as a list that by default doesn't scroll by itself. The
 * first pair of the group decides whether the rows may be edited, and that single answer is handed
 * to each row. For each pair, verifyCustom picks between the two row components. The selection
 * belongs to the caller: a row reports its key through onChangeSelection, and the tick shows once
 * currentSelection comes back with that key set to true.
 */
import { useCallback } from 'react';
import type { ComponentType } from 'react';
import { FlatList } from 'react-native';
import type { FlatListProps } from 'react-native';
import { STATUS_VALUES } from '../constants/advancements';
import { isPropNilOrEmpty } from '../utils/records';
import { useStableCallback } from '../utils/use-stable-callback';
import { TvRequirmentItem } from './tv-requirement-item';
import type { TvRequirementItemProps } from './tv-requirement-item';
import type { CommentActions, Requirement, RequirementComment, RequirementPair } from './requirement-types';

interface TvRequirementBodyProps<T extends Requirement>
  extends Partial<CommentActions>, Omit<Partial<FlatListProps<RequirementPair<T>>>, 'data' | 'renderItem' | 'keyExtractor'> {
  /**
   * The order matters, because the first pair is taken as the head that controls editing.
   */
  group: readonly RequirementPair<T>[];
  ItemComponent?: ComponentType<TvRequirementItemProps>;
  /** Draws the rows selected by `customComponentOn`. */
  Component?: ComponentType<TvRequirementItemProps>;
  customComponentOn?: readonly string[] | ((pair: RequirementPair<T>) => boolean) | null;
  currentSelection?: Readonly<Record<string, boolean>>;
  onChangeSelection?: (key: string) => void;
  /**
   * The result is both the list key of a row and the key looked up in currentSelection, so it must
   * be unique within the group.
   */
  keyExtractor?: (pair: RequirementPair<T>) => string;
  isParentEditableCheck?: (head: RequirementPair<T>) => boolean;
  itemProps?: Partial<TvRequirementItemProps>;
  comments?: RequirementComment[];
  commentsLoading?: boolean;
  renderComments?: boolean;
  renderPhotos?: boolean;
  viewerMemberId?: number | null;
}

/**
 * A shared constant keeps its identity. A new object on each render would rebuild renderItem each
 * time.
 */
const NOTHING_SELECTED = {};
const getKey = ([, { id }]: RequirementPair) => String(id);

/** The top requirement can be edited from the time it is opened until it is completed. */
export const isHeadEditable = ([level, { status }]: RequirementPair): boolean => {
  // A missing or unknown status finds no value and counts as not editable. Both bounds are
  // exclusive, so DISABLED and COMPLETED themselves are refused.
  const value = (STATUS_VALUES as Record<string, number | undefined>)[status ?? ''];
  return level === 1 && value !== undefined && value > STATUS_VALUES.DISABLED && value < STATUS_VALUES.COMPLETED;
};

/**
 * A function decides by itself. With a list of field names, one filled field is enough, while null
 * or an empty list selects no row.
 */
export const verifyCustom = <T extends Requirement>(
  pair: RequirementPair<T>,
  customComponentOn: TvRequirementBodyProps<T>['customComponentOn'],
): boolean => {
  if (typeof customComponentOn === 'function') return customComponentOn(pair);
  return (customComponentOn ?? []).some((field) => !isPropNilOrEmpty(field, pair[1]));
};

export const TvRequirementBody = <T extends Requirement = Requirement>({
  group,
  ItemComponent = TvRequirmentItem,
  Component = TvRequirmentItem,
  customComponentOn = null,
  currentSelection = NOTHING_SELECTED,
  onChangeSelection,
  keyExtractor = getKey,
  isParentEditableCheck = isHeadEditable,
  itemProps,
  comments,
  commentsLoading = false,
  onPostComment,
  onPostPhoto,
  onEditComment,
  onDeleteComment,
  onDeletePhoto,
  renderComments = false,
  renderPhotos = false,
  viewerMemberId = null,
  ...listProps
}: TvRequirementBodyProps<T>) => {
  const [head] = group;
  // Stable callbacks, so that a row renders only when its own data changes, even if the caller passes new functions.
  const changeSelection = useStableCallback(onChangeSelection);
  const postComment = useStableCallback(onPostComment);
  const postPhoto = useStableCallback(onPostPhoto);
  const editComment = useStableCallback(onEditComment);
  const deleteComment = useStableCallback(onDeleteComment);
  const deletePhoto = useStableCallback(onDeletePhoto);
  // An empty group has no head, so the check isn't called and editing stays off.
  const isParentEditable = head !== undefined && isParentEditableCheck(head);
  // A changed selection gives a new renderItem, which makes the list draw its rows again. Rows
  // wrapped in memo then skip the work if their own props are the same.
  const renderItem = useCallback(
    ({ item }: { item: RequirementPair<T> }) => {
      const Row = verifyCustom(item, customComponentOn) ? Component : ItemComponent;
      // itemProps comes first, so the props named below win. It is useful for props not listed
      // here, such as ignoreNumbering or htmlProps.
      return (
        <Row
          {...itemProps}
          comments={comments}
          commentsLoading={commentsLoading}
          isParentEditable={isParentEditable}
          isSelected={currentSelection[keyExtractor(item)] === true}
          item={item}
          keyExtractor={keyExtractor as TvRequirementItemProps['keyExtractor']}
          onChangeSelection={changeSelection}
          onPostComment={postComment}
          onPostPhoto={postPhoto}
          onEditComment={editComment}
          onDeleteComment={deleteComment}
          onDeletePhoto={deletePhoto}
          renderComments={renderComments}
          renderPhotos={renderPhotos}
          viewerMemberId={viewerMemberId}
        />
      );
    },
    [
      Component,
      ItemComponent,
      changeSelection,
      comments,
      commentsLoading,
      currentSelection,
      customComponentOn,
      deleteComment,
      deletePhoto,
      editComment,
      isParentEditable,
      itemProps,
      keyExtractor,
      postComment,
      postPhoto,
      renderComments,
      renderPhotos,
      viewerMemberId,
    ],
  );
  // listProps may replace the two scroll settings, but not data, keyExtractor or renderItem, which
  // follow it.
  return (
    <FlatList
      bounces={false}
      // The card scrolls together with the screen around it.
      scrollEnabled={false}
      {...listProps}
      data={group}
      keyExtractor={keyExtractor}
      renderItem={renderItem}
    />
  );
};
