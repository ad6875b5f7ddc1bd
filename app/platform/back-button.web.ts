import type { ConnectBackButton } from './back-button.types';

/** The number of entries that the application has added to the browser's history below the current one. */
const readPosition = (): number => (history.state as { position?: number } | null)?.position ?? 0;

const pressEscape = (type: 'keydown' | 'keyup'): void => {
  document.body.dispatchEvent(new KeyboardEvent(type, { key: 'Escape', bubbles: true, cancelable: true }));
};

/** Popups already close when the user presses Escape. They keep the event from the window, or prevent its default action. */
const closePopup = (): boolean => {
  let isHandled = true;
  const note = ({ defaultPrevented }: Event): void => {
    isHandled = defaultPrevented;
  };
  window.addEventListener('keydown', note);
  pressEscape('keydown');
  window.removeEventListener('keydown', note);
  pressEscape('keyup');
  return isHandled;
};

export const connectBackButton: ConnectBackButton = ({ countSteps, goBack }) => {
  let position = readPosition();
  let hasPressed = false;
  // One entry more than steps, because a popup may be open above the screen.
  const isShort = (): boolean => position < countSteps() + 1;
  /** Browsers skip entries that a page adds before the user has pressed anything, also after a press of Back. */
  const addMissing = (): void => {
    while (hasPressed && isShort()) {
      position += 1;
      history.pushState({ position }, '');
    }
  };

  window.addEventListener('popstate', () => {
    const left = position;
    position = readPosition();
    if (position >= left) return;
    hasPressed = false;
    if (!closePopup() && !goBack()) {
      // On a first screen, this skips the entries that the application's own back buttons have left.
      history.go(-(position || 1));
    } else if (isShort()) {
      // Only a popup was closed, or it has to stay, so the entry is still needed.
      history.go(left - position);
    }
  });
  const onPress = ({ isTrusted }: Event): void => {
    if (!isTrusted) return;
    hasPressed = true;
    addMissing();
  };
  ['click', 'keydown'].forEach((press) => window.addEventListener(press, onPress, true));
  return addMissing;
};
