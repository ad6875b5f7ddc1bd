/*
 * Reports feedback as an info message to error reporting and then opens a mail with the same text,
 * so the report doesn't depend on the composer.
 */
import { SUPPORT_ADDRESS } from 'app/config/environments';
import { sendEmail } from 'app/utils/send-email';
import { captureMessage } from './error-reporting';

export const feedbackMailConfig = { recipients: [SUPPORT_ADDRESS], ccRecipients: [''], bccRecipients: [''] };

export const sendFeedbackReport = (message: string, extra: Record<string, unknown>): void =>
  captureMessage(message, { logger: 'feedback', level: 'info', extra });

/** Opens the mail composer; the user sends the mail from there. */
export const sendFeedbackEmail = (subject: string, body: string): Promise<void> => {
  const { recipients, ccRecipients, bccRecipients } = feedbackMailConfig;
  return sendEmail(recipients, { cc: ccRecipients, bcc: bccRecipients, subject, body });
};

/** Fails silently unless the caller passes `onFailure`. */
export const sendFeedback = <Result = void>(
  subject: string,
  body: string,
  onFailure?: (failure: unknown) => Result,
): Promise<Result | void> => {
  sendFeedbackReport(`[FEEDBACK] ${subject}`, { feedback: body });
  // Resolves to the result of `onFailure`, or to undefined without it. The promise rejects only if
  // the handler itself fails.
  return sendFeedbackEmail(subject, body).catch((failure: unknown) => onFailure?.(failure));
};
