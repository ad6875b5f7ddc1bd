import { KeyboardAvoidingView, Modal, Platform, Pressable, ScrollView, View } from 'react-native';
import { Portal } from 'react-native-paper';
import { getBottomInset } from '../utils/window';
import { TvButton } from './tv-button';
import { TvRequirementComments } from './tv-requirement-comments';
import type { RequirementStyles } from './requirement-styles';
import type { CommentActions, Requirement, RequirementComment } from './requirement-types';

interface CommentsSheetProps extends CommentActions {
  requirement: Requirement;
  comments: RequirementComment[];
  loading: boolean;
  renderPhotos: boolean;
  viewerMemberId: number | null;
  onClose: () => void;
  styles: RequirementStyles;
}

export const RequirementCommentsSheet = ({ requirement, onClose, styles, ...panelProps }: CommentsSheetProps) => (
  <Modal transparent visible animationType="slide" onRequestClose={onClose} statusBarTranslucent>
    {/* A window of its own needs a portal of its own: the photo viewer would open behind it. */}
    <Portal.Host>
      <KeyboardAvoidingView style={styles.sheet} behavior={Platform.OS === 'ios' ? 'padding' : 'height'}>
        <Pressable style={styles.sheetTop} onPress={onClose} accessible={false} tabIndex={-1}>
          <TvButton mode="outlined" size="small" iconName="close" label="Close" onPress={onClose} />
        </Pressable>
        <ScrollView
          style={styles.sheetContainer}
          contentContainerStyle={styles.sheetContent}
          keyboardShouldPersistTaps="handled"
        >
          <TvRequirementComments {...panelProps} requirementId={requirement.id} requirementName={requirement.name} />
          <View style={{ height: getBottomInset() }} />
        </ScrollView>
      </KeyboardAvoidingView>
    </Portal.Host>
  </Modal>
);
