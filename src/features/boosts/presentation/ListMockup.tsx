/*
 * Draws an imitation of a search result list: a search bar with the given text, then the rows in
 * the order received. Nothing is sorted here, so the caller has to put the workshop's row first.
 */
import search from 'icon:search';
import type { AdMockRow } from '../adPlacements';
import classes from './AdMockups.module.css';
import { AdPicture } from './AdPicture';

interface ListMockupProps {
  /**
   * Renamed to text when destructured, because the imported icon path is also called search and
   * would otherwise be hidden.
   */
  search: string;
  /**
   * React keys join the trade, subtitle and isMine, so no two rows may agree in all three.
   */
  rows: readonly AdMockRow[];
}

/** What a customer finds, with the workshop on top. */
export const ListMockup = ({ search: text, rows }: ListMockupProps) => (
  <div className={classes.list} data-key="ad-visual-list">
    <div className={classes.searchBar}>
      <svg viewBox="0 -960 960 960" aria-hidden>
        <path d={search} />
      </svg>
      <b className={classes.line}>{text}</b>
    </div>
    {rows.map(({ trade, subtitle, isMine }) => (
      <div key={`${trade.key} ${subtitle} ${isMine}`} className={isMine ? classes.myRow : classes.row}>
        <span className={classes.rowPicture}>
          <AdPicture asset={trade.asset} />
        </span>
        <div className={classes.rowWords}>
          <b className={classes.line}>{trade.label}</b>
          <span className={classes.line}>{subtitle}</span>
        </div>
        {isMine && <span className={classes.rowChip}>Sponsorlu · Reklam</span>}
      </div>
    ))}
  </div>
);
