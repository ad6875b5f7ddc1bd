import { useCallback, useEffect, useMemo, useState } from 'react';
import type { CommentActions } from 'kit/components/requirement-types';
import { isEnabled } from 'app/config/feature-flags';
import { useTranslate } from 'app/i18n/utils-provider';
import { useNavigate } from 'app/services/navigation-ref';
import { canFetch } from 'app/state/read-guard';
import {
  addAdvancementsComment,
  addAdvancementsCommentFile,
  deleteAdvancementsComment,
  deleteAdvancementsFile,
  getAdvancementsComments,
  updateAdvancementsComment,
} from 'app/state/advancements/thunks';
import type { AdvancementEntry, AdvancementType } from 'app/state/advancements/types';
import { useAppDispatch, useAppSelector, useSignedInId, useViewedScoutId } from 'app/state/hooks';
import type { AppThunk } from 'app/state/types';
import { isNilOrEmpty } from 'app/utils/records';

const isPositive = (value: unknown): boolean => typeof value === 'number' && value > 0;

/** Comments belong to one version of an advancement, or to one award of the scout. */
export const canComment = (advancementType: string, { userAwardId, versionId }: Partial<AdvancementEntry>): boolean =>
  isPositive(advancementType === 'award' ? userAwardId : versionId);

interface RequirementComments {
  /** For the panel on the page. Errors open a dialog. */
  panelActions: CommentActions;
  /** For the sheets, which would cover a dialog. Errors reject the promise, and the sheet shows their message. */
  sheetActions: CommentActions;
  /** True while this advancement's comments are being read. The state's flag also counts the reads of the screens below. */
  isReading: boolean;
  /** True once a read has ended, even if it has failed. */
  wasTried: boolean;
  /** Reads the comments again. Always the same function. */
  readAgain: () => void;
}

/** Wraps the actions to tell whether one is running, so that only the place where it was started shows it. */
export const useBusyActions = (actions: CommentActions): [CommentActions, boolean] => {
  const [running, setRunning] = useState(0);
  const watched = useMemo(() => {
    const watch =
      <A extends unknown[]>(action: (...input: A) => unknown) =>
      async (...input: A) => {
        setRunning((count) => count + 1);
        try {
          return await action(...input);
        } finally {
          setRunning((count) => count - 1);
        }
      };
    return {
      onPostComment: watch(actions.onPostComment),
      onPostPhoto: watch(actions.onPostPhoto),
      onEditComment: watch(actions.onEditComment),
      onDeleteComment: watch(actions.onDeleteComment),
      onDeletePhoto: watch(actions.onDeletePhoto),
    };
  }, [actions]);
  return [watched, running > 0];
};

/** Reads the comments of an advancement and returns the actions for the comment panels. */
export const useRequirementComments = (parentAdvancement: AdvancementEntry, advancementType: AdvancementType): RequirementComments => {
  const dispatch = useAppDispatch();
  const translate = useTranslate();
  const { openModal } = useNavigate();
  const scoutId = useViewedScoutId();
  const viewerId = Number(useSignedInId());
  const { id, userAwardId, versionId } = parentAdvancement;

  const { refresh, ...actions } = useMemo(() => {
    const version = (isNilOrEmpty(versionId) ? userAwardId : versionId) as number;
    const query = advancementType === 'award' ? { userAwardId: userAwardId as number } : { versionId: versionId as number };
    const read = () => dispatch(getAdvancementsComments(scoutId, advancementType, id, query));

    /**
     * Resolves to `false` if nothing was sent, so that the user gets their text back. Photos are sent even if the device
     * seems offline.
     */
    const send = async (refuse: (message: string) => void, thunk: AppThunk<Promise<void>>, isAlwaysTried = false): Promise<boolean> => {
      const isOnline = dispatch((_, getState) => canFetch(getState()));
      const offline = translate('requirements.commentOffline');
      try {
        await dispatch(thunk);
      } catch (error) {
        // The service may have saved the comment although its answer was lost. The user doesn't wait for the list.
        void read();
        const { errorDesc, message } = (error ?? {}) as { errorDesc?: string; message?: string };
        refuse(errorDesc || (isOnline ? translate(`requirements.error.${message}`) : offline));
        return false;
      }
      if (!isOnline && !isAlwaysTried) {
        refuse(offline);
        return false;
      }
      await read();
      return true;
    };
    const commentOn = (text: string, requirementId: number | null) =>
      [viewerId, advancementType, version, requirementId, id, text, 'subject-post', Number(scoutId)] as const;

    const createActions = (refuse: (message: string) => void): CommentActions => ({
      onPostComment: (text, requirementId) => send(refuse, addAdvancementsComment(...commentOn(text, requirementId))),
      onPostPhoto: (photo, text, requirementId) => send(refuse, addAdvancementsCommentFile(...commentOn(text, requirementId), photo), true),
      onEditComment: (commentId, text) => send(refuse, updateAdvancementsComment(commentId, viewerId, version, text, 'subject-edit')),
      onDeleteComment: (commentId) => send(refuse, deleteAdvancementsComment(commentId, viewerId)),
      onDeletePhoto: (commentId, photoId) => send(refuse, deleteAdvancementsFile(commentId, photoId, viewerId), true),
    });
    return {
      panelActions: createActions((message) =>
        openModal('StateDialog', { variant: 'error', actionLabel: translate('global.ok'), message }),
      ),
      sheetActions: createActions((message) => {
        throw new Error(message);
      }),
      refresh: read,
    };
  }, [advancementType, dispatch, id, openModal, scoutId, translate, userAwardId, versionId, viewerId]);

  const online = useAppSelector(({ app }) => app.online);
  const [attempt, setAttempt] = useState(0);
  const readAgain = useCallback(() => setAttempt((count) => count + 1), []);
  // Without the version: the user may already be writing when the scout's own version replaces the catalogue's.
  const subject = `${scoutId}/${advancementType}/${id}`;
  // A new object starts a new read, also when the network returns.
  const newest = useMemo(() => ({ attempt, online, refresh, subject }), [attempt, online, refresh, subject]);
  const [ended, setEnded] = useState<typeof newest>();

  const isAllowed = canComment(advancementType, parentAdvancement);
  useEffect(() => {
    if (!isAllowed || !isEnabled('advancements.requirements.comments')) return undefined;
    let isNewest = true;
    void newest.refresh().then(() => {
      if (isNewest) setEnded(newest);
    });
    return () => {
      isNewest = false;
    };
  }, [isAllowed, newest]);

  return { ...actions, isReading: online && ended !== newest, wasTried: ended?.subject === subject, readAgain };
};
