import { useCallback, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { fitText } from './fit-text';

/**
 * The size at which no word is broken in the measured width, and the handler that measures it.
 * That one belongs on a view whose width doesn't follow its text.
 */
export const useWholeWords = (text: string, fontSize: number): [number, (event: LayoutChangeEvent) => void] => {
  const [width, setWidth] = useState(Infinity);
  const measure = useCallback(
    ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
      // Nearly every text fits and isn't drawn a second time; a hidden one has no width.
      const isTight = layout.width > 0 && fitText(text, fontSize, layout.width) < fontSize;
      setWidth(isTight ? layout.width : Infinity);
    },
    [fontSize, text],
  );
  return [fitText(text, fontSize, width), measure];
};
