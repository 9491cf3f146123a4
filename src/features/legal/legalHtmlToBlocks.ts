/*
 * Turns the HTML of a legal text into a flat list of typed blocks, which can be drawn as plain
 * text without inserting any HTML. One pass over the tags collects the text between them in a
 * buffer, and block tags flush that buffer under the heading, list, quote or row that is open at
 * that moment. Entities are decoded only when a buffer is flushed, after the tags were found, so
 * an escaped "<b>" remains text.
 */
import { parseInteger } from '~/core/utils/json';

export type LegalBlockKind = 'heading' | 'paragraph' | 'item' | 'quote' | 'row';

export interface LegalBlock {
  readonly kind: LegalBlockKind;
  readonly text: string;
  /** 1 to 6 for a heading, the depth for a list item, 1 for the header row of a table; else 0. */
  readonly level: number;
}
export const LegalBlock = {
  toText: ({ kind, level, text }: LegalBlock): string => `${kind}(${level}): ${text}`,
};

/** A "<" without its ">" takes all the rest, so that a broken text is not searched again and again. */
const TAG = /<(\/?)([a-z][a-z0-9]*)[^>]*(>|$)/gi;
/**
 * Holds the place of a `br`. `clean` first folds real line ends into spaces and only then turns
 * this character into "\n", so line ends in the source do not break a line.
 */
const LINE_BREAK = '\u2028';
const HEADINGS = ['h1', 'h2', 'h3', 'h4', 'h5', 'h6'];
const BLOCKS = new Set([...HEADINGS, 'p', 'div', 'hr', 'ul', 'ol', 'li', 'blockquote', 'tr']);

/**
 * "&#x131;" is read as hexadecimal and gives 305, the letter "ı". What is no number, or lies above
 * the last code point, stays as written; `String.fromCodePoint` would throw on it.
 */
function character(entity: string, hex: string, digits: string): string {
  const code = hex ? Number.parseInt(digits, 16) : parseInteger(digits);
  return code === undefined || code > 0x10ffff ? entity : String.fromCodePoint(code);
}

/**
 * "&amp;" has to come last: "&amp;lt;" becomes "&lt;" and stops there, instead of turning into
 * "<".
 */
function decodeEntities(text: string): string {
  return text
    .replace(/&#(x?)([0-9a-fA-F]+);/g, character)
    .replaceAll('&nbsp;', ' ')
    .replaceAll('&lt;', '<')
    .replaceAll('&gt;', '>')
    .replaceAll('&quot;', '"')
    .replaceAll('&apos;', "'")
    .replaceAll('&amp;', '&');
}

function clean(text: string): string {
  return decodeEntities(text.replace(/[ \t\r\n]+/g, ' ').replaceAll(LINE_BREAK, '\n'))
    .split('\n')
    .map((line) => line.trim())
    .filter(Boolean)
    .join('\n');
}

/**
 * A closing tag that was never opened stays at 0, so that a stray "</ul>" does not lower the next
 * list.
 */
function deeper(depth: number, closing: boolean): number {
  return closing ? Math.min(Math.max(depth - 1, 0), 99) : depth + 1;
}

/** The blocks of a legal text, in order. Unknown tags vanish and leave their text; broken markup never fails. */
export function legalHtmlToBlocks(html: string): LegalBlock[] {
  const blocks: LegalBlock[] = [];
  let buffer = '';
  let heading = 0;
  let listDepth = 0;
  let quoteDepth = 0;
  let cells: string[] = [];
  let inRow = false;
  let inHead = false;
  let isHeaderRow = false;

  // The order of the cases matters: text in a row is kept as a cell, and a heading inside a list
  // item counts as a heading.
  const flush = () => {
    const text = clean(buffer);
    buffer = '';
    if (!text) return;
    if (inRow) cells.push(text);
    else if (heading > 0) blocks.push({ kind: 'heading', text, level: heading });
    else if (listDepth > 0) blocks.push({ kind: 'item', text, level: listDepth });
    else blocks.push({ kind: quoteDepth > 0 ? 'quote' : 'paragraph', text, level: 0 });
  };

  const endRow = () => {
    if (cells.length > 0) blocks.push({ kind: 'row', text: cells.join(' · '), level: isHeaderRow ? 1 : 0 });
  };

  const passTag = (name: string, closing: boolean) => {
    // Must run before the state changes below, because the text gathered so far belongs to what
    // was open before this tag.
    if (BLOCKS.has(name) || (closing && (name === 'td' || name === 'th'))) flush();
    if (HEADINGS.includes(name)) heading = closing ? 0 : HEADINGS.indexOf(name) + 1;
    switch (name) {
      case 'ul':
      case 'ol':
        listDepth = deeper(listDepth, closing);
        break;
      case 'blockquote':
        quoteDepth = deeper(quoteDepth, closing);
        break;
      case 'thead':
        inHead = !closing;
        break;
      case 'tr':
        if (closing) endRow();
        else isHeaderRow = inHead;
        inRow = !closing;
        cells = [];
        break;
      case 'br':
        buffer += LINE_BREAK;
        break;
    }
  };

  let end = 0;
  for (const { 0: tag, 1: slash, 2: name = '', 3: close, index } of html.matchAll(TAG)) {
    // `end` has not moved yet, so the unfinished tag and all after it are kept as text below.
    if (!close) break;
    buffer += html.slice(end, index);
    end = index + tag.length;
    passTag(name.toLowerCase(), slash === '/');
  }
  buffer += html.slice(end);
  // Otherwise text after an unclosed row would go into `cells`, which nobody reads any more.
  inRow = false;
  flush();
  return blocks;
}
