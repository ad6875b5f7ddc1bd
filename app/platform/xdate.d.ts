declare module 'xdate' {
  /** The date library of the month calendar. Its settings decide the calendar's language. */
  const XDate: { defaultLocale: string; locales: Record<string, object> };
  export default XDate;
}
