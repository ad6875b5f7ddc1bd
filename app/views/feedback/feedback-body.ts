/*
 * Builds the plain text of a feedback email from the answers and the sender's device data. The
 * entries are listed first, then all except the first are indented by two spaces, and a line of
 * eight spaces ends the text.
 */
import { capitalizeFirstLetter } from 'kit/utils/text';

/** The answers of one form. Each rating has its own key. */
export interface FeedbackAnswers {
  comments?: string;
  issue?: string;
  [rating: string]: string | number | undefined;
}

export interface FeedbackSender {
  deviceOs?: string;
  deviceModel?: string;
  appVersion?: string;
  userId?: string | null;
}

/**
 * Returns one string, so the caller's indentation reaches the first rating alone: three spaces
 * before `Usability`, one before `LeaderTrust`.
 */
const listContent = (ratings: readonly [string, unknown][]): string =>
  ratings.map(([name, value]) => ` ${capitalizeFirstLetter(name)}: ${String(value)} \n`).join('');

/** The text of the email to support. */
export const feedbackBody = (answers: FeedbackAnswers, sender: FeedbackSender, issueTitle: string): string => {
  // Whatever is left after comments and issue is treated as a rating.
  const { comments = '', issue, ...rest } = answers;
  const ratings = Object.entries(rest);
  const lines = [
    '',
    `Device OS: ${sender.deviceOs ?? ''}`,
    `Device Model: ${sender.deviceModel ?? ''}`,
    `App Version: ${sender.appVersion ?? ''}`,
    `Ref: ${sender.userId ?? ''}`,
    '',
    ...(issue ? [`${issueTitle}: ${issue}`] : []),
    '',
    'Comments:',
    comments,
    '',
    ratings.length > 0 ? 'Rating:' : '',
    listContent(ratings),
  ];
  const [first, ...others] = lines;
  return [first, ...others.map((line) => `  ${line}`), ' '.repeat(8)].join('\n');
};
