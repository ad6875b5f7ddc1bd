/*
 * Shows one requirement card with its status, text, parts, comments and submit buttons.
 * `useSelection` flattens the requirement tree into rows and holds the ticks, which the body
 * changes through `toggle`. `renderActions` compares the ticks with the record, and
 * `getRequirementUpdates` turns the difference into the changes that `onAction` hands to the
 * parent. The card itself saves nothing: a new `requirement` from the parent brings the recorded
 * result back. Many values are memoized or kept outside the component so that the memoized rows
 * can skip renders.
 */
import { memo, useCallback, useMemo, useState } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { TvBannerAlert, TvRequirementActionBar, TvRequirementBody, TvRequirementGroup, TvRequirmentItem } from 'kit';
import type { CommentActions, Requirement as KitRequirement, RequirementComment, RequirementPair } from 'kit/components/requirement-types';
import { useFlag } from '../flags';
import { useFormatFieldDate, useUtils } from 'app/i18n/utils-provider';
import { getRequirementUpdates } from 'app/state/advancements/requirement-changes';
import { getRequirementsGroup } from 'app/state/advancements/requirement-trees';
import { COMPLETED, DISABLED, isAboveStatus } from 'app/state/advancements/status';
import type { AdvancementId, LinkedAdvancement, RequirementChanges, RequirementNode } from 'app/state/advancements/types';
import { newDayEndOfDay } from 'app/utils/dates';
import { openAddress } from 'app/utils/open-address';
import { isNilOrEmpty } from 'app/utils/records';
import { readPlainText } from 'kit/utils/plain-text';
import { HtmlText } from '../library/html-text';
import { AwardRequirement } from './award-requirement';
import { GridContent } from './grid-content';
import type { GridNavigation } from './grid-content';
import { getChangedIds, getStatusAsParent, initSelection, keepTicks, resolvePictures, transformTextForHTML } from './requirement-rules';
import type { Selection } from './requirement-rules';
import { useBusyActions } from './use-requirement-comments';

export interface DisabledRequirement {
  id: AdvancementId;
  /** The key of the explanation, below `requirements.` in the texts. */
  reason: string;
}

export interface RequirementProps {
  requirement: RequirementNode;
  /**
   * The name of the requirement's field that holds the number for the header, not the number
   * itself.
   */
  headerNumberProp: string;
  /**
   * If not empty, it replaces the requirement's own status, both in the header and in the choice
   * of buttons.
   */
  forcedRequirementStatus: string;
  /** The scout's progress is still being read, so the status isn't shown yet. */
  isAwaited?: boolean;
  /**
   * Shows the linked badges or adventures instead of the rows. The comments and the submit buttons
   * are then left out as well.
   */
  applyGridContent: boolean;
  linkedAdventures: readonly LinkedAdvancement[];
  advancementName?: string;
  /**
   * Keeps the buttons visible but inactive. An entry in `disabledRequirements` replaces them with
   * an explanation instead.
   */
  disabled?: boolean;
  disabledRequirements?: readonly DisabledRequirement[];
  /** Whether this advancement accepts comments. */
  hasComments?: boolean;
  /** The comments on this card's requirements. */
  comments?: RequirementComment[];
  commentsLoading?: boolean;
  /** Says that the comments haven't been read yet. */
  commentsNotice?: ReactNode;
  isTablet?: boolean;
  navigation: GridNavigation;
  translateStatus: (status: string) => string;
  viewerMemberId?: number;
  /**
   * Gets the changes for one submit or undo. The parent must save them.
   */
  onAction: (changes: RequirementChanges) => void;
  commentActions: CommentActions;
}

/**
 * The earliest day that the date picker accepts: months count from 0, so this is 1 January 1900.
 */
const FIRST_DAY = new Date(1900, 0, 1);
const NO_BLOCKS: readonly DisabledRequirement[] = [];
const COMMENTS_FLAG = ['advancements', 'requirements', 'comments'] as const;
const PHOTOS_FLAG = ['advancements', 'requirements', 'photos'] as const;
/**
 * One shared object, because new functions in each render would defeat the `memo` of the rows.
 */
