const listeners: (() => boolean)[] = [];

/** Asks the latest listener first, as phones do. A key that is held down to close a popup must not also reach the screen below. */
const ask = (event: KeyboardEvent): void => {
  if (event.key !== 'Escape' || event.repeat || event.defaultPrevented) return;
  if ([...listeners].reverse().some((listener) => listener())) event.preventDefault();
};

/** Keyboards have no back key, so Escape replaces it. */
export const onBackAction = (listener: () => boolean): (() => void) => {
  if (listeners.length === 0) document.addEventListener('keydown', ask);
  listeners.push(listener);
  return () => {
    const position = listeners.indexOf(listener);
    if (position >= 0) listeners.splice(position, 1);
    if (listeners.length === 0) document.removeEventListener('keydown', ask);
  };
};
