/*
 * Shows the photos of a vehicle grouped by day, below chips that filter them by category. The
 * parent holds the filter and the selection. While there is a selection, a tap picks or drops a
 * photo and the tile shows its place among the picked ones; otherwise a tap opens the pager and
 * the tile has its menu.
 */
import { useWatch } from '~/core/container';
import { useAppContext } from '~/core/router';
import { AppInsets } from '~/core/theme/AppInsets';
import type { VehiclePhoto } from '~/domain/entities/VehiclePhoto';
import { PhotoCategory } from '~/domain/enums/PhotoCategory';
import { vehicleProvider } from '~/features/providers/vehicles';
import { Chip } from '~/ui/Chip';
import { ProgressRing } from '~/ui/ProgressRing';
import { photosByDay } from '../photoRows';
import { GalleryPhoto } from './GalleryPhoto';
import classes from './GalleryPhotos.module.css';
import { PhotoGrid } from './PhotoGrid';
import { PhotoThumbnail } from './PhotoThumbnail';
import { showPhotoPager } from './showPhotoPager';
import { usePhotoActions } from './usePhotoActions';

interface GalleryPhotosProps {
  vehicleId: string;
  photos: readonly VehiclePhoto[];
  /** None: of all categories. */
  category: PhotoCategory | undefined;
  onCategoryChanged: (category: PhotoCategory | undefined) => void;
  /** While photos are picked to be compared. */
  selection: { picked: readonly VehiclePhoto[]; onToggled: (photo: VehiclePhoto) => void } | undefined;
  /**
   * The ring is added to the page while the photos stay on it.
   */
  reloading: boolean;
}

export function GalleryPhotos(props: GalleryPhotosProps) {
  const { vehicleId, photos, category, onCategoryChanged, selection, reloading } = props;
  const context = useAppContext();
  const { value: vehicle } = useWatch(vehicleProvider(vehicleId));
  // The plate is undefined for as long as there is no vehicle.
  const actions = usePhotoActions(vehicle?.plateDisplay);
  const visible = category ? photos.filter((photo) => photo.category === category) : photos;
  // Taken from all photos and not from the visible ones, or choosing one category would remove the
  // chips of the others. They stand in the order in which they first occur.
  const present = [...new Set(photos.map((photo) => photo.category))];

  const tile = (photo: VehiclePhoto) => {
    if (!selection) {
      // The pager gets the filtered list, so the index must be counted in that list too: a photo
      // that is fifth of all may be second here.
      const open = () => void showPhotoPager(context, visible, visible.indexOf(photo));
      return <GalleryPhoto photo={photo} onTap={open} actions={actions} />;
    }
    // indexOf gives -1 for a photo that is not picked, so 0 means no mark and the first picked one
    // shows 1. It compares objects, not ids: picked has to hold the same objects as photos.
    const place = selection.picked.indexOf(photo) + 1;
    return (
      <PhotoThumbnail photo={photo} onTap={() => selection.onToggled(photo)}>
        {place > 0 && (
          <span className={classes.picked}>
            <span className={classes.place}>{place}</span>
          </span>
        )}
      </PhotoThumbnail>
    );
  };
  // A tap on the chosen chip clears the filter. The category is the key of the grid, so another
  // filter builds the grid anew and none of its state carries over.
  return (
    <div className={classes.page}>
      <div className={classes.filters}>
        <Chip label="Tümü" selected={!category} onTap={() => onCategoryChanged(undefined)} />
        {present.map((other) => (
          <Chip
            key={other}
            label={PhotoCategory[other].label}
            selected={other === category}
            onTap={() => onCategoryChanged(other === category ? undefined : other)}
          />
        ))}
      </div>
      <div className={classes.photos} style={{ padding: AppInsets.page({ fab: true }) }}>
        <PhotoGrid key={category} groups={photosByDay(visible)}>
          {(photo) => (
            <div className={classes.tile} data-key={`gallery-photo-${photo.id}`}>
              {tile(photo)}
            </div>
          )}
        </PhotoGrid>
      </div>
      {reloading && (
        <div className={classes.reloading}>
          <ProgressRing />
        </div>
      )}
    </div>
  );
}
