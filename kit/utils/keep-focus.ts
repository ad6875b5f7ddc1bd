/** For the browser: pressing a view with these props doesn't take the focus from a field. */
export const KEEP_FOCUS = { onMouseDown: (event: { preventDefault: () => void }) => event.preventDefault() } as object;
