import { useMemo } from 'react';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { useStyleSheet } from '../theme/style-sheets';
import { useTvThemeMode } from '../theme/theme-provider';
import { TvBodyText, TvCaption } from '../typography';
import { statusColors, statusIcon } from '../utils/status-look';
import { readableColor } from '../utils/colors';
import { TvAccordion } from './tv-accordion';
import { TvCircleLabel } from './tv-circle-label';
import { TvIcon } from './tv-icon';
import { createRequirementStyles } from './requirement-styles';

export interface RequirementInfo {
  number?: string | null;
  status: string;
  dateCompleted?: string | null;
  dateAwarded?: string | null;
  dateEarned?: string | null;
}

interface TvRequirementGroupProps {
  info: RequirementInfo;
  children?: ReactNode;
  statusLabelTransform?: (status: string) => string;
  left?: ReactNode;
  right?: ReactNode;
  subheader?: ReactNode;
  actionBar?: ReactNode;
  footer?: ReactNode;
  bodyStyle?: StyleProp<ViewStyle>;
}

/** "3(c)" is the third requirement's part c: 3 goes into the circle, c beside it. */
export const splitNumber = (number: string | null | undefined): { label: string; suffix: string } => {
  const [label = '', suffix = ''] = String(number ?? '').match(/\d+|[a-z]+/gi) ?? [];
  return { label, suffix };
};

const keepStatus = (status: string) => status;

export const TvRequirementGroup = ({
  info,
  children,
  statusLabelTransform = keepStatus,
  left,
  right,
  subheader,
  actionBar,
  footer,
  bodyStyle,
}: TvRequirementGroupProps) => {
  const theme = useTvThemeMode();
  const styles = useStyleSheet(theme, 'requirement', createRequirementStyles);
  const { number, status } = info;

  const headerLeft = useMemo(() => {
    const { label, suffix } = splitNumber(number);
    // Rings and icons need less contrast than text.
    const color = readableColor(statusColors(theme, status).color, theme.colors.surface, 3);
    const textColor = readableColor(color, theme.colors.surface);
    return (
      <View style={styles.cardLeft}>
        <TvCircleLabel label={label} color={textColor} circleColor={color} />
        {suffix ? (
          <TvBodyText color={textColor} style={styles.suffix}>
            {suffix}
          </TvBodyText>
        ) : null}
        {left}
      </View>
    );
  }, [left, number, status, styles, theme]);

  const headerRight = useMemo(() => {
    const icon = statusIcon(theme, status);
    const date = info.dateAwarded || info.dateCompleted || info.dateEarned;
    return (
      <View style={styles.cardRight}>
        {right}
        <View style={styles.status}>
          <View style={styles.statusRow}>
            <TvCaption>{statusLabelTransform(status)}</TvCaption>
            {icon ? (
              <TvIcon
                name={icon}
                size={theme.fontSizes.big}
                color={readableColor(statusColors(theme, status).color, theme.colors.surface, 3)}
              />
            ) : null}
          </View>
          {date ? (
            <TvCaption color={readableColor(theme.colors.secondaryText, theme.colors.surface)}>{date}</TvCaption>
          ) : null}
        </View>
      </View>
    );
  }, [info, right, status, statusLabelTransform, styles, theme]);

  return (
    <TvAccordion headerLeft={headerLeft} headerRight={headerRight} style={styles.card} bodyStyle={[styles.cardBody, bodyStyle]}>
      {subheader}
      {children}
      {actionBar}
      {footer}
    </TvAccordion>
  );
};
