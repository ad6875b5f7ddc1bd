import { createContext, useCallback, useContext, useMemo } from 'react';
import type { ReactNode } from 'react';
import { withBenchmark } from 'app/services/benchmarks';
import type { FormatDate, FormatTime, Translate } from './formatter';
import { FormatterContext } from './localisation';

export interface Utils {
  translate: Translate;
  formatDate: FormatDate;
  formatTime: FormatTime;
  withBenchmark: typeof withBenchmark;
}

export const UtilsContext = createContext<Utils>({} as Utils);
export const UtilsConsumer = UtilsContext.Consumer;

/** The value stays the same until the language changes, so that its consumers don't render again without need. */
export const UtilsProvider = ({ children }: { children?: ReactNode }) => {
  const { translate, formatDate, formatTime } = useContext(FormatterContext);
  const utils = useMemo(() => ({ translate, formatDate, formatTime, withBenchmark }), [translate, formatDate, formatTime]);
  return <UtilsContext.Provider value={utils}>{children}</UtilsContext.Provider>;
};

export const useUtils = (): Utils => useContext(UtilsContext);
export const useTranslate = (): Translate => useUtils().translate;
export const useFormatDate = (): FormatDate => useUtils().formatDate;
/** For date fields. They show day and month in the same order as all other dates, whatever the device's settings. */
export const useFormatFieldDate = (): ((date: Date | null) => string) => {
  const formatDate = useFormatDate();
  return useCallback((date) => (date ? formatDate(date) : ''), [formatDate]);
};
export const useFormatTime = (): FormatTime => useUtils().formatTime;
export const useBenchmark = (name: string, key: string, keyLabel?: string) => useUtils().withBenchmark(name, key, keyLabel, false);
