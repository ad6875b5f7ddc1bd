/*
 * Parses the text of the block editor into a tree of blocks. It goes from one delimiter to the
 * next, adds the markup between them to the innermost open block, and keeps the open blocks on a
 * stack.
 */
import type { ContentBlock } from './types';

/**
 * Matches `<!-- wp:name {"attribute": 1} -->`. A slash before the name ends a block. A slash before the arrow marks a block
 * without content.
 */
const DELIMITER = /<!--\s+(\/)?wp:([a-z][a-z0-9_-]*\/)?([a-z][a-z0-9_-]*)\s+(?:(\{(?:(?!\}\s+\/?-->)[\s\S])*\})\s+)?(\/)?-->/g;

const newBlock = (blockName: string | null, attrs: Record<string, unknown> = {}): ContentBlock => ({
  blockName,
  attrs,
  innerBlocks: [],
  innerHTML: '',
  innerContent: [],
});

/**
 * Attributes that aren't valid JSON count as none, so one damaged block doesn't stop the parsing.
 */
const readAttributes = (text?: string): Record<string, unknown> => {
  try {
    return text ? (JSON.parse(text) as Record<string, unknown>) : {};
  } catch {
    return {};
  }
};

/** Splits a text of the block editor into its blocks. */
export const parseBlocks = (text: string): ContentBlock[] => {
  const blocks: ContentBlock[] = [];
  const open: ContentBlock[] = [];

  const addMarkup = (markup: string): void => {
    if (markup === '') return;
    const parent = open.at(-1);
    // Markup outside every block gets a block of its own, without a name.
    const owner = parent ?? newBlock(null);
    owner.innerHTML += markup;
    owner.innerContent.push(markup);
    if (!parent) blocks.push(owner);
  };
  const addBlock = (block: ContentBlock): void => {
    const parent = open.at(-1);
    // The null marks the child's place among the pieces of markup: text, child, text gives [text,
    // null, text].
    parent?.innerContent.push(null);
    (parent?.innerBlocks ?? blocks).push(block);
  };

  let place = 0;
  for (const match of text.matchAll(DELIMITER)) {
    const [delimiter, isEnd, namespace = 'core/', name, attributes, isEmpty] = match;
    addMarkup(text.slice(place, match.index));
    place = match.index + delimiter.length;
    if (isEnd) {
      // Closes the innermost block without comparing names. With nothing open, this does nothing.
      open.pop();
    } else {
      const block = newBlock(`${namespace}${name}`, readAttributes(attributes));
      addBlock(block);
      // The block is already in the tree, so one that is never closed still appears in the result.
      if (!isEmpty) open.push(block);
    }
  }
  addMarkup(text.slice(place));
  return blocks;
};
