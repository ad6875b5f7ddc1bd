import type { AppTheme } from 'app/utils/theme/get-app-theme';

/** The main colour of a programme. Programmes without their own colours use the organisation's. */
export const primaryColorOf = ({ programColors, PRIMARY }: AppTheme, programCode: string): string =>
  (programColors[programCode] ?? programColors.none)?.PROGRAM_PRIMARY ?? PRIMARY;

export type LevelName = 'FIRST' | 'SECOND' | 'THIRD';

/** The colour of a log level, with the same fallback. */
export const levelColorOf = ({ programColors, PRIMARY }: AppTheme, programCode: string, level: LevelName): string =>
  (programColors[programCode] ?? programColors.none)?.[`LOGS_LEVEL_${level}`] ?? PRIMARY;
