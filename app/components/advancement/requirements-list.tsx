/*
 * Draws one advancement's requirements as a column of notes, level headings and requirement cards,
 * with a comment panel below. Comments come from the store. They are given readable dates and
 * split per card by place, while the panel gets the full list. A change made on a card passes
 * through the age check in `report` before the caller's handler runs. Two separate reads decide
 * what is shown: while the requirements are unread the cards are held in the `DISABLED` status,
 * and while the comments are unread a notice takes their place.
 */
import { Fragment, memo, useCallback, useEffect, useMemo, useState } from 'react';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TvCaption, TvCard, TvRequirementComments, TvSubtitle2 } from 'kit';
import type { CommentActions, RequirementComment } from 'kit/components/requirement-types';
import { useFlag } from '../flags';
import { isEnabled } from 'app/config/feature-flags';
import { useUtils } from 'app/i18n/utils-provider';
import { getChangeDate, holdsOtherPosition, isPastAgeLimit } from 'app/state/advancements/age-limit';
import { isRecordAwaited, isRecordUnread } from 'app/state/advancements/panel-helpers';
import { getRequirementAdventures, withOwnProgress } from 'app/state/advancements/requirement-adventures';
import { requirementDisplay } from 'app/state/advancements/requirement-states';
import { DISABLED, adventureIdsToExpireIn2024, rankIdsVersion2024 } from 'app/state/advancements/status';
import type {
  AdvancementEntry,
  AdvancementType,
  LinkedAdvancement,
  RequirementChanges,
  RequirementNode,
} from 'app/state/advancements/types';
import { getAdventures } from 'app/state/adventures/selectors';
import { useAppDispatch, useAppSelector, useSignedInId } from 'app/state/hooks';
import { getPersonPositions } from 'app/state/person/thunks';
import { getViewedPerson } from 'app/state/user/selectors';
import { isNilOrEmpty } from 'app/utils/records';
import { Spinner } from '../library/spinner';
import { HtmlText } from '../library/html-text';
import { Modal } from '../dialogs/modal';
import { useCardComments } from './card-comments';
import type { GridNavigation } from './grid-content';
import { Requirement } from './requirement';
import type { DisabledRequirement } from './requirement';
import { resolvePictures } from './requirement-rules';
import { UnreadNotice } from './unread-notice';
import { canComment, useBusyActions, useRequirementComments } from './use-requirement-comments';

export interface RequirementsListProps {
  parentAdvancement: AdvancementEntry;
  /** The top level of the sorted tree. */
  requirements: readonly RequirementNode[];
  /**
   * Called from `report`, and only for changes that the age check lets through.
   */
  onRequirementChange: (changes: RequirementChanges) => void;
  /**
   * When left out it becomes an empty string, which switches off the two checks on the scout's
   * record.
   */
  advancementType?: AdvancementType;
  header?: string;
  footer?: string;
  disabled?: boolean;
  disabledRequirements?: readonly DisabledRequirement[];
  /**
   * The text for the `DISABLED` status, which is also the status that all cards get while the
   * requirements are unread.
   */
  blockedLabel?: string;
  /**
   * A non-empty value goes to every card and also suppresses the unread state, so neither the
   * loading line nor the retry notice appears.
   */
  forcedRequirementStatus?: string;
  isTablet?: boolean;
  /** The requirements are being read. */
  loading?: boolean;
  /** Reads the requirements again. */
  onRetry?: () => void;
  navigation: GridNavigation;
}

interface AdvancementCommentsProps {
  comments: RequirementComment[];
  notice: ReactNode;
  loading: boolean;
  viewerMemberId: number;
  actions: CommentActions;
}

/** The comments on the advancement as a whole. */
const AdvancementComments = memo(function AdvancementComments({
  comments,
  notice,
  loading,
  viewerMemberId,
  actions,
}: AdvancementCommentsProps) {
  const hasPhotos = Boolean(useFlag(PHOTOS_FLAG));
  // Counts just the actions started from this panel. A comment being sent from a card's sheet
  // doesn't put the panel into its loading state.
  const [watchedActions, isSending] = useBusyActions(actions);
  return (
    <TvRequirementComments
      comments={comments}
      containerStyle={styles.comments}
      loading={loading || isSending}
      notice={notice}
      renderComments
      renderPhotos={hasPhotos}
      viewerMemberId={viewerMemberId}
      {...watchedActions}
    />
  );
});

/**
 * Shared empty lists keep the same reference between renders, so hooks and memoised components
 * that receive them don't see a change.
 */
const NO_COMMENTS: RequirementComment[] = [];
const NO_ADVENTURES: readonly LinkedAdvancement[] = [];

const Note = ({ text }: { text: string }) => (
  <TvCard style={styles.note}>
    <HtmlText text={resolvePictures(text)} />
  </TvCard>
);

/** Placed over the gap above the cards, so that nothing moves when it disappears. */
const LoadingLine = () => {
  const translate = useUtils().translate;
  return (
    <View accessibilityLiveRegion="polite" style={styles.loading}>
      <Spinner size="small" style={styles.spinner} />
      <TvCaption>{translate('global.loading')}</TvCaption>
    </View>
  );
};

