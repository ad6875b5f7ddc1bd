import { useCallback, useEffect, useRef, useState } from 'react';
import type { ReactNode } from 'react';
import type { ScrollView } from 'react-native';
import { ApproveAdvancement } from 'app/components/advancement/approve-advancement';
import { RequirementsList, type RequirementsListProps } from 'app/components/advancement/requirements-list';
import { SaveToFavorites } from 'app/components/advancement/save-to-favorites';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { Layout, type LayoutProps } from 'app/components/frame/layout';
import { Modal } from 'app/components/dialogs/modal';
import { ScrollViewRefresh } from 'app/components/frame/scroll-view-refresh';
import { generalPlainImages } from 'app/components/library/general-images';
import { useAppTheme } from 'app/components/library/use-app-theme';
import { useTranslate } from 'app/i18n/utils-provider';
import { whenSettled } from 'app/components/frame/when-settled';
import { useNavigate } from 'app/services/navigation-ref';
import { kinds } from 'app/state/advancements/kinds';
import { advancementLoaders } from 'app/state/advancements/loaders';
import { getUserAdvancementsSelector, isRecordAwaited, isRecordUnread } from 'app/state/advancements/panel-helpers';
import { APPROVED, AWARDED, COMPLETED, NOT_STARTED, isAboveStatus, isAtLeastStatus } from 'app/state/advancements/status';
import type { AdvancementEntry, AdvancementType, RequirementChanges, RequirementNode } from 'app/state/advancements/types';
import { getUserAwardsList } from 'app/state/awards/selectors';
import { setFavorites } from 'app/state/favorites/thunks';
import { useAppDispatch, useAppSelector, useViewedScoutId } from 'app/state/hooks';
import { toDate } from 'app/utils/dates';
import { TvButton } from 'kit';
import { RefusalAlert } from './refusal-alert';
import { useChange } from './use-change';

const NO_REQUIREMENTS: RequirementNode[] = [];

interface DetailsFrameProps
  extends
    Pick<LayoutProps, 'id' | 'title' | 'leftAction' | 'headerBackgroundColor' | 'headerTextColor'>,
    Partial<Pick<RequirementsListProps, 'blockedLabel' | 'disabledRequirements' | 'forcedRequirementStatus' | 'footer' | 'header'>> {
  type: AdvancementType;
  /** The name of the kind in the bookmark's hint. */
  kindTitle: string;
  advancement: Partial<AdvancementEntry> & { id: number };
  /** False if the kind has no favourites. */
  hasBookmark?: boolean;
  /** Reads the requirements once the scout's list has been read. A new function reads them again. */
  read: () => void;
  /** Sends the changes. Resolves to whether they are safely stored, at the service or on this device. */
  onSubmit: (changes: RequirementChanges) => Promise<boolean>;
  /** Called after the user has read that their changes wait for the network. */
  onOfflineNoticeRead?: () => void;
  /** Adds the advancement to the scout's record before it is approved. */
  onBeforeApproval?: () => Promise<void>;
  /** Shown above everything else. */
  notice?: ReactNode;
  /** The error message. */
  error?: string;
  loading?: boolean;
  /** False for kinds that leaders don't approve as a whole. */
  canApprove?: boolean;
  /** Receives the leader's button if the viewer may approve. */
  renderHead: (approval: ReactNode) => ReactNode;
  /** Replaces the requirements. */
  children?: ReactNode;
}

