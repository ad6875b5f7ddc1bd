import XDate from 'xdate';

/** Language of the month calendar; its built-in English has the empty name. */
export const setCalendarLocale = (language: string): void => {
  XDate.defaultLocale = language === 'en' ? '' : language;
};
