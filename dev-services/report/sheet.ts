/*
 * Lays out a form on Letter pages with pdfkit and returns it as one buffer. The constructor draws
 * the title band, and each later call draws one block at `document.y` and leaves `document.y`
 * below it, so the order of the calls is the order on paper. Blocks ask `room` for space first,
 * which may start a new page. `finish` comes last and only once, because it ends the document.
 * Sizes are in points.
 */
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import PDFDocument from 'pdfkit';

/**
 * Finds the font packages from this module's place, whatever the working directory is.
 */
const locate = createRequire(__filename);
const font = (path: string): Buffer => readFileSync(locate.resolve(`@expo-google-fonts/${path}`));

const INK = '#1c2733';
const QUIET = '#5b6875';
const RULE = '#b9c2cb';
const BRAND = '#1f4e79';
const MARGIN = 48;
/**
 * Extra space above the bottom margin. Content stops at 792 - 48 - 44 = 700, and `finish` writes
 * its line at 752.
 */
const FOOT = 44;

export interface Field {
  label: string;
  value: string;
  /** Share of the line's width. The shares of a line add up to 1. */
  share: number;
}

/** The handwriting font has only Latin letters. Names in other scripts are printed. */
const isLatin = (name: string): boolean => /^[\p{Script=Latin}\p{M}\p{N}\p{P}\s]*$/u.test(name);

/** A paper form, built from top to bottom from headings, rows of labelled boxes, tables, texts and signatures. */
export class Sheet {
  /**
   * Buffered pages stay open until the end, so that `finish` can return to them once their number
   * is known.
   */
  private readonly document = new PDFDocument({
    size: 'LETTER',
    bufferPages: true,
    margins: { top: MARGIN, bottom: MARGIN + FOOT, left: MARGIN, right: MARGIN },
  });
  private readonly chunks: Buffer[] = [];
  private readonly width: number;

  constructor(title: string, subtitle: string) {
    const { document } = this;
    document.on('data', (chunk: Buffer) => this.chunks.push(chunk));
    document.info.Title = title;
    document.registerFont('text', font('roboto/400Regular/Roboto_400Regular.ttf'));
    document.registerFont('strong', font('roboto/700Bold/Roboto_700Bold.ttf'));
    document.registerFont('hand', font('dancing-script/600SemiBold/DancingScript_600SemiBold.ttf'));
    // A Letter page is 612 wide, which leaves 612 - 96 = 516 for the content.
    this.width = document.page.width - 2 * MARGIN;
    document.rect(0, 0, document.page.width, 84).fill(BRAND);
    document.fillColor('white').font('strong').fontSize(20).text(title, MARGIN, 26);
    document.font('text').fontSize(10).text(subtitle, MARGIN, 54);
    document.fillColor(INK).y = 102;
  }

  /** Starts a new page if less than `height` is left on this one. Returns whether it did. */
  private room(height: number): boolean {
    const { document } = this;
    // At y = 690, a block of 29 would reach 719 and goes to a new page, where y starts at the top
    // margin.
    const isFull = document.y + height > document.page.height - MARGIN - FOOT;
    if (isFull) document.addPage();
    return isFull;
  }

  /** `block` is the height that must fit on the page together with the heading. */
  heading(text: string, block = 70): void {
    // Must come before the heading is drawn. Otherwise the heading could stay alone at the foot of
    // a page while its block moves on.
    this.room(block);
    const { document } = this;
    document.y += 8;
    document.font('strong').fontSize(12).fillColor(BRAND).text(text, MARGIN, document.y);
    document
      .moveTo(MARGIN, document.y + 1)
      .lineTo(MARGIN + this.width, document.y + 1)
      .lineWidth(1)
      .stroke(BRAND);
    document.fillColor(INK).y += 7;
  }

  /**
   * Draws one line of boxes side by side, all as high as the longest value needs.
   */
  fields(fields: readonly Field[]): void {
    const { document } = this;
    document.font('text').fontSize(10);
    // Takes 8 off each box as a gap. A share of 0.5 gives 0.5 * 516 - 8 = 250, and the next box
    // starts 258 further right.
    const widths = fields.map(({ share }) => share * this.width - 8);
    // Measures with the font set above, which has to match the one that draws the values. The 16
    // covers the label above and the line below: the least height is 13 + 16 = 29, with the line
    // at 25. An empty value is measured as a space.
    const height = Math.max(13, ...fields.map(({ value }, index) => document.heightOfString(value || ' ', { width: widths[index] }))) + 16;
    this.room(height);
    // Each text moves `document.y`, so the boxes are placed from this saved position.
    const top = document.y;
    let left = MARGIN;
    fields.forEach(({ label, value }, index) => {
      const width = widths[index] ?? 0;
      document.font('text').fontSize(7).fillColor(QUIET).text(label.toUpperCase(), left, top, { width, lineBreak: false });
      document
        .fontSize(10)
        .fillColor(INK)
        .text(value, left, top + 9, { width });
      document
        .moveTo(left, top + height - 4)
        .lineTo(left + width, top + height - 4)
        .lineWidth(0.5)
        .stroke(RULE);
      left += width + 8;
    });
    document.y = top + height + 2;
  }