/** The screen of one advancement, with its head, its requirements, a leader's approval, and the result of a save. */
export const DetailsFrame = ({
  type,
  kindTitle,
  advancement,
  read,
  onSubmit,
  onOfflineNoticeRead,
  onBeforeApproval,
  notice,
  error = '',
  loading = false,
  canApprove = true,
  hasBookmark = true,
  renderHead,
  children,
  blockedLabel,
  disabledRequirements,
  forcedRequirementStatus,
  header,
  footer,
  headerTextColor,
  leftAction = <GoBackBtn color={headerTextColor} />,
  ...layout
}: DetailsFrameProps) => {
  const translate = useTranslate();
  const dispatch = useAppDispatch();
  const navigation = useNavigate();
  const { HEADER_TEXT } = useAppTheme(true);
  const scoutId = useViewedScoutId();
  const youthName = useAppSelector(({ profiles }) => profiles[scoutId]?.profile?.fullName) ?? '';
  const isYouthLeader = useAppSelector(({ user }) => user.viewYouthAsLeader) ?? false;
  const online = useAppSelector(({ app }) => app.online);
  const isTablet = useAppSelector(({ device }) => device.isTablet);
  const [isApproving, setIsApproving] = useState(false);
  const [hasOfflineNotice, setHasOfflineNotice] = useState(false);
  const [isRefreshed, setIsRefreshed] = useState(false);
  const hasListError = useAppSelector((state) => Boolean(getUserAdvancementsSelector(type)(state).error));
  const { slice, inPrograms } = kinds[type];
  const isFavorite = useAppSelector(({ favorites }) => favorites[slice]?.some((favorite) => Number(favorite) === advancement.id)) ?? false;
  const { id, name = '', status = NOT_STARTED, requirements = NO_REQUIREMENTS, modalLoading = false, versionId } = advancement;

  const isListUnread = useAppSelector((state) => isRecordUnread(type, state));
  const isListAwaited = useAppSelector((state) => isRecordAwaited(type, state));
  const readList = useCallback(() => {
    const forceGetOwn = advancementLoaders[inPrograms]?.forceGetOwn;
    if (forceGetOwn) void dispatch(forceGetOwn(scoutId));
  }, [dispatch, inPrograms, scoutId]);

  // When a notification opens this screen, the scout's list may not be there yet. Only the list tells what has been started.
  useEffect(() => {
    if (!isListUnread) return;
    return whenSettled(() => {
      const isLoading = dispatch((_, getState) => getUserAdvancementsSelector(type)(getState()).loading);
      if (!isLoading) readList();
    });
  }, [dispatch, isListUnread, readList, type]);

  // The scout's list may contain another version of this advancement, whose requirements haven't been read yet.
  useEffect(() => (isListAwaited ? undefined : whenSettled(read)), [isListAwaited, read, versionId]);

  /** Once the list has been read, the requirements are read automatically. */
  const retry = () => (isListUnread ? readList() : read());

  // Scroll to the top when another rank is shown.
  const scrollView = useRef<ScrollView>(null);
  useEffect(() => scrollView.current?.scrollTo({ y: 0, animated: false }), [id]);

  // Once the connection is back, read what failed offline or has changed meanwhile.
  useChange(online, () => {
    if (online) retry();
  });

  // Another leader may have approved or awarded the advancement since it was read. Some awards only have their state in the list.
  useEffect(() => {
    if (isApproving && online) readList();
  }, [isApproving, online, readList]);

  // Some awards can be earned again. If the read brings a newer record, the sheet stays with the completed one that it was opened for.
  const [approvedId, setApprovedId] = useState<number>();
  const completedAward = useAppSelector((state) =>
    approvedId
      ? getUserAwardsList(state).find((award) => award.userAwardId === approvedId && isAtLeastStatus(award.status, COMPLETED))
      : undefined,
  );
  const approved = completedAward
    ? { ...completedAward, dateCompleted: completedAward.dateCompleted || completedAward.dateEarned }
    : advancement;

  const submit = useCallback(
    async (changes: RequirementChanges) => {
      const isSafe = await onSubmit(changes);
      // Show the notice only after the device has stored the changes, because users may then close the application at once.
      if (!online && isSafe) setHasOfflineNotice(true);
    },
    [online, onSubmit],
  );
  const closeOfflineNotice = () => {
    setHasOfflineNotice(false);
    onOfflineNoticeRead?.();
  };
  const toggleApproval = () => {
    setIsApproving((isOpen) => !isOpen);
    setApprovedId(isApproving ? undefined : advancement.userAwardId);
  };
  const refresh = () => {
    setIsRefreshed(true);
    if (!isListUnread) read();
    // Only the list contains what others have started, and the date of an approval.
    readList();
  };
  const finishApproval = () => {
    toggleApproval();
    refresh();
  };

  const approval =
    canApprove && isYouthLeader && status !== NOT_STARTED ? (
      <TvButton label={translate('myAdvancements.updateStatus')} onPress={toggleApproval} />
    ) : null;
  return (
    <Layout
      backgroundSource={generalPlainImages.texture}
      headerTextColor={headerTextColor}
      isScoutScreen
      leftAction={leftAction}
      rightAction={
        hasBookmark ? (
          <SaveToFavorites
            advancement={kindTitle}
            color={headerTextColor ?? HEADER_TEXT}
            favorite={isFavorite}
            name={name}
            onPress={() => void dispatch(setFavorites(slice, id))}
          />
        ) : undefined
      }
      {...layout}
    >
      {notice}
      <RefusalAlert message={error || (isRefreshed && hasListError ? translate('lastRefresh.never') : '')} />
      <ScrollViewRefresh onRefresh={refresh} refProp={scrollView} refreshing={loading} showsEveryLoad>
        {renderHead(approval)}
        {children ?? (
          <RequirementsList
            advancementType={type}
            blockedLabel={blockedLabel}
            disabledRequirements={disabledRequirements}
            footer={footer}
            forcedRequirementStatus={forcedRequirementStatus}
            header={header}
            isTablet={isTablet}
            loading={loading}
            navigation={navigation}
            onRequirementChange={submit}
            onRetry={retry}
            parentAdvancement={advancement as AdvancementEntry}
            requirements={requirements}
          />
        )}
      </ScrollViewRefresh>
      <Modal title={translate('ranks.submittingRequirements')} type="save" visible={online && modalLoading} />
      <Modal onClose={closeOfflineNotice} type="saveOffline" visible={hasOfflineNotice} />
      <ApproveAdvancement
        advancementId={id}
        advancementName={name}
        advancementType={type}
        approved={isAboveStatus(approved.status, APPROVED)}
        awarded={approved.status === AWARDED}
        completionDate={approved.dateCompleted ? toDate(approved.dateCompleted.slice(0, 10)) : null}
        key={id}
        onBeforeSave={onBeforeApproval}
        onClose={toggleApproval}
        onSuccess={finishApproval}
        userAwardId={approved.userAwardId}
        visible={isApproving}
        youthName={youthName}
        youthUserId={scoutId}
      />
    </Layout>
  );
};
