/*
 * Turns a colour name and a theme into the colours, border, shadow and weight of a button. The
 * named looks are functions of the theme, so they are worked out anew for the theme of each call.
 * `buttonLook` then adjusts label colours for readability, and `withState` adds the opacity digits
 * when the button is drawn.
 */
import type { AppTheme } from 'app/utils/theme/get-app-theme';
import { readablePair } from 'kit/utils/colors';
import { onGround } from './on-ground';

/** How a button looks. No background means transparent, no border color means no border. */
export interface ButtonLook {
  background?: string;
  label?: string;
  border?: string;
  shadow?: boolean;
  bold?: boolean;
}

/**
 * Filled looks have a shadow and a bold label. Looks that need a background without a shadow are
 * written out in the table.
 */
const filled = (background: string | undefined, label: string | undefined): ButtonLook => ({ background, label, shadow: true, bold: true });
/**
 * Label and border start with the same colour, and the background stays transparent.
 */
const outlined = (color: string | undefined): ButtonLook => ({ label: color, border: color, bold: true });

/**
 * `satisfies` checks the entries but keeps their exact keys, from which `ButtonColor` is derived.
 * A new entry therefore becomes a valid colour name without further changes.
 */
const LOOKS = {
  darkGray: (theme) => filled('#848586', theme.WHITE),
  lightGray: (theme) => filled(theme.OTHER_GRAY, theme.TEXT),
  white: (theme) => filled(theme.WHITE, theme.BLACK),
  whiteRed: (theme) => filled(theme.WHITE, theme.TREVANA_RED),
  whiteLightBlue: (theme) => ({ background: theme.WHITE, label: theme.LIGHT_BLUE, bold: true }),
  red: (theme) => filled(theme.TREVANA_RED, theme.WHITE),
  green: (theme) => filled(theme.GREEN, theme.WHITE),
  blue: (theme) => filled(theme.DARK_BLUE, theme.WHITE),
  tan: (theme) => filled(theme.TAN, theme.WHITE),
  // A programme can lack these colours, and then the background stays undefined and the button is
  // transparent.
  program: (theme) => ({ background: theme.PROGRAM_PRIMARY, label: theme.PROGRAM_TEXT_NEGATIVE, bold: true }),
  clear: (theme) => ({ label: theme.TEXT }),
  clearLightBlue: (theme) => ({ label: theme.LIGHT_BLUE, bold: true }),
  // Night mode uses white, which `buttonLook` leaves unchanged on a transparent button.
  clearProgram: (theme) => ({ label: theme.nightMode ? theme.WHITE : theme.PROGRAM_TEXT, bold: true }),
  transparent: (theme) => ({ label: theme.TEXT }),
  borderWhite: (theme) => outlined(theme.WHITE),
  whiteBorder: (theme) => ({ label: theme.WHITE, border: theme.WHITE }),
  borderGray: (theme) => ({ label: theme.GRAY, border: theme.GRAY }),
  borderLightGray: (theme) => ({ label: theme.TEXT, border: theme.LIGHT_GRAY }),
  borderGreen: (theme) => outlined(theme.GREEN),
  borderBlue: (theme) => outlined(theme.LIGHT_BLUE),
  borderRed: (theme) => ({ ...outlined(theme.TREVANA_RED), shadow: true }),
  borderProgram: (theme) => outlined(theme.nightMode ? theme.WHITE : theme.PROGRAM_PRIMARY),
  advancementPanel: (theme) => ({
    background: theme.BUTTON_BACKGROUND_ADVANCEMENT_PANEL,
    label: theme.BUTTON_LABEL_ADVANCEMENT_PANEL,
    border: theme.BUTTON_BORDER_ADVANCEMENT_PANEL,
    bold: true,
  }),
  advancementPanelSecondary: (theme) => ({
    background: theme.BUTTON_BACKGROUND_ADVANCEMENT_PANEL_SECONDARY,
    label: theme.BUTTON_LABEL_ADVANCEMENT_PANEL_SECONDARY,
    border: theme.BUTTON_BORDER_ADVANCEMENT_PANEL_SECONDARY,
    bold: true,
  }),
  filter: (theme) => ({ background: theme.BUTTON_BACKGROUND_FILTER, label: theme.TEXT }),
  filterSelected: (theme) => ({ background: theme.BUTTON_BACKGROUND_FILTER_SELECTED, label: theme.TEXT }),
  filterResults: (theme) => ({
    background: theme.BUTTON_BACKGROUND_FILTER_RESULT,
    label: theme.BUTTON_LABEL_FILTER_RESULT,
    bold: true,
  }),
} satisfies Record<string, (theme: AppTheme) => ButtonLook>;

/**
 * "custom" has no entry in the table, so `buttonLook` must handle it before the lookup.
 */
export type ButtonColor = keyof typeof LOOKS | 'custom';

export const buttonLook = (color: ButtonColor, theme: AppTheme, custom: ButtonLook): ButtonLook => {
  // Custom colours are used as given, without the readability step. Only a missing or empty label
  // colour is replaced, by the theme's text colour.
  if (color === 'custom') return { ...custom, label: custom.label || theme.TEXT };
  const look: ButtonLook = LOOKS[color](theme);
  const { background, label } = look;
  if (!label) return look;
  // The pair is spread last, so its background and label replace those of the look, while border,
  // shadow and weight remain.
  if (background) return { ...look, ...readablePair({ background, label }) };
  // White labels and borders are meant for pictures and coloured backgrounds. All others must be readable on the screen's
  // own background.
  return label === theme.WHITE ? look : { ...look, label: onGround(label, theme) };
};

/**
 * Disabled colours are half transparent. A missing colour stays missing, because the opacity digits alone aren't a valid
 * colour.
 */
export const withState = (color: string | undefined, disabled: boolean): string | undefined =>
  !color || color === 'transparent' ? color || undefined : `${color}${disabled ? '80' : 'FF'}`;
