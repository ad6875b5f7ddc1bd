/** Whether a request went out: a rejection or the answer `false` says that it did not. */
export const wasSent = async (sending: unknown): Promise<boolean> => {
  try {
    return (await sending) !== false;
  } catch {
    // The caller tells the user why; here only the text must not be lost.
    return false;
  }
};
