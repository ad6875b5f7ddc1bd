declare module 'xdate' {
  /** The date library of the month calendar, which takes its language from here. */
  const XDate: { defaultLocale: string };
  export default XDate;
}
