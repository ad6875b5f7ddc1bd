import type { dayColors } from './day-colors';
import type { nightColors } from './night-colors';

type DayKey = keyof typeof dayColors;
type NightKey = keyof typeof nightColors;

/** Names in both palettes are always set. The others are set only in the light or only in the dark theme. */
export type BaseColors = Record<DayKey & NightKey, string> & Partial<Record<Exclude<DayKey, NightKey> | Exclude<NightKey, DayKey>, string>>;

/** The colours that a programme can change. If a name is missing, the base colour is used. */
export type ProgramColors = Partial<
  Record<
    | 'PROGRAM_PRIMARY'
    | 'PROGRAM_SECONDARY'
    | 'PROGRAM_TERTIARY'
    | 'PROGRAM_TEXT'
    | 'PROGRAM_TEXT_NEGATIVE'
    | 'LOGS_LEVEL_FIRST'
    | 'LOGS_LEVEL_SECOND'
    | 'LOGS_LEVEL_THIRD'
    | 'LOGS_PROGRESS'
    | 'LOGS_TENT'
    | 'ADVENTURES_BACKGROUND_PRIMARY'
    | 'ADVENTURES_BACKGROUND_SECONDARY'
    | 'TAB_BACKGROUND_COLOR'
    | 'TAB_TEXT_COLOR'
    | 'TAB_BORDER_COLOR'
    | 'TAB_ICON_COLOR'
    | 'HEADER_BACKGROUND'
    | 'HEADER_TEXT'
    | 'NUMBER_PICKER_ADD'
    | 'NUMBER_PICKER_SUBSTRACT',
    string
  >
>;

export type ProgramColorTable = Readonly<Partial<Record<string, ProgramColors>>>;
export type ColorTable = Readonly<Partial<Record<string, string>>>;

export interface Palette extends BaseColors, Omit<ProgramColors, keyof BaseColors> {
  /** Colours by advancement status. */
  STATUS_COLORS: ColorTable;
  programColors: ProgramColorTable;
  /** The colours of each den's badge, by the den's name in upper snake case. RANK_FONT_COLORS contains the text colours. */
  RANK_COLORS: ColorTable;
  RANK_FONT_COLORS: ColorTable;
}
