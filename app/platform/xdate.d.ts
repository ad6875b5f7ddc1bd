declare module 'xdate' {
  /** The date library of the month calendar, which takes its language from here. */
  const XDate: { defaultLocale: string; locales: Record<string, object> };
  export default XDate;
}
