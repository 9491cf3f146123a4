import { memo, type RefObject, useDeferredValue } from 'react';
import { useWatch } from '~/core/container';
import { SlideInEntrance } from '~/core/theme/motion/SlideInEntrance';
import type { VehiclePhoto } from '~/domain/entities/VehiclePhoto';
import { photosProvider } from '~/features/providers/photos';
import { ErrorRetry } from '~/shared/widgets/ErrorRetry';
import { PhotoGrid } from './PhotoGrid';
import { StoredPhoto } from './StoredPhoto';

interface PhotosProps {
  /** Slides in when it comes. */
  newestId: RefObject<string | undefined>;
  offersAllCategories: boolean;
}

interface StoredPhotosProps extends PhotosProps {
  vehicleId?: string;
  orderId?: string;
}

/** The photos that the server has, to be sorted or deleted. */
export function StoredPhotos({ vehicleId, orderId, ...look }: StoredPhotosProps) {
  const { value, loading, error } = useWatch(photosProvider({ orderId, vehicleId }));
  // Each new one moves all others: drawn in one go, they would hold up whoever takes the next.
  const photos = useDeferredValue(value);
  if (!value) return loading ? null : <ErrorRetry compact error={error} />;
  return photos && <Photos photos={photos} {...look} />;
}

const Photos = memo(function Photos({
  photos,
  newestId,
  offersAllCategories,
}: PhotosProps & { photos: VehiclePhoto[] }) {
  if (photos.length === 0) return <p>Henüz fotoğraf eklenmedi.</p>;
  return (
    <PhotoGrid groups={[{ photos }]} largestTile={8.75}>
      {(photo) => (
        <SlideInEntrance animate={photo.id === newestId.current}>
          <StoredPhoto photo={photo} offersAllCategories={offersAllCategories} />
        </SlideInEntrance>
      )}
    </PhotoGrid>
  );
});
