/*
 * Passes the language from the settings to everything that shows texts: the formatter context, the
 * kit, the month names and the calendar. Some of these keep the language outside React, so they
 * are set by calls and not through props.
 */
import { createContext, Fragment, useEffect, useMemo } from 'react';
import type { ReactNode } from 'react';
import { useSelector } from 'react-redux';
import { setCalendarLocale } from 'app/platform/calendar-locale';
import { setMonthNames } from 'app/utils/dates';
import { createFormatter } from './formatter';
import type { Formatter } from './formatter';
import { setKitTexts } from 'kit/texts';
import { setSentenceCase } from 'kit/utils/text';
import { kit as spanishKit } from './es/kit';
import { defaultLocale } from './translations';

export { availableLocales, defaultLocale, flattenTranslations, formatLocale, getDeviceLanguage, getTranslations } from './translations';

/** The formatter for the current language. It is created once per change of the language settings. */
export const FormatterContext = createContext<Formatter>(createFormatter(defaultLocale));

interface LanguageSettings {
  settings?: { app?: { language?: { locale: string } } };
}

const selectLanguageSettings = ({ settings }: LanguageSettings) => settings?.app?.language;

export const IntlProviderWrapper = ({ children }: { children?: ReactNode }) => {
  // Until the settings hold a language, the default applies.
  const language = useSelector(selectLanguageSettings)?.locale ?? defaultLocale;
  // The setters run while rendering, before the children do. In an effect they would come too late
  // for the children's first render in the new language.
  const formatter = useMemo(() => {
    const isSpanish = language.startsWith('es');
    const kitTexts = isSpanish ? spanishKit : undefined;
    setSentenceCase(isSpanish);
    setKitTexts(kitTexts);
    // For other languages this passes undefined, so that the Spanish names don't stay after a
    // switch.
    setMonthNames(kitTexts?.months);
    return createFormatter(language);
  }, [language]);
  useEffect(() => setCalendarLocale(language), [language]);
  return (
    <FormatterContext.Provider value={formatter}>
      {/* A new language mounts everything below again, so that no text stays in the old language. */}
      <Fragment key={language}>{children}</Fragment>
    </FormatterContext.Provider>
  );
};