const ITEM_PROPS = {
  htmlProps: {
    transform: (text: string) => resolvePictures(transformTextForHTML(text)),
    onLink: (address: string) => void openAddress(address),
  },
};

// Without `memo`, each tick would render all rows again.
const Row = memo(TvRequirmentItem);
const isAlwaysEditable = () => true;
/**
 * Rows with a linked award are drawn by `AwardRequirement`, the others by `Row`.
 */
const isAward = ([, row]: RequirementPair) => !isNilOrEmpty((row as RequirementNode).linkedAward);

/** Ids are strings in the tree, but numbers in the kit. */
const toPairs = (rows: ReturnType<typeof getRequirementsGroup>): RequirementPair[] =>
  rows.map(([level, node]) => [level, { ...node, id: Number(node.id) } as KitRequirement]);

/** Holds the ticks of a card. The card's body can't hold them, because it unmounts when the card is collapsed. */
const useSelection = (requirement: RequirementNode) => {
  // Derives rows, pairs and ticks together, so that they belong to the same requirement. With
  // `last`, the user's unsubmitted ticks are carried over where the record allows it.
  const build = (last?: { initial: Selection; current: Selection }) => {
    const rows = getRequirementsGroup(requirement, 1);
    const initial = initSelection(rows);
    return { requirement, rows, pairs: toPairs(rows), initial, current: last ? keepTicks(rows, initial, last) : initial };
  };
  const [state, setState] = useState(() => build());
  let shown = state;
  // A new requirement object means a new record. The fresh state is used in this render already,
  // so old rows aren't combined with the new requirement, and storing it keeps the next pass from
  // building it again.
  if (state.requirement !== requirement) {
    shown = build(state);
    setState(shown);
  }
  // The update works from the latest state, so the function needs no dependencies and stays the
  // same, and quick ticks in a row all count. A key without an entry goes from undefined to true.
  const toggle = useCallback(
    (key: string) => setState((last) => ({ ...last, current: { ...last.current, [key]: !last.current[key] } })),
    [],
  );
  return { ...shown, toggle };
};

