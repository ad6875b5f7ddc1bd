/*
 * Turns a PDF into a single line of text that tests can search. readPdf tries the pdftotext
 * program first and otherwise uses extractText, which unpacks the streams itself, builds a glyph
 * table for each font and then translates the shown codes.
 */
import { spawnSync } from 'node:child_process';
import { inflateSync } from 'node:zlib';

/**
 * Gives an empty string for an object without a stream. Latin-1 maps each byte to one character,
 * so the packed bytes survive the way through a string.
 */
const unpack = (object: string): string => {
  const [, packed] = /stream\r?\n([^]*?)\r?\nendstream/.exec(object) ?? [];
  if (packed === undefined) return '';
  return /FlateDecode/.test(object) ? inflateSync(Buffer.from(packed, 'latin1')).toString('latin1') : packed;
};

/**
 * The codes are big-endian UTF-16, but Node decodes the little-endian form, so the bytes are
 * swapped: 0041 becomes 41 00, which reads as A.
 */
const textOfCodes = (hex: string): string => Buffer.from(hex.replace(/ /g, ''), 'hex').swap16().toString('utf16le');

/** The text of each glyph in a font. Fonts list their glyphs in order, in blocks. */
const readGlyphs = (table: string): Map<number, string> => {
  const glyphs = new Map<number, string>();
  // A block starting at <0003> with [<0041> <0042>] maps 3 to A and 4 to B.
  for (const [, first = '', texts = ''] of table.matchAll(/<(\w+)> <\w+> \[([^\]]*)\]/g)) {
    [...texts.matchAll(/<([\w ]*)>/g)].forEach(([, text = ''], place) => glyphs.set(parseInt(first, 16) + place, textOfCodes(text)));
  }
  return glyphs;
};

/** Reads the documents of the local report service, for machines without a PDF reader. */
export const extractText = (document: Buffer): string => {
  const objects = new Map(
    [...document.toString('latin1').matchAll(/(\d+) 0 obj\n([^]*?)\nendobj/g)].map(([, id = '', object = '']) => [id, object]),
  );
  const fonts = new Map<string, Map<number, string>>();
  // All fonts are collected before any text is read, because a page may come before its fonts in
  // the document.
  for (const object of objects.values()) {
    for (const [, name = '', id = ''] of object.matchAll(/\/(F\d+) (\d+) 0 R/g)) {
      const [, table = ''] = /\/ToUnicode (\d+) 0 R/.exec(objects.get(id) ?? '') ?? [];
      fonts.set(name, readGlyphs(unpack(objects.get(table) ?? '')));
    }
  }
  const lines: string[] = [];
  for (const object of objects.values()) {
    let font: Map<number, string> | undefined;
    // Font files and glyph tables are streams too, but hold no page text, so they are skipped. A
    // match either selects a font or shows text, and the spacing numbers between codes are
    // dropped.
    for (const [, name, shown = ''] of (/FontFile|ToUnicode|\/Length1/.test(object) ? '' : unpack(object)).matchAll(
      /\/(F\d+) [\d.]+ Tf|\[([^\]]*)\] TJ/g,
    )) {
      if (name) font = fonts.get(name);
      else
        lines.push(
          [...shown.matchAll(/<(\w+)>/g)]
            .flatMap(([, hex = '']) => hex.match(/.{4}/g) ?? [])
            .map((code) => font?.get(parseInt(code, 16)) ?? '')
            .join(''),
        );
    }
  }
  return lines.join('\n');
};

/** The text of a document, as one line. */
export const readPdf = (document: Buffer): string => {
  // If the program isn't installed, spawnSync doesn't throw but returns a null status, which leads
  // to the fallback.
  const { status, stdout } = spawnSync('pdftotext', ['-layout', '-', '-'], { input: document, maxBuffer: 1 << 24 });
  return (status === 0 ? stdout.toString('utf8') : extractText(document)).normalize('NFC').replace(/\s+/g, ' ');
};