  /** A list of statements, each with a ticked or empty checkbox. */
  boxes(rows: readonly (readonly [string, boolean])[]): void {
    for (const [text, ticked] of rows) {
      this.room(18);
      const { document } = this;
      const top = document.y;
      document
        .rect(MARGIN, top + 1, 9, 9)
        .lineWidth(0.8)
        .stroke(INK);
      if (ticked)
        document
          .moveTo(MARGIN + 2, top + 6)
          .lineTo(MARGIN + 4, top + 8)
          .lineTo(MARGIN + 7.5, top + 3)
          .lineWidth(1.4)
          .stroke(INK);
      document
        .font('text')
        .fontSize(10)
        .text(text, MARGIN + 16, top, { width: this.width - 16 });
      // The text has already moved y below its last line, so a wrapped statement needs no extra
      // calculation.
      document.y += 3;
    }
  }

  /**
   * Each column is a name with its share of the width. Cells belong to columns by position. The
   * column names are drawn even if there are no rows.
   */
  table(columns: readonly (readonly [string, number])[], rows: readonly (readonly string[])[]): void {
    const { document } = this;
    const head = columns.map(([name]) => name.toUpperCase());
    // Calls itself once to repeat the names on a new page. That inner call has `isHead` set and so
    // can't repeat them again.
    const line = (cells: readonly string[], isHead: boolean): void => {
      const setFont = () => document.font(isHead ? 'strong' : 'text').fontSize(isHead ? 8 : 9.5);
      setFont();
      const widths = columns.map(([, share]) => share * this.width - 8);
      const height = Math.max(12, ...cells.map((cell, index) => document.heightOfString(cell || ' ', { width: widths[index] }))) + 5;
      // Repeats the column names when a table continues on a new page.
      if (this.room(height) && !isHead) line(head, true);
      // Needed again because a repeated head leaves its own bold, smaller font behind.
      setFont();
      const top = document.y;
      let left = MARGIN;
      cells.forEach((cell, index) => {
        const width = widths[index] ?? 0;
        document.fillColor(isHead ? QUIET : INK).text(cell, left, top, { width });
        left += width + 8;
      });
      document
        .moveTo(MARGIN, top + height - 3)
        .lineTo(MARGIN + this.width, top + height - 3)
        .lineWidth(0.5)
        .stroke(RULE);
      document.y = top + height;
    };
    line(head, true);
    rows.forEach((cells) => line(cells, false));
  }

  paragraph(text: string): void {
    // Reserves only the first lines. Longer text is continued by pdfkit on a new page at the
    // bottom margin, which is the same limit that `room` uses.
    this.room(30);
    this.document.font('text').fontSize(10).fillColor(INK).text(text, MARGIN, this.document.y, { width: this.width, lineGap: 2 });
    this.document.y += 6;
  }

  /** A signature line, with the name in handwriting or empty for a pen. */
  signature(label: string, name: string, date: string): void {
    // Covers the 6 above and the 46 below `top`, so the name, lines and labels stay on one page.
    this.room(56);
    const { document } = this;
    const top = document.y + 6;
    // The signature line ends at 68% of the width and the date starts at 72%, which leaves a gap
    // of about 20.
    const dateLeft = MARGIN + this.width * 0.72;
    if (name)
      document
        .font(isLatin(name) ? 'hand' : 'text')
        .fontSize(isLatin(name) ? 22 : 16)
        .fillColor('#14306b')
        .text(name, MARGIN + 6, top, { width: this.width * 0.66, height: 28, ellipsis: true });
    document
      .font('text')
      .fontSize(10)
      .fillColor(INK)
      .text(date, dateLeft + 4, top + 13);
    document
      .moveTo(MARGIN, top + 28)
      .lineTo(MARGIN + this.width * 0.68, top + 28)
      .lineWidth(0.8)
      .stroke(INK);
    document
      .moveTo(dateLeft, top + 28)
      .lineTo(MARGIN + this.width, top + 28)
      .stroke(INK);
    document
      .fontSize(8)
      .fillColor(QUIET)
      .text(label, MARGIN, top + 31)
      .text('Date', dateLeft, top + 31);
    document.fillColor(INK).y = top + 46;
  }

  /** Adds the owner and the page number to every page, and ends the document. */
  finish(owner: string): Promise<Buffer> {
    const { document } = this;
    const { count } = document.bufferedPageRange();
    for (let index = 0; index < count; index += 1) {
      document.switchToPage(index);
      // The footer lies below the normal bottom margin, where pdfkit would start a new page for
      // the text.
      document.page.margins.bottom = 0;
      document.font('text').fontSize(8).fillColor(QUIET);
      document.text(owner, MARGIN, document.page.height - 40, { width: this.width, lineBreak: false });
      document.text(`Page ${index + 1} of ${count}`, MARGIN, document.page.height - 40, {
        width: this.width,
        align: 'right',
        lineBreak: false,
      });
    }
    return new Promise((resolve) => {
      // Listens before ending the document, so that the event can't be missed. By then, all chunks
      // have been collected.
      document.on('end', () => resolve(Buffer.concat(this.chunks)));
      document.end();
    });
  }
}
