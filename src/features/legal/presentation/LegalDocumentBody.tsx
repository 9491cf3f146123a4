/*
 * Draws a legal text from its blocks, below a line with its version. The HTML is never inserted as
 * markup: React gets only the text of each block, and its kind and level choose the element and
 * the style.
 */
import { useMemo } from 'react';
import type { LegalDocumentText } from '~/domain/entities/LegalDocumentText';
import { type LegalBlock, legalHtmlToBlocks } from '../legalHtmlToBlocks';
import classes from './LegalDocumentBody.module.css';

export function LegalDocumentBody({ document: { html, version } }: { document: LegalDocumentText }) {
  // Parsed again only when the HTML changes, not on every render.
  const blocks = useMemo(() => legalHtmlToBlocks(html), [html]);
  return (
    <article className={classes.document} data-key="legal-doc-body">
      <p className={classes.version}>Sürüm {version}</p>
      {blocks.map((block, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the blocks of a text never change places
        <LegalBlockView key={i} block={block} />
      ))}
    </article>
  );
}

function LegalBlockView({ block: { kind, level, text } }: { block: LegalBlock }) {
  switch (kind) {
    case 'heading':
      // The level moves down by one, as the screen's title is level 1: an `h3` in the text is
      // announced as level 4.
      return (
        <h2 className={classes.heading} aria-level={level + 1}>
          {text}
        </h2>
      );
    case 'item':
      // Depth 1 is indented by 6 pixels, depth 3 by 6 + 12 * 2 = 30.
      return (
        <p className={classes.item} style={{ paddingLeft: 6 + 12 * (level - 1) }}>
          <span>{text}</span>
        </p>
      );
    case 'row':
      return <p className={level === 1 ? classes.headerRow : classes.row}>{text}</p>;
    // Paragraphs and quotes arrive here, and their kind is also the name of their class in the
    // stylesheet.
    default:
      return <p className={classes[kind]}>{text}</p>;
  }
}
