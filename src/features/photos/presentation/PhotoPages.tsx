/*
 * Turns photos into labelled pages for PicturePages, each showing the whole photo, and leaves the
 * current index and its changes to the caller.
 */
import type { VehiclePhoto } from '~/domain/entities/VehiclePhoto';
import { PhotoCategory } from '~/domain/enums/PhotoCategory';
import { PicturePages } from '~/shared/widgets/PicturePages';
import { PhotoContent } from './PhotoContent';

interface PhotoPagesProps {
  photos: readonly VehiclePhoto[];
  /** Of the one that is shown. */
  index: number;
  onTurned: (index: number) => void;
}

/** Photos of vehicles side by side. */
export function PhotoPages({ photos, ...pager }: PhotoPagesProps) {
  // Keyed by photo id, so that a page keeps its identity when the list around it changes.
  const pages = photos.map((photo) => ({
    key: photo.id,
    label: `${PhotoCategory[photo.category].label} fotoğrafı`,
    picture: <PhotoContent photo={photo} fit="contain" />,
  }));
  return <PicturePages pages={pages} dataKey="photo-pager" {...pager} />;
}
