/** In a browser: pressing the view leaves the focus where it is, in the field beside it for example. */
export const KEEP_FOCUS = { onMouseDown: (event: { preventDefault: () => void }) => event.preventDefault() } as object;