/**
 * A node with neither a list number nor a parent is plain text between the requirements. It is
 * drawn as a note, not as a card that can be marked.
 */
const isNote = ({ listNumber, parentRequirementId }: RequirementNode) => isNilOrEmpty(listNumber) && isNilOrEmpty(parentRequirementId);

/**
 * For the rank versions in `rankIdsVersion2024`, adventures listed as expiring are left out. A
 * missing version becomes `NaN`, which equals no real id, so the adventures are returned
 * unfiltered.
 */
const adventuresOf = (node: RequirementNode, versionId?: number): readonly LinkedAdvancement[] => {
  const adventures = getRequirementAdventures(node);
  return rankIdsVersion2024.includes(Number(versionId))
    ? adventures.filter(({ id }) => !adventureIdsToExpireIn2024.includes(Number(id)))
    : adventures;
};

/** Lists the requirements of one of the viewed scout's advancements. Users mark them as done and comment on them here. */
export const RequirementsList = memo(function RequirementsList({
  parentAdvancement,
  requirements,
  onRequirementChange,
  advancementType = '' as AdvancementType,
  header,
  footer,
  disabled,
  disabledRequirements,
  blockedLabel = '',
  forcedRequirementStatus = '',
  isTablet = false,
  loading = false,
  onRetry,
  navigation,
}: RequirementsListProps) {
  const { translate, formatDate } = useUtils();
  const dispatch = useAppDispatch();
  const hasCommentsFlag = Boolean(useFlag(COMMENTS_FLAG));
  // Set by `report` when a change is refused, and cleared when the error dialog closes.
  const [isTooOld, setIsTooOld] = useState(false);

  const { id, name, versionId } = parentAdvancement;
  const viewerId = Number(useSignedInId());
  const personGuid = useAppSelector(({ user }) => user.personGuid);
  const positions = useAppSelector(({ person }) => (personGuid ? person.positions[personGuid]?.positions : undefined));
  const dateOfBirth = useAppSelector((state) => getViewedPerson(state)?.dateOfBirth);
  // Stays undefined until comments for this scout, type and advancement are in the store. The code
  // below relies on that to tell "not read" from an empty list, so don't add a default here.
  const records = useAppSelector(({ advancements, user }) => advancements.comments[user.selectedProfile ?? '']?.[advancementType]?.[id]);
  // Copies each record, because the date is replaced by display text. A record without a date gets
  // an empty string.
  const comments = useMemo(
    () => records?.map((record) => ({ ...record, date: record.date ? formatDate(record.date) : '' }) as RequirementComment) ?? NO_COMMENTS,
    [formatDate, records],
  );
  // Runs parallel to `requirements`: the comments at index 2 belong to the card at place 2.
  const cardComments = useCardComments(requirements, comments);
  const { panelActions, sheetActions, isReading, wasTried, readAgain } = useRequirementComments(parentAdvancement, advancementType);
  // Only the first read hides the comments: during a later one, the user may already be writing.
  const isFirstRead = records === undefined && !wasTried;
  // A read has ended and still left nothing in the store, for example because it failed.
  const areCommentsUnread = records === undefined && wasTried;
  // After a failed read this is the retry notice. Pressing retry makes `isReading` true, which
  // swaps it for the loading text until that read ends. Once records arrive it is undefined.
  // Memoising keeps one element for all cards and the panel between renders.
  const commentsNotice = useMemo(() => {
    if (!areCommentsUnread) return undefined;
    return isReading ? <TvCaption>{translate('global.loading')}</TvCaption> : <UnreadNotice of="comments" onRetry={readAgain} />;
  }, [areCommentsUnread, isReading, readAgain, translate]);

  // Fetches the positions that the age check in `report` looks at.
  useEffect(() => {
    void dispatch(getPersonPositions(personGuid));
  }, [dispatch, personGuid]);

  const translateStatus = useCallback(
    (status: string) => (status === DISABLED ? blockedLabel : translate(`requirements.status.${status}`)),
    [blockedLabel, translate],
  );

  // Every card reports through here. The age check is skipped if its feature is off or the person
  // holds another position. Otherwise the date taken from the change itself is compared with the
  // date of birth, and a change past the limit opens the dialog and never reaches the caller.
  const report = useCallback(
    (changes: RequirementChanges) => {
      const isChecked = isEnabled('advancements.requirements.ageCheckOnUpdate') && !holdsOtherPosition(positions);
      if (isChecked && isPastAgeLimit(dateOfBirth, getChangeDate(changes))) setIsTooOld(true);
      else onRequirementChange(changes);
    },
    [dateOfBirth, onRequirementChange, positions],
  );

  // Awards need a positive `userAwardId`, other types a positive `versionId`. A `versionId` of 0
  // or a missing one therefore turns commenting off for the cards and the panel alike.
  const takesComments = canComment(advancementType, parentAdvancement);
  const isRank = advancementType === 'rank';
  const ownAdventures = useAppSelector(getAdventures);
  // Holds one entry per requirement in the same order, because the render looks adventures up by
  // place. Types other than rank get the shared empty list. For ranks, the scout's own progress is
  // merged in from the store, keyed by the adventure's id as a string.
  const linkedAdventures = useMemo(
    () =>
      requirements.map((node) =>
        isRank
          ? adventuresOf(node, versionId).map((adventure) => withOwnProgress(adventure, ownAdventures[String(adventure.id)]))
          : NO_ADVENTURES,
      ),
    [isRank, ownAdventures, requirements, versionId],
  );
  // Until the scout's record has been read, requirements can't be marked. The catalogue shows finished ones as not
  // started, and submitting one would replace its date.
  const isListUnread = useAppSelector((state) => Boolean(advancementType) && isRecordUnread(advancementType, state));
  // Either the scout's whole list or this advancement's own requirements can be missing. Both
  // cases lock the cards by forcing `DISABLED` on them.
  const isUnread = (isListUnread || parentAdvancement.requirementsState === 'unread') && !forcedRequirementStatus;
  const isListAwaited = useAppSelector((state) => Boolean(advancementType) && isRecordAwaited(advancementType, state));
  const online = useAppSelector(({ app }) => app.online);
  // Separates "still coming" from "not coming", which decides between the loading line and the
  // retry notice. If the list is missing, its own awaited state counts. If just this advancement's
  // requirements are missing, they are expected while online and without an error. So going
  // offline with `loading` false shows the notice at once.
  const isAwaited = isUnread && (loading || (isListUnread ? isListAwaited : online && !parentAdvancement.error));
  // Types without an entry of their own, such as the empty default, use the default display.
  const { headerNumberProp } = requirementDisplay[advancementType] ?? requirementDisplay.default;

  return (
    <View style={styles.list}>
      {isAwaited ? <LoadingLine /> : null}
      {isUnread && !isAwaited ? (
        <TvCard style={styles.unread}>
          <UnreadNotice of="requirements" onRetry={onRetry} />
        </TvCard>
      ) : null}
      {header ? <Note text={header} /> : null}
      {requirements.map((node, place) => {
        // The place is part of the key, so two nodes with the same id still get different keys.
        const key = `${String(node.id)}-${place}`;
        if (isNote(node)) return node.name ? <Note key={key} text={node.name} /> : null;
        const adventures = linkedAdventures[place] ?? NO_ADVENTURES;
        // Compares with the entry directly before, so the list must already be sorted by level.
        // Levels 1, 1, 2 give headings above the first and third cards. At place 0 there is no
        // previous entry, so any defined level starts with a heading.
        const isNewLevel = headerNumberProp === 'moLevel' && node.moLevel !== requirements[place - 1]?.moLevel;
        return (
          <Fragment key={key}>
            {isNewLevel ? (
              <TvSubtitle2 aria-level={2} role="heading" style={styles.level}>
                {translate('moElectives.level', { level: node.moLevel })}
              </TvSubtitle2>
            ) : null}
            <Requirement
              advancementName={name}
              applyGridContent={!isNilOrEmpty(node.meritBadges) || adventures.length > 0}
              commentActions={sheetActions}
              comments={cardComments[place]}
              commentsLoading={isFirstRead}
              commentsNotice={commentsNotice}
              disabled={disabled}
              disabledRequirements={disabledRequirements}
              hasComments={takesComments}
              isAwaited={isAwaited}
              forcedRequirementStatus={isUnread ? DISABLED : forcedRequirementStatus}
              headerNumberProp={headerNumberProp}
              isTablet={isTablet}
              linkedAdventures={adventures}
              navigation={navigation}
              onAction={report}
              requirement={node}
              translateStatus={translateStatus}
              viewerMemberId={viewerId}
            />
          </Fragment>
        );
      })}
      {footer ? <Note text={footer} /> : null}
      {hasCommentsFlag && takesComments ? (
        <AdvancementComments
          actions={panelActions}
          comments={comments}
          loading={isFirstRead}
          notice={commentsNotice}
          viewerMemberId={viewerId}
        />
      ) : null}
      <Modal onClose={() => setIsTooOld(false)} title={translate('requirements.ageOutMessage')} type="error" visible={isTooOld} />
    </View>
  );
});

/**
 * These constants and the styles stand below the components that use them. That works because they
 * are read during rendering, after the module has been evaluated. Reading them in top-level code
 * further up would throw.
 */
const COMMENTS_FLAG = ['advancements', 'requirements', 'comments'] as const;
const PHOTOS_FLAG = ['advancements', 'requirements', 'photos'] as const;

/**
 * The list's gap already puts 12 between neighbours. A level heading adds its own top margin of
 * 12, so it stands 24 below the card before it.
 */
const styles = StyleSheet.create({
  list: { gap: 12, padding: 16 },
  note: { paddingVertical: 12, paddingHorizontal: 6 },
  level: { textTransform: 'uppercase', marginTop: 12, marginBottom: 0 },
  unread: { padding: 16 },
  loading: { position: 'absolute', top: -12, alignSelf: 'center', flexDirection: 'row', alignItems: 'center', gap: 8 },
  spinner: { flex: 0, flexBasis: 20 },
  comments: { padding: 16, borderRadius: 16 },
});
