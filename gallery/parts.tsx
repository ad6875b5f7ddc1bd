import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TvCaption } from 'kit';

/** A placeholder for pictures that a service would send. */
export const PICTURE = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 90 90"><path fill="#9BCBEB" d="M0 0h90v90H0z"/><path fill="#0D7549" d="m0 90 32-52 18 26 12-16 28 42z"/><circle fill="#FDC116" cx="68" cy="22" r="10"/></svg>',
)}`;

export interface SampleProps {
  title: string;
  children?: ReactNode;
  /** Shows the variants side by side. */
  row?: boolean;
}

/** One state of a component, with its name above. */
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
