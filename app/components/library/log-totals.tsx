/*
 * Shows one total of a log behind a feature flag: a title that names the unit, and the amount in
 * large type below it. Any earlier entries of `total` are ignored.
 */
import { StyleSheet, View } from 'react-native';
import type { StyleProp, TextStyle } from 'react-native';
import type { FlagKeys } from 'app/config/feature-flags';
import { useTranslate } from 'app/i18n/utils-provider';
import { Flag } from '../flags';
import { AppText } from './app-text';
import type { AppTextSize } from './app-text';
import { useAppTheme } from './use-app-theme';

export interface LogTotalsProps {
  /** The last one is the log's main total. */
  total: readonly { unit: string; amount: number }[];
  amountStyle?: StyleProp<TextStyle>;
  titleSize?: AppTextSize;
  flag?: FlagKeys;
}

const TOTAL_FLAG = ['advancements', 'logs', 'total'] as const;

export const LogTotals = ({ total, amountStyle, titleSize = 'medium', flag = TOTAL_FLAG }: LogTotalsProps) => {
  const translate = useTranslate();
  const { TEXT_DARKEN } = useAppTheme();
  // An empty list has no last entry, so the amount becomes 0. The empty unit then skips its
  // translation, because `unit &&` stops there. The fixed amount of 2 in that translation keeps
  // the title's wording independent of the real total.
  const { unit, amount } = total.at(-1) ?? { unit: '', amount: 0 };
  return (
    <Flag name={flag}>
      <View>
        <AppText size={titleSize} style={{ color: TEXT_DARKEN }} textTransform="upperCase">
          {translate('global.totalWithUnit', { unit: unit && translate(`global.${unit}`, { amount: 2 }) })}
        </AppText>
        <AppText bold style={[styles.amount, { color: TEXT_DARKEN }, amountStyle]}>
          {amount}
        </AppText>
      </View>
    </Flag>
  );
};

const styles = StyleSheet.create({ amount: { fontSize: 42, lineHeight: 52 } });
