/*
 * Feeds small pieces of HTML to the converter and compares the blocks in their short text form,
 * "kind(level): text". Well-formed markup, broken markup and entities are covered, along with the
 * time a hopeless text may take.
 */
import { expect, test } from 'vitest';
import { LegalBlock, legalHtmlToBlocks } from './legalHtmlToBlocks';

// In the table, "Süre" ends up in a row of level 1 because its `tr` opened inside `thead`. The
// empty cell leaves no gap between the dots.
test.each([
  ['paragraphs', '<p class="x">Bir</p>\n<P>İki</P>', ['paragraph(0): Bir', 'paragraph(0): İki']],
  ['nested lists', '<ul><li>Bir<ul><li>İki</li></ul></li></ul>', ['item(1): Bir', 'item(2): İki']],
  ['a list that was never opened', '</ul><ul><li>Bir', ['item(1): Bir']],
  ['line breaks', '<p>Bir \n iki<br><br/> üç</p>', ['paragraph(0): Bir iki\nüç']],
  [
    'a table',
    '<table><thead><tr><th>Ad</th><th>Süre</th></tr></thead><tr><td>Çerez</td><td></td><td>1 yıl</td></tr></table>',
    ['row(1): Ad · Süre', 'row(0): Çerez · 1 yıl'],
  ],
  ['a row without its end', '<tr><td>Bir</td>iki', ['paragraph(0): iki']],
  ['a heading in a list', '<li><ol><h3>Bir</h3>iki</ol>', ['heading(3): Bir', 'item(1): iki']],
  ['a quote', '<blockquote>Bir <b>iki</b></blockquote>üç', ['quote(0): Bir iki', 'paragraph(0): üç']],
  ['entities', '&#x131;&#305;&nbsp;&lt;b&gt; &amp;lt; &#39;', ["paragraph(0): ıı <b> &lt; '"]],
  ['what is no entity', '&#30a; &#X131; &#x110000; &#;', ['paragraph(0): &#30a; &#X131; &#x110000; &#;']],
  ['what is no tag', '1 < 2 > 0 <!-- x --> <b', ['paragraph(0): 1 < 2 > 0 <!-- x --> <b']],
  ['nothing', ' <p> </p> ', []],
])('%s', (_, html, expected) => {
  expect(legalHtmlToBlocks(html).map(LegalBlock.toText)).toEqual(expected);
});

test('a broken text does not keep the phone busy', () => {
  // None of the 200,000 openings has a ">". The first match runs to the end of the text, so the
  // search is over after one pass and everything comes back as a single paragraph.
  const broken = '<a'.repeat(200_000);
  expect(legalHtmlToBlocks(broken).map(({ text }) => text)).toEqual([broken]);
});
