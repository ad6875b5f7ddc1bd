import type { dayColors } from './day-colors';
import type { nightColors } from './night-colors';

type DayKey = keyof typeof dayColors;
type NightKey = keyof typeof nightColors;

/** Names that both palettes hold are always there; the others only by day or by night. */
export type BaseColors = Record<DayKey & NightKey, string> & Partial<Record<Exclude<DayKey, NightKey> | Exclude<NightKey, DayKey>, string>>;

/** What a programme colours differently. A missing name leaves the base colour as it is. */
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
  /** Advancement status to colour. */
  STATUS_COLORS: ColorTable;
  programColors: ProgramColorTable;
  /** Den in upper snake case to the colour of its badge, and of the text on it. */
  RANK_COLORS: ColorTable;
  RANK_FONT_COLORS: ColorTable;
}
