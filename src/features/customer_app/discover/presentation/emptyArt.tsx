/*
 * Holds four line drawings for free advert places and picks one by slot number. They are drawn for
 * the 100 by 100 view box of EmptyAdTile, and the group around them sets stroke and fill, so they
 * follow the text colour of the tile.
 */
import type { ReactNode } from 'react';

/**
 * The group has no fill, so shapes are see-through unless they ask for this one. It covers the
 * tinted ground and whatever was drawn before.
 */
const SURFACE = 'var(--rv-surface)';

/**
 * The filled tag comes before its hole and its lines, since later shapes are painted on top. In
 * the other order the fill would hide them.
 */
const priceTag = (
  <>
    <path d="M20 84h60M50 18v10M50 28l-14 12M50 28l14 12" />
    <circle cx="50" cy="16" r="2.5" />
    <path d="M30 46l8-6h24l8 6v28H30z" fill={SURFACE} />
    <circle cx="50" cy="46" r="2.5" />
    <path d="M38 55h24M38 61h16M38 68h24" />
  </>
);

const shopFront = (
  <>
    <path d="M18 22h64v12H18z" fill={SURFACE} />
    <path d="M22 34v48M78 34v48M16 82h68" />
    <path d="M30 40h40v24H30z" fill={SURFACE} />
    <path d="M30 46h40M30 52h40M30 58h40" />
    <path d="M28 70h44M36 70v12M64 70v12M41 74h7v8h-7zM52 74h7v8h-7z" />
  </>
);

/**
 * The dashed inner frame has to follow the filled outer one for it to be seen.
 */
const litFrame = (
  <>
    <path d="M20 16h60M30 16v5M50 16v5M70 16v5" />
    <path d="M26 21h8l3 8H23zM46 21h8l3 8H43zM66 21h8l3 8H63z" fill={SURFACE} />
    <path d="M24 38h52v32H24z" fill={SURFACE} />
    <path d="M30 44h40v20H30z" strokeDasharray="3 4" />
    <path d="M42 70v8M58 70v8M36 78h28v6H36z" />
  </>
);

const shelves = (
  <>
    <path d="M22 22v62M78 22v62M22 44h56M22 62h56M22 80h56" />
    <circle cx="50" cy="27" r="10" fill={SURFACE} />
    <path d="M50 22v10M45 27h10" />
    <path d="M36 49h28v13H36z" fill={SURFACE} />
    <path d="M42 55h16M30 70h10v10H30zM58 72h12v8H58z" />
  </>
);

/**
 * The order matters, because the slot number modulo four picks the entry. Slot 7 gets the shelves
 * and slot 8 starts again with the price tag, while the campaigns' slots 1 to 3 get the last
 * three. Slots must be whole numbers from zero up, as a negative one would find no drawing.
 */
const drawings = [priceTag, shopFront, litFrame, shelves];

/** What stands in an advert's empty place, in the colour around it; another drawing in each of four neighbours. */
export const emptyArt = (slot: number): ReactNode => (
  <g fill="none" stroke="currentColor" strokeWidth="2" strokeLinecap="round" strokeLinejoin="round">
    {drawings[slot % drawings.length]}
  </g>
);
