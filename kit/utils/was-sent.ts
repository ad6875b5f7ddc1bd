/** Whether a request was sent. A rejection or the answer `false` means that it wasn't. */
export const wasSent = async (sending: unknown): Promise<boolean> => {
  try {
    return (await sending) !== false;
  } catch {
    // The caller reports the error. This only has to make sure that the user's text isn't lost.
    return false;
  }
};
