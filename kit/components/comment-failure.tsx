import { ScrollView, StyleSheet } from 'react-native';
import { useTvThemeMode } from '../theme/theme-provider';
import { TvBodyText } from '../typography';
import { PopupWindow } from './popup-window';
import { TvCardAlert } from './tv-card-alert';

interface CommentFailureProps {
  message: string;
  onClose: () => void;
}

/** Says why a comment was refused. The comments sheet is a modal window, so only another modal can open above it. */
export const CommentFailure = ({ message, onClose }: CommentFailureProps) => {
  const { alpha } = useTvThemeMode();
  return (
    <PopupWindow animationType="fade" onRequestClose={onClose} statusBarTranslucent>
      <ScrollView style={{ backgroundColor: alpha('#000000', 0.5) }} contentContainerStyle={styles.page}>
        <TvCardAlert visible variant="error" onAction={onClose}>
          <TvBodyText>{message}</TvBodyText>
        </TvCardAlert>
      </ScrollView>
    </PopupWindow>
  );
};

const styles = StyleSheet.create({ page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' } });
