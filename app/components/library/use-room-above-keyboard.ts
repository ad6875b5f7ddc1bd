import { useCallback, useEffect, useRef, useState } from 'react';
import { Keyboard, type KeyboardEvent, type View } from 'react-native';

interface Room {
  /** How much of the container's foot the keyboard covers. */
  covered: number;
  /** What is left above it. */
  height?: number;
}

const ALL: Room = { covered: 0 };

/** iOS tells beforehand, so that both move together; Android only afterwards. */
const SHOWS = ['keyboardWillShow', 'keyboardWillChangeFrame', 'keyboardDidShow'] as const;
const HIDES = ['keyboardWillHide', 'keyboardDidHide'] as const;

/**
 * What the keyboard leaves of a container at the foot of the screen. It is measured where the container stands: a frame
 * that has made room already, or a tab bar beneath, needs nothing more.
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
    // In a browser the page itself makes room, and there are no measures.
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
