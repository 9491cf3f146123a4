/*
 * Fills a grid of fixed size from two lists. pickShowcase decides which workshops get a tile and
 * which of them are marked as sponsored, and what remains of the slots becomes advert places. Shop
 * tiles lead to the workshop's profile.
 */
import { useRouter } from '~/core/router';
import type { DirectoryBusiness } from '~/domain/entities/DirectoryBusiness';
import { profilePath } from '../../directory/directoryLinks';
import { ShopPicture } from '../../directory/presentation/ShopPicture';
import { SponsoredLabel } from '../../directory/presentation/SponsoredLabel';
import { pickShowcase, SHOWCASE_SLOTS } from '../pickShowcase';
import { EmptyAdTile } from './EmptyAdTile';
import { TileWrap } from './TileWrap';
import classes from './TileWrap.module.css';

interface ShowcaseGridProps {
  /** In the order in which they are shown. */
  featured: readonly DirectoryBusiness[];
  /**
   * May overlap with the featured ones: pickShowcase drops those that have already paid, so a slug
   * isn't repeated between the two lists.
   */
  newest: readonly DirectoryBusiness[];
}

/** Always as many tiles: whoever has no place there yet sees that there is one. */
export function ShowcaseGrid({ featured, newest }: ShowcaseGridProps) {
  const slots = pickShowcase(featured, newest);
  // Numbers the free places on from the taken ones. With 3 featured and 5 newest, one of them
  // among the featured, 7 slots are taken and the free ones are 7 to 11. The length can't fall
  // below zero, since pickShowcase cuts at the same constant. The numbers also choose the
  // drawings, so neighbours differ.
  const free = Array.from({ length: SHOWCASE_SLOTS - slots.length }, (_, i) => slots.length + i);
  return (
    <TileWrap dataKey="showcase-grid">
      {slots.map(({ business, sponsored }) => (
        <ShopTile key={business.slug} business={business} sponsored={sponsored} />
      ))}
      {free.map((slot) => (
        <EmptyAdTile key={slot} slot={slot} />
      ))}
    </TileWrap>
  );
}

/**
 * The props are derived from what pickShowcase returns, because its slot type isn't exported.
 */
function ShopTile({ business: { slug, name, coverPhoto }, sponsored }: ReturnType<typeof pickShowcase>[number]) {
  const router = useRouter();
  return (
    <button
      type="button"
      className={classes.tile}
      onClick={() => void router.push(profilePath(slug))}
      data-key={`showcase-shop-${slug}`}
    >
      <ShopPicture photo={coverPhoto} iconSize={34} style={{ aspectRatio: 1, borderRadius: 12 }} />
      <span className={classes.name}>{name}</span>
      {sponsored && <SponsoredLabel />}
    </button>
  );
}
