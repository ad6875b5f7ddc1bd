/*
 * Shows a duration as padded hours, minutes and seconds, taken from the time left until `endTime`
 * or from a fixed number of seconds. `read` makes the three strings, which are kept in state so
 * that a timer can replace them once a second while counting down.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View, useWindowDimensions } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { AppText } from '../library/app-text';
import { Icon } from '../library/icon';
import { responsiveSize } from '../library/responsive-size';
import { useAppTheme } from '../library/use-app-theme';
import { difference, secondsToTimeObject, timeObjectStringify } from './time-functions';

export interface TimeProps {
  endTime?: Date;
  /** A fixed duration in seconds, used without `endTime`. */
  time?: number;
  /**
   * Has an effect only together with `endTime`. A fixed `time` does not run.
   */
  countDown?: boolean;
  icon?: boolean;
  color?: string;
  size?: number;
  style?: StyleProp<ViewStyle>;
}

/**
 * The icon is 4 larger than the digits, so a size of 12 gives an icon of 16.
 */
export const timeStyles = (color: string, size: number, gap: number) =>
  StyleSheet.create({
    text: { color, fontSize: size },
    separator: { color, fontSize: size, marginHorizontal: 3 },
    icon: { color, fontSize: size + 4, marginRight: gap },
  });

// A count-down that has run out stays at zero.
const read = (endTime?: Date, time?: number) => timeObjectStringify(secondsToTimeObject(endTime ? Math.max(0, difference(endTime)) : time));

/** A duration as hours, minutes and seconds, fixed or counting down. */
export const Time = ({ endTime, time, countDown = false, icon = false, color, size, style }: TimeProps) => {
  const { TEXT } = useAppTheme();
  const { width } = useWindowDimensions();
  const [shown, setShown] = useState(() => read(endTime, time));
  useEffect(() => {
    if (!countDown || !endTime) return undefined;
    // Each tick computes the rest from the clock again instead of subtracting one, so late ticks
    // do not add up to an error.
    const timer = setInterval(() => setShown(read(endTime, time)), 1000);
    return () => clearInterval(timer);
  }, [countDown, endTime, time]);

  const styles = timeStyles(color ?? TEXT, size ?? responsiveSize(12, width), responsiveSize(5, width));
  return (
    <View style={[{ flexDirection: 'row', alignItems: 'center' }, style]}>
      {icon ? <Icon name="schedule" style={styles.icon} /> : null}
      <AppText style={styles.text}>{shown.hours}</AppText>
      <AppText style={styles.separator}>:</AppText>
      <AppText style={styles.text}>{shown.minutes}</AppText>
      <AppText style={styles.separator}>:</AppText>
      <AppText style={styles.text}>{shown.seconds}</AppText>
    </View>
  );
};
