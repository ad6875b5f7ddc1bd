import { StyleSheet, View } from 'react-native';
import { TvButton, TvFlatCard, TvIcon, TvText } from 'kit';
import { useTvThemeMode } from 'kit/theme/theme-provider';
import { readableColor } from 'kit/utils/colors';
import { useTranslate } from 'app/i18n/utils-provider';

interface ReadFailureProps {
  message: string;
  onRetry: () => void;
}

/** Reports a failed read and offers a retry. Shown next to older data, or instead of data that was never read. */
export const ReadFailure = ({ message, onRetry }: ReadFailureProps) => {
  const translate = useTranslate();
  const { colors } = useTvThemeMode();
  return (
    <View role="alert">
      <TvFlatCard
        left={<TvIcon color={readableColor(colors.error, colors.surface, 3)} name="error-outline" />}
        right={<TvButton label={translate('global.tryAgain')} mode="text" onPress={onRetry} size="small" />}
        style={styles.card}
      >
        <TvText>{message}</TvText>
      </TvFlatCard>
    </View>
  );
};

const styles = StyleSheet.create({ card: { borderRadius: 12, paddingVertical: 8, paddingHorizontal: 4 } });
