/** Keeps the markup and makes line breaks visible. */
export const extractLineBreak = (text: string | null | undefined): string => (text ?? '').replace(/\r\n|\r|\n|\\n/g, '<br/>');
