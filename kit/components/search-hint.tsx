/*
 * Draws one row of a suggestion list and makes the matching part of its text stand out. The row
 * keeps no state: the parent says whether it is selected, and a press hands the text and its index
 * back through the callback.
 */
import { Pressable } from 'react-native';
import type { ViewStyle } from 'react-native';
import { TvBodyText } from '../typography';
import { breakInto } from '../utils/text';

interface HintProps {
  query: string;
  hintIndex: number;
  text: string;
  onSelect: (text: string, hintIndex: number) => void;
  selected?: boolean;
  styles: { hint: ViewStyle; pickedHint: ViewStyle };
}

/** A search suggestion, with the part that matches the query highlighted. */
export const Hint = ({ query, hintIndex, text, onSelect, selected = false, styles }: HintProps) => {
  // When breakInto finds nothing to split, the whole text becomes a single piece. The index -1
  // equals no piece's index, so nothing is highlighted.
  const { pieces, matchIndex } = breakInto(text, query) ?? { pieces: [text], matchIndex: -1 };
  return (
    <Pressable
      onPress={() => onSelect(text, hintIndex)}
      style={[styles.hint, selected && styles.pickedHint]}
      accessibilityRole="menuitem"
      accessibilityLabel={text}
      aria-selected={selected}
    >
      {pieces.map((piece, index) =>
        piece ? (
          <TvBodyText key={index} variant={index === matchIndex ? 'text' : 'informative'} style={PIECE}>
            {piece}
          </TvBodyText>
        ) : null,
      )}
    </Pressable>
  );
};

// Keeps the spaces at the start and end of each piece.
const PIECE = { whiteSpace: 'pre' } as object;
