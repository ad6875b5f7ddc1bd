import { useCallback, useEffect, useRef, useState } from 'react';
import type { ScrollView } from 'react-native';
import { AdvancementBanner } from 'app/components/advancement/advancement-banner';
import { ApproveAdvancement } from 'app/components/advancement/approve-advancement';
import { RequirementsList } from 'app/components/advancement/requirements-list';
import { SaveToFavorites } from 'app/components/advancement/save-to-favorites';
import { GoBackBtn } from 'app/components/frame/go-back-btn';
import { Layout } from 'app/components/frame/layout';
import { Modal } from 'app/components/frame/modal';
import { ScrollViewRefresh } from 'app/components/frame/scroll-view-refresh';
import { ErrorMessage } from 'app/components/library/error-message';
import { generalPlainImages } from 'app/components/library/general-images';
import { adventureImages } from 'app/components/pictures/adventures';
import { useTranslate } from 'app/i18n/utils-provider';
import { afterInteractions } from 'app/platform/after-interactions';
import { openUrl } from 'app/platform/url-opener';
import { useNavigate, useRouteParams } from 'app/services/navigation-ref';
import { isRecordUnread } from 'app/state/advancements/panel-helpers';
import {
  APPROVED,
  AWARDED,
  COMPLETED,
  LEADER_APPROVED,
  NOT_STARTED,
  adventureSurveyLink,
  isAboveStatus,
  isAtLeastStatus,
} from 'app/state/advancements/status';
import type { AdvancementStatus, RequirementChanges, RequirementNode } from 'app/state/advancements/types';
import { getCurrentAdventure } from 'app/state/adventures/current-den';
import { getAdventures } from 'app/state/adventures/selectors';
import {
  getAdventureRequirements,
  getUserAdventureRequirements,
  updateUserAdventureRequirements,
} from 'app/state/adventures/thunks';
import type { AdventureEntry } from 'app/state/adventures/types';
import { setFavorites } from 'app/state/favorites/thunks';
import { useAppDispatch, useAppSelector } from 'app/state/hooks';
import { forceGetUserRanks } from 'app/state/ranks/thunks';
import { programSelector } from 'app/state/user/selectors';
import { toDate } from 'app/utils/dates';
import { TvButton } from 'kit';
import { useDenColors, useDenTitle } from './den-look';

const NO_ADVENTURE: Partial<AdventureEntry> = {};
const NO_REQUIREMENTS: RequirementNode[] = [];

/** What is approved as a whole shows so in every part. */
const FORCED_STATUSES: Partial<Record<AdvancementStatus, AdvancementStatus>> = {
  COUNSELOR_APPROVED: LEADER_APPROVED,
  LEADER_APPROVED,
  AWARDED,
};

/** Runs when a value changes while the screen is open, not for the one it opens with. */
const useChange = <Value,>(value: Value, onChange: (before: Value) => void): void => {
  const last = useRef(value);
  const handler = useRef(onChange);
  useEffect(() => {
    handler.current = onChange;
  });
  useEffect(() => {
    const before = last.current;
    last.current = value;
    if (before !== value) handler.current(before);
  }, [value]);
};

