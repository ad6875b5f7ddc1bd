import { useEffect, useRef } from 'react';
import type { RefObject } from 'react';
import type { View } from 'react-native';

const FOCUSABLE = 'a[href], button, input, textarea, [tabindex="0"]';
const isTextField = (element: Element | null) => element?.matches('input, textarea') ?? false;

/** A window also reacts when the Escape key is released. It must not close together with the popup above it. */
const keepReleaseFromWindows = () => {
  const swallow = (event: KeyboardEvent) => {
    if (event.key !== 'Escape') return;
    event.stopPropagation();
    document.removeEventListener('keyup', swallow, true);
  };
  document.addEventListener('keyup', swallow, true);
};

const openPopups: object[] = [];

/** The Escape key closes only the popup or window that opened last. The browser's Back button does the same. */
export const useEscapeKey = (isOpen: boolean, close: () => void): void => {
  const latestClose = useRef(close);
  useEffect(() => {
    latestClose.current = close;
  });
  useEffect(() => {
    if (!isOpen) return undefined;
    openPopups.push(latestClose);
    const onKeyDown = (event: KeyboardEvent) => {
      if (event.key !== 'Escape' || openPopups.at(-1) !== latestClose) return;
      event.stopPropagation();
      keepReleaseFromWindows();
      // A key that is held down must not also close the window below.
      if (!event.repeat) latestClose.current();
    };
    document.addEventListener('keydown', onKeyDown, true);
    return () => {
      openPopups.splice(openPopups.indexOf(latestClose), 1);
      document.removeEventListener('keydown', onKeyDown, true);
    };
  }, [isOpen]);
};

/** Moves the focus into an open popup and keeps it there, closes the popup on Escape, and then returns the focus. */
export const usePopupFocus = (isOpen: boolean, popup: RefObject<View | null>, close: () => void): void => {
  useEscapeKey(isOpen, close);
  useEffect(() => {
    if (!isOpen) return undefined;
    const opener = document.activeElement as HTMLElement | null;
    const getPopup = () => popup.current as unknown as HTMLElement | null;
    // Users who are typing into the anchor keep the focus there.
    const frame = isTextField(opener) ? 0 : requestAnimationFrame(() => getPopup()?.focus({ preventScroll: true }));

    const onKeyDown = (event: KeyboardEvent) => {
      const element = getPopup();
      if (event.key !== 'Tab' || !element?.contains(document.activeElement)) return;
      const stops = [...element.querySelectorAll<HTMLElement>(FOCUSABLE)];
      const [first, last] = [stops[0], stops[stops.length - 1]];
      const edge = event.shiftKey ? first : last;
      // A popup without focusable elements, such as a loading message, has nowhere to move the focus.
      const isAtEdge = !edge || document.activeElement === edge || (event.shiftKey && document.activeElement === element);
      if (isAtEdge) {
        event.preventDefault();
        (event.shiftKey ? last : first)?.focus();
      }
    };
    document.addEventListener('keydown', onKeyDown, true);
    return () => {
      cancelAnimationFrame(frame);
      document.removeEventListener('keydown', onKeyDown, true);
      // Returning the focus to a text field would open its popup again.
      if (isTextField(opener)) return;
      const { activeElement } = document;
      if (!activeElement || activeElement === document.body || getPopup()?.contains(activeElement)) {
        opener?.focus({ preventScroll: true });
      }
    };
  }, [isOpen, popup]);
};
