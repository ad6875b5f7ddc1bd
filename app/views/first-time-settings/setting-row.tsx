import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TvIcon, TvSubtitle2, TvText } from 'kit';
import { useTvThemeMode } from 'kit/theme/theme-provider';

/** A softer accent colour in night mode, and otherwise the blue for settings. */
export const useSettingIconColor = (): string => {
  const { dark, colors } = useTvThemeMode();
  return dark ? colors.specialAccent : colors.informative;
};

export const SettingLabel = ({ children }: { children: string }) => (
  <View accessibilityRole="header" style={styles.label}>
    <TvSubtitle2 style={styles.labelText}>{children.toUpperCase()}</TvSubtitle2>
  </View>
);

export const SettingCard = ({ children }: { children: ReactNode }) => {
  const { colors } = useTvThemeMode();
  return <View style={[styles.card, { backgroundColor: colors.surface }]}>{children}</View>;
};

interface SettingRowProps {
  icon: string;
  label: string;
  /** Lets the user press the label too, for controls as small as a radio button. */
  onPressLabel?: () => void;
  /** The control at the end of the row. */
  children?: ReactNode;
}

export const SettingRow = ({ icon, label, onPressLabel, children }: SettingRowProps) => {
  const { fontSizes } = useTvThemeMode();
  return (
    <View style={styles.row}>
      <TvIcon name={icon} color={useSettingIconColor()} size={24} />
      <TvText onPress={onPressLabel} style={[styles.rowLabel, { fontSize: fontSizes.xLarge }]}>
        {label}
      </TvText>
      {children}
    </View>
  );
};

const styles = StyleSheet.create({
  label: { marginTop: 20, marginBottom: 8, marginHorizontal: 4 },
  labelText: { marginBottom: 0 },
  card: { borderRadius: 12, marginBottom: 12, overflow: 'hidden', boxShadow: '0px 1px 4px rgba(0, 0, 0, 0.14)' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 56, paddingHorizontal: 16 },
  rowLabel: { flex: 1 },
});