const Details = ({ id }: { id: number }) => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const navigation = useNavigate();
  const params = useRouteParams('AdventureDetails');
  const adventure = useAppSelector((state) => getAdventures(state)[id]) ?? NO_ADVENTURE;
  const currentDen = useAppSelector(getCurrentAdventure);
  const userId = useAppSelector(({ user }) => user.selectedProfile) ?? '';
  const youthName = useAppSelector(({ profiles }) => profiles[userId]?.profile?.fullName) ?? '';
  const isYouthLeader = useAppSelector(({ user }) => user.viewYouthAsLeader) ?? false;
  const isFavorite = useAppSelector(({ favorites }) => favorites.adventures?.some((favorite) => Number(favorite) === id)) ?? false;
  const online = useAppSelector(({ app }) => app.online);
  const isTablet = useAppSelector(({ device }) => device.isTablet);
  const program = useAppSelector(programSelector);
  const nightMode = useAppSelector(({ settings }) => settings.user.isNightModeEnabled);
  const [isApproving, setIsApproving] = useState(false);
  const [hasOfflineNotice, setHasOfflineNotice] = useState(false);
  const scrollView = useRef<ScrollView>(null);

  const den = params.rankName ?? currentDen;
  const title = useDenTitle(den);
  const denColors = useDenColors(den);
  const { status = NOT_STARTED, requirements = NO_REQUIREMENTS, loading = false, modalLoading = false, error } = adventure;
  const name = adventure.name ?? params.name ?? '';
  const isOnRecord = Boolean(adventure.adventureId);

  const fetchRequirements = useCallback(
    () => void dispatch(isOnRecord ? getUserAdventureRequirements(id, userId) : getAdventureRequirements(id)),
    [dispatch, id, isOnRecord, userId],
  );
  useEffect(() => {
    let isShown = true;
    afterInteractions(() => {
      if (isShown) fetchRequirements();
    });
    return () => {
      isShown = false;
    };
  }, [fetchRequirements]);

  useChange(error, (before) => {
    if (error && !before) scrollView.current?.scrollTo({ y: 0, animated: true });
  });
  const isUnread = useAppSelector((state) => isRecordUnread('adventure', state));
  useChange(isUnread ? undefined : status, (before) => {
    if (isUnread || before === undefined) return;
    // The ranks that ask for this adventure count it, or no longer do.
    if (isAtLeastStatus(before, COMPLETED) !== isAtLeastStatus(status, COMPLETED)) void dispatch(forceGetUserRanks(userId));
    if (status !== LEADER_APPROVED || isYouthLeader) return;
    navigation.openModal('StateDialog', {
      title: translate('adventures.survey.title'),
      variant: 'confirmation',
      message: translate('adventures.survey.message', { adventureName: adventure.adventureName ?? name }),
      actionLabel: translate('adventures.survey.action'),
      onAction: () => void openUrl(adventureSurveyLink),
      secondaryActionLabel: translate('adventures.survey.secondaryAction'),
    });
  });

  const submit = useCallback(
    (changes: RequirementChanges) => {
      // A save into the queue may begin and end between two drawings, so the notice does not wait for its flag.
      if (!online) setHasOfflineNotice(true);
      void dispatch(updateUserAdventureRequirements(userId, id, requirements, changes));
    },
    [dispatch, id, online, requirements, userId],
  );
  const toggleApproval = () => setIsApproving((isOpen) => !isOpen);
  const finishApproval = () => {
    toggleApproval();
    void dispatch(getUserAdventureRequirements(id, userId));
  };

  return (
    <Layout
      backgroundSource={generalPlainImages.texture}
      headerBackgroundColor={denColors.background}
      headerTextColor={denColors.text}
      id="adventure-details"
      isScoutScreen
      leftAction={<GoBackBtn color={denColors.text} />}
      rightAction={
        <SaveToFavorites
          advancement={title}
          color={denColors.text}
          favorite={isFavorite}
          name={name}
          onPress={() => void dispatch(setFavorites('adventures', id))}
          programCode={nightMode ? undefined : program.code}
        />
      }
      title={title}
    >
      <ScrollViewRefresh onRefresh={fetchRequirements} refProp={scrollView} refreshing={loading}>
        <AdvancementBanner
          advancement={{ ...adventure, name }}
          category={adventure.category ? translate(`adventures.category.${adventure.category}`) : undefined}
          id="adventure"
          image={adventureImages[id]}
          tint={denColors.background}
        >
          {isYouthLeader && status !== NOT_STARTED ? (
            <TvButton label={translate('myAdvancements.updateStatus')} onPress={toggleApproval} />
          ) : null}
        </AdvancementBanner>
        <ErrorMessage inline message={typeof error === 'string' ? translate(`adventures.error.${error}`) : ''} />
        <RequirementsList
          advancementType="adventure"
          forcedRequirementStatus={FORCED_STATUSES[status]}
          isTablet={isTablet}
          loading={loading}
          navigation={navigation}
          onRequirementChange={submit}
          onRetry={fetchRequirements}
          parentAdvancement={adventure as AdventureEntry}
          requirements={requirements}
        />
      </ScrollViewRefresh>
      <Modal title={translate('ranks.submittingRequirements')} type="save" visible={online && modalLoading} />
      <Modal onClose={() => setHasOfflineNotice(false)} type="saveOffline" visible={hasOfflineNotice} />
      <ApproveAdvancement
        advancementId={id}
        advancementName={name}
        advancementType="adventure"
        approved={isAboveStatus(status, APPROVED)}
        awarded={status === AWARDED}
        completionDate={adventure.dateCompleted ? toDate(adventure.dateCompleted.slice(0, 10)) : null}
        onClose={toggleApproval}
        onSuccess={finishApproval}
        visible={isApproving}
        youthName={youthName}
        youthUserId={userId}
      />
    </Layout>
  );
};

/** One adventure of the viewed scout: how far it is, and its requirements to work on. */
export const AdventureDetails = () => {
  const id = Number(useRouteParams('AdventureDetails').id);
  return <Details id={id} key={id} />;
};
