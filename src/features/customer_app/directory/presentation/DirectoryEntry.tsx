import type { DirectoryBusiness } from '~/domain/entities/DirectoryBusiness';
import { DirectoryBasicTile } from './DirectoryBasicTile';
import { DirectoryBusinessCard } from './DirectoryBusinessCard';

/** A workshop in the form that fits what is known of it. */
export function DirectoryEntry({ business, distance }: { business: DirectoryBusiness; distance?: string }) {
  const Entry = business.basicListing ? DirectoryBasicTile : DirectoryBusinessCard;
  return <Entry business={business} distance={distance} />;
}
