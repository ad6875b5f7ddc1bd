/*
 * Shows a status message in a bar with a coloured left edge, and hides itself once one of its
 * buttons is pressed. The variant picks the icon and a base colour, which is adjusted for contrast
 * against the surface before the border, icon and title use it. Visibility is local state that
 * starts as true and has no way back, so a closed banner reappears only when it is mounted anew,
 * not when its message changes.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { ViewStyle } from 'react-native';
import { ICON_NAMES_FOR_VARIANTS } from '../constants/variants';
import type { StatusVariant } from '../constants/variants';
import { kitText } from '../texts';
import { useStyleSheet } from '../theme/style-sheets';
import { useTvThemeMode } from '../theme/theme-provider';
import type { TvTheme } from '../theme/types';
import { TvSubtitle2, TvText } from '../typography';
import { readableColor } from '../utils/colors';
import { variantColor } from '../utils/variant-color';
import { TvButton } from './tv-button';
import { TvIcon } from './tv-icon';

interface TvBannerAlertProps {
  message: string;
  variant?: StatusVariant;
  title?: string;
  onAction?: () => void;
  actionLabel?: string;
  onSecondaryAction?: () => void;
  secondaryActionLabel?: string;
}

/**
 * The negative margin around the actions cancels the outer margin that each TvButton brings.
 * Because the row is reversed, the action button, rendered first, sits at the far end with the
 * secondary button before it.
 */
const createStyles = ({ colors, singleSpace, spacing, iconSize, fontSizes }: TvTheme) => ({
  banner: {
    backgroundColor: colors.surface,
    borderRadius: 0,
    paddingVertical: singleSpace,
    marginBottom: singleSpace,
    borderLeftWidth: singleSpace,
  } as ViewStyle,
  content: { flexDirection: 'row', paddingVertical: singleSpace, paddingHorizontal: spacing(2) } as ViewStyle,
  // Aligns the icon with the first line of text.
  icon: { marginTop: -((iconSize - fontSizes.large) / 2 - 2), justifyContent: 'flex-start' } as ViewStyle,
  texts: { flex: 1 } as ViewStyle,
  title: { marginLeft: singleSpace },
  message: { marginLeft: singleSpace, marginRight: spacing(2) },
  actions: { flexDirection: 'row-reverse', alignItems: 'flex-start', marginVertical: -singleSpace } as ViewStyle,
});

export const TvBannerAlert = ({
  message,
  variant = 'informative',
  title = '',
  onAction,
  actionLabel = kitText('gotIt'),
  onSecondaryAction,
  secondaryActionLabel = kitText('dismiss'),
}: TvBannerAlertProps) => {
  const theme = useTvThemeMode();
  const styles = useStyleSheet(theme, createStyles);
  const [isVisible, setIsVisible] = useState(true);
  // This return has to stay below the hooks, because React needs the same hooks on every render.
  if (!isVisible) return null;
  // Icons need less contrast than text.
  const color = readableColor(variantColor(theme, variant), theme.colors.surface, 3);
  const icon = ICON_NAMES_FOR_VARIANTS[variant];
  // The caller's handler runs before the banner closes, so a handler that throws leaves it open. A
  // promise it returns isn't awaited. Without a handler, the press just closes the banner.
  const thenClose = (handler?: () => void) => () => {
    handler?.();
    setIsVisible(false);
  };
  return (
    <View style={[styles.banner, { borderLeftColor: color }]} role="alert">
      <View style={styles.content}>
        {icon ? <TvIcon name={icon} color={color} containerStyle={styles.icon} /> : null}
        <View style={styles.texts}>
          {title ? (
            <TvSubtitle2
              color={readableColor(variant === 'loading' ? theme.colors.informative : color, theme.colors.surface)}
              style={styles.title}
            >
              {title}
            </TvSubtitle2>
          ) : null}
          <TvText style={styles.message}>{message}</TvText>
        </View>
      </View>
      <View style={styles.actions}>
        {onAction ? <TvButton mode="text" size="small" capitalize={false} label={actionLabel} onPress={thenClose(onAction)} /> : null}
        <TvButton mode="text" size="small" capitalize={false} label={secondaryActionLabel} onPress={thenClose(onSecondaryAction)} />
      </View>
    </View>
  );
};
