import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TvCaption } from 'kit';

export interface SampleProps {
  title: string;
  children?: ReactNode;
  /** Lays the variants side by side. */
  row?: boolean;
}

/** One state of a component, with its name above it. */
export const Sample = ({ title, children, row = false }: SampleProps) => (
  <View style={styles.sample}>
    <TvCaption style={styles.title}>{title}</TvCaption>
    <View style={row && styles.row}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  sample: { marginBottom: 24 },
  title: { marginBottom: 8, opacity: 0.9 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
});
