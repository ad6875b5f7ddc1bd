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

/** One proposal; what the user has typed stands out from the rest. */
export const Hint = ({ query, hintIndex, text, onSelect, selected = false, styles }: HintProps) => {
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

// Blanks at the edges of a piece belong to the text.
const PIECE = { whiteSpace: 'pre' } as object;
