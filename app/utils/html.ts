/** Turns line breaks into HTML and keeps the existing markup. */
export const extractLineBreak = (text: string | null | undefined): string => (text ?? '').replace(/\r\n|\r|\n|\\n/g, '<br/>');