/** A requirement with its parts: the text, the progress, and the buttons to mark it as done. */
export const Requirement = memo(function Requirement({
  requirement,
  headerNumberProp,
  forcedRequirementStatus,
  isAwaited = false,
  applyGridContent,
  linkedAdventures,
  advancementName = '',
  disabled = false,
  disabledRequirements = NO_BLOCKS,
  hasComments = true,
  comments,
  commentsLoading = false,
  commentsNotice,
  isTablet = false,
  navigation,
  translateStatus,
  viewerMemberId,
  onAction,
  commentActions,
}: RequirementProps) {
  const { translate, formatDate } = useUtils();
  const formatFieldDate = useFormatFieldDate();
  const renderComments = Boolean(useFlag(COMMENTS_FLAG)) && hasComments;
  const renderPhotos = Boolean(useFlag(PHOTOS_FLAG));
  // The wrapped actions go to the body, and `isSending` shows the comments as loading while one of
  // them runs.
  const [watchedActions, isSending] = useBusyActions(commentActions);
  const { rows, pairs, initial, current, toggle } = useSelection(requirement);

  // The first row is the requirement itself, so a single row means that it has no parts.
  const hasParts = rows.length > 1;
  // Derived from the recorded parts, not from the ticks, so ticking a row doesn't change the
  // header before it is saved.
  const ownStatus = hasParts ? getStatusAsParent(rows, requirement.status ?? '') : (requirement.status ?? '');
  const status = forcedRequirementStatus || ownStatus;
  const number = String(requirement[headerNumberProp] ?? '');
  const { dateCompleted, dateEarned } = requirement;
  const dateAwarded = requirement.dateAwarded as string | undefined;

  // The same object is kept until one of its values changes. A missing date stays undefined
  // instead of being formatted.
  const info = useMemo(() => {
    const show = (date?: string | null) => (date ? formatDate(date) : undefined);
    return {
      number,
      status: isAwaited ? '' : status,
      dateCompleted: show(dateCompleted),
      dateAwarded: show(dateAwarded),
      dateEarned: show(dateEarned),
    };
  }, [dateAwarded, dateCompleted, dateEarned, formatDate, isAwaited, number, status]);

  // The rows compare their props by reference, so this object may change only together with the
  // notice.
  const itemProps = useMemo(() => ({ ...ITEM_PROPS, commentsNotice }), [commentsNotice]);
  const summary = useMemo(() => readPlainText(requirement.name ?? ''), [requirement.name]);

  // The order of the checks matters. An explanation comes before everything else, then closed
  // statuses remove the buttons, a completed requirement without parts offers undo, and parts
  // without changes give an inactive button. What remains can be submitted with a date.
  const renderActions = () => {
    // Ids can be numbers or strings, so both sides are compared as text: 12 matches "12".
    const blocked = disabledRequirements.find(({ id }) => String(id) === String(requirement.id))?.reason;
    if (blocked) return <TvBannerAlert message={translate(`requirements.${blocked}`)} variant="informative" />;
    if (isAboveStatus(status, COMPLETED) || status === DISABLED) return null;
    const submit = translate('ranks.submitRequirements');
    const ownId = [requirement.id as AdvancementId];
    // A requirement with parts has no undo button. Its parts are cleared by their ticks and
    // submitted like other changes.
    if (status === COMPLETED && !hasParts) {
      return (
        <TvRequirementActionBar.Button
          actionLabel={translate('ranks.undoRequirement')}
          disabled={disabled}
          onAction={() => onAction(getRequirementUpdates(requirement, ownId, new Date()))}
        />
      );
    }
    // Holds ticked and cleared rows alike, and they are submitted together with one date. If row 2
    // was cleared and row 3 ticked, this is `['2', '3']`.
    const changed = getChangedIds(rows, initial, current);
    // Without parts there is nothing that must be ticked first, so the requirement goes on to the
    // date picker and submits its own id.
    if (hasParts && changed.length === 0) {
      return <TvRequirementActionBar.Button actionLabel={submit} disabled onAction={() => undefined} />;
    }
    return (
      <TvRequirementActionBar
        actionLabel={submit}
        datePickerProps={{
          label: '',
          formatter: formatFieldDate,
          accessibilityLabel: translate('requirements.dateCompleted'),
          pickerProps: { minimumDate: FIRST_DAY, maximumDate: newDayEndOfDay() },
        }}
        disabled={disabled}
        onAction={(date) => onAction(getRequirementUpdates(requirement, changed.length ? changed : ownId, date))}
      />
    );
  };

  return (
    <TvRequirementGroup info={info} summary={summary} statusLabelTransform={translateStatus}>
      {applyGridContent ? (
        <>
          <HtmlText text={resolvePictures(requirement.name ?? '')} viewStyle={styles.gridName} />
          <GridContent
            advancementName={advancementName}
            isTablet={isTablet}
            linkedAdventures={linkedAdventures}
            meritBadges={requirement.meritBadges}
            navigation={navigation}
            requirement={requirement}
          />
        </>
      ) : (
        <>
          <TvRequirementBody
            Component={AwardRequirement}
            ItemComponent={Row}
            comments={comments}
            commentsLoading={commentsLoading || isSending}
            currentSelection={current}
            customComponentOn={isAward}
            group={pairs}
            initialNumToRender={pairs.length}
            isParentEditableCheck={isAlwaysEditable}
            itemProps={itemProps}
            onChangeSelection={toggle}
            renderComments={renderComments}
            renderPhotos={renderPhotos}
            viewerMemberId={viewerMemberId}
            {...watchedActions}
          />
          {renderActions()}
        </>
      )}
    </TvRequirementGroup>
  );
});

const styles = StyleSheet.create({ gridName: { paddingHorizontal: 0, marginBottom: 12 } });
