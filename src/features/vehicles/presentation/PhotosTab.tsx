/*
 * Shows the photos of a vehicle in a grid, below buttons that lead to the camera and to the
 * gallery. The buttons stand above the empty state as well, but appear only once the photos have a
 * value. A tap on a thumbnail opens a pager over the same list.
 */
import addAPhoto from 'icon:add_a_photo';
import photoIcon from 'icon:photo';
import photoLibrary from 'icon:photo_library';
import { useAppContext } from '~/core/router';
import { path } from '~/core/utils/path';
import type { Vehicle } from '~/domain/entities/Vehicle';
import { photoCaptureLocation } from '~/features/photos/photoCaptureLocation';
import { PhotoGrid } from '~/features/photos/presentation/PhotoGrid';
import { PhotoThumbnail } from '~/features/photos/presentation/PhotoThumbnail';
import { showPhotoPager } from '~/features/photos/presentation/showPhotoPager';
import { photosProvider } from '~/features/providers/photos';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { Loaded } from '~/shared/widgets/Loaded';
import { Button } from '~/ui/Button';
import { Stack } from '~/ui/Stack';
import classes from './PhotosTab.module.css';

export function PhotosTab({ vehicle: { id } }: { vehicle: Vehicle }) {
  // Kept whole because the pager is opened from the context; the buttons need just its router.
  const context = useAppContext();
  const { router } = context;
  // Nothing here waits for the pushed page, so the promise is dropped with void.
  const takePhotos = () => void router.push(photoCaptureLocation(id));
  const openGallery = () => void router.push(path`/vehicles/${id}/gallery`);
  // indexOf compares by reference, so the grid has to hand back the very objects of this list: the
  // third photo gives 2, a copy of it would give -1. All photos go in as a single group.
  return (
    <Loaded source={photosProvider({ vehicleId: id })}>
      {(photos) => (
        <Stack gap={12}>
          <div className={classes.buttons}>
            <Button variant="outlined" icon={addAPhoto} onPressed={takePhotos}>
              Fotoğraf Ekle
            </Button>
            <Button variant="outlined" icon={photoLibrary} onPressed={openGallery}>
              Galeri
            </Button>
          </div>
          {photos.length === 0 ? (
            <EmptyState
              icon={photoIcon}
              title="Fotoğraf yok"
              subtitle="Araç geliş durumunu belgelemek için fotoğraf ekleyin."
            />
          ) : (
            <PhotoGrid groups={[{ photos }]}>
              {(photo) => (
                <PhotoThumbnail
                  photo={photo}
                  onTap={() => void showPhotoPager(context, photos, photos.indexOf(photo))}
                />
              )}
            </PhotoGrid>
          )}
        </Stack>
      )}
    </Loaded>
  );
}
