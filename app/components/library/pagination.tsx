/*
 * Draws a row of dots that marks the current slide by opacity alone.
 */
import { StyleSheet, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';

export interface PaginationProps {
  data: readonly unknown[];
  /**
   * Zero-based index into `data`. With a value outside the range no dot is highlighted, and all
   * stay at half opacity.
   */
  position: number;
  paginationStyle?: StyleProp<ViewStyle>;
}

/** One dot per slide, with the current one highlighted. A single slide has no dot. */
export const Pagination = ({ data, position, paginationStyle }: PaginationProps) =>
  data.length === 1 ? null : (
    <View style={[styles.container, paginationStyle]}>
      <View style={styles.dots}>
        {data.map((_, index) => (
          <View key={`slide-indicator-${index}`} style={[styles.dot, { opacity: index === position ? 1 : 0.5 }]} />
        ))}
      </View>
    </View>
  );

/**
 * A dot takes 10 + 2 * 10 = 30 of the width with its margins, so five slides need 150. The row
 * doesn't wrap.
 */
const styles = StyleSheet.create({
  container: { alignItems: 'center', justifyContent: 'center' },
  dots: { flexDirection: 'row' },
  dot: { width: 10, height: 10, borderRadius: 5, margin: 10, backgroundColor: '#FFFFFF' },
});
