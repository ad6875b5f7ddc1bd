import { useCallback, useEffect, useRef, useState } from 'react';
import { Keyboard, type KeyboardEvent, type View } from 'react-native';

interface Room {
  /** The height that the keyboard covers at the bottom of the container. */
  covered: number;
  /** The remaining height above the keyboard. */
  height?: number;
}

const ALL: Room = { covered: 0 };

/** iOS sends events before the keyboard moves, so that both can move together. Android only sends them afterwards. */
const SHOWS = ['keyboardWillShow', 'keyboardWillChangeFrame', 'keyboardDidShow'] as const;
const HIDES = ['keyboardWillHide', 'keyboardDidHide'] as const;

/**
 * Measures how much of a container at the bottom of the screen stays above the keyboard. It uses the container's own
 * position, so it adds no extra space if a parent has already made room or a tab bar is below.
 */
export const useRoomAboveKeyboard = (isOpen: boolean) => {
  const container = useRef<View>(null);
  const keyboardTop = useRef<number>(undefined);
  const [room, setRoom] = useState(ALL);

  const measure = useCallback((event?: KeyboardEvent) => {
    container.current?.measureInWindow((_x, y, _width, height) => {
      const covered = Math.max(0, y + height - (keyboardTop.current ?? Infinity));
      if (event) Keyboard.scheduleLayoutAnimation(event);
      setRoom(covered > 0 ? { covered, height: height - covered } : ALL);
    });
  }, []);

  useEffect(() => {
    if (!isOpen) return undefined;
    // In browsers, the page makes room itself, and `metrics` doesn't exist.
    keyboardTop.current = Keyboard.metrics?.()?.screenY;
    const follow = (isShown: boolean) => (event: KeyboardEvent) => {
      keyboardTop.current = isShown ? event.endCoordinates.screenY : undefined;
      measure(event);
    };
    const listeners = [
      ...SHOWS.map((name) => Keyboard.addListener(name, follow(true))),
      ...HIDES.map((name) => Keyboard.addListener(name, follow(false))),
    ];
    return () => listeners.forEach((listener) => listener.remove());
  }, [isOpen, measure]);

  const onLayout = useCallback(() => measure(), [measure]);
  return { container, onLayout, room };
};
