/*
 * Shows the comments of one requirement in a modal window that slides up. It has no prop for being
 * open: it is open while it is mounted, and onClose asks the parent to remove it. Each comment
 * action passes through a wrapper that catches its failure and shows the message on top of the
 * sheet, and the remaining props go to TvRequirementComments as they are.
 */
import { useState } from 'react';
import type { ReactNode } from 'react';
import { KeyboardAvoidingView, Pressable, View } from 'react-native';
import { Portal } from 'react-native-paper';
import { kitText } from '../texts';
import { getBottomInset } from '../utils/window';
import { CommentFailure } from './comment-failure';
import { WatchedScrollView } from './drawn-as-seen';
import { PopupWindow } from './popup-window';
import { TvButton } from './tv-button';
import { TvRequirementComments } from './tv-requirement-comments';
import type { RequirementStyles } from './requirement-styles';
import type { CommentActions, Requirement, RequirementComment } from './requirement-types';

interface CommentsSheetProps extends CommentActions {
  requirement: Requirement;
  comments: RequirementComment[];
  loading: boolean;
  notice?: ReactNode;
  renderPhotos: boolean;
  viewerMemberId: number | null;
  onClose: () => void;
  styles: RequirementStyles;
}

/**
 * The actions whose failures the sheet catches. A new action must be added here by hand: otherwise
 * it reaches the panel without the wrapper, and the cast below keeps the compiler from noticing.
 */
const ACTIONS = ['onPostComment', 'onPostPhoto', 'onEditComment', 'onDeleteComment', 'onDeletePhoto'] as const;

export const RequirementCommentsSheet = ({ requirement, onClose, styles, ...panelProps }: CommentsSheetProps) => {
  const [failure, setFailure] = useState<string | null>(null);
  /** Shows failures inside the sheet, because the page's own dialogs would open behind it. */
  const watched =
    (action: (...input: never[]) => unknown) =>
    async (...input: never[]) => {
      try {
        // The await is needed. Without it a rejected promise would leave this function before the
        // catch could see it.
        return await action(...input);
      } catch (error) {
        // Null means no failure, so an empty message still opens the failure notice. The panel
        // gets false instead of an exception.
        setFailure(error instanceof Error ? error.message : '');
        return false;
      }
    };
  // Has the same keys as the original actions and is spread after panelProps below, so the wrapped
  // versions replace them.
  const actions = Object.fromEntries(ACTIONS.map((name) => [name, watched(panelProps[name])])) as unknown as CommentActions;
  return (
    <PopupWindow accessibilityLabel={kitText('comments')} animationType="slide" onRequestClose={onClose} statusBarTranslucent>
      {/* A modal window needs its own portal, or the photo viewer would open behind it. */}
      <Portal.Host>
        <KeyboardAvoidingView style={styles.sheet} behavior="padding">
          <Pressable style={styles.sheetTop} onPress={onClose} accessible={false} tabIndex={-1}>
            <TvButton mode="outlined" size="small" iconName="close" label={kitText('close')} onPress={onClose} />
          </Pressable>
          <WatchedScrollView style={styles.sheetContainer} contentContainerStyle={styles.sheetContent} keyboardShouldPersistTaps="handled">
            <TvRequirementComments {...panelProps} {...actions} requirementId={requirement.id} requirementName={requirement.name} />
            <View style={{ height: getBottomInset() }} />
          </WatchedScrollView>
          {failure === null ? null : <CommentFailure message={failure} onClose={() => setFailure(null)} />}
        </KeyboardAvoidingView>
      </Portal.Host>
    </PopupWindow>
  );
};
