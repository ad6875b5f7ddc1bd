import { useCallback, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { fitText } from './fit-text';

/**
 * Returns the font size at which no word is split, and the handler that measures the available width. Attach the handler
 * to a view whose width doesn't depend on the text.
 */
export const useWholeWords = (text: string, fontSize: number): [number, (event: LayoutChangeEvent) => void] => {
  const [width, setWidth] = useState(Infinity);
  const measure = useCallback(
    ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
      // Saves the width only if the text is too long, because nearly every text fits and then needn't render again. A
      // hidden text has no width.
      const isTight = layout.width > 0 && fitText(text, fontSize, layout.width) < fontSize;
      setWidth(isTight ? layout.width : Infinity);
    },
    [fontSize, text],
  );
  return [fitText(text, fontSize, width), measure];
};
