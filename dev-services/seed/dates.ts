const pad = (number: number): string => String(number).padStart(2, '0');

const dayText = (date: Date): string => `${date.getFullYear()}-${pad(date.getMonth() + 1)}-${pad(date.getDate())}`;

/** The day `offset` days from today; negative for past days. */
export const day = (offset: number): string => {
  const date = new Date();
  date.setDate(date.getDate() + offset);
  return dayText(date);
};

export const today = (): string => day(0);

/** A local date and time without a time zone. */
export const moment = (offset: number, time = '19:00:00'): string => `${day(offset)}T${time}`;

export const instant = (offset: number, time = '15:00:00'): string => `${day(offset)}T${time}.000Z`;

/** The date of birth of a person who is `years` old today. */
export const bornYearsAgo = (years: number, monthAndDay: string): string => {
  const now = today();
  const year = Number(now.slice(0, 4)) - years - (monthAndDay > now.slice(5) ? 1 : 0);
  return `${year}-${monthAndDay}`;
};
