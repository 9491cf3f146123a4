import { useWatch } from '~/core/container';
import { SlideInEntrance } from '~/core/theme/motion/SlideInEntrance';
import { photosProvider } from '~/features/providers/photos';
import { ErrorRetry } from '~/shared/widgets/ErrorRetry';
import { PhotoGrid } from './PhotoGrid';
import { StoredPhoto } from './StoredPhoto';

interface StoredPhotosProps {
  vehicleId?: string;
  orderId?: string;
  /** Slides in. */
  newestId?: string;
  offersAllCategories: boolean;
}

/** The photos that the server has, to be sorted or deleted. */
export function StoredPhotos({ vehicleId, orderId, newestId, offersAllCategories }: StoredPhotosProps) {
  const { value: photos, loading, error } = useWatch(photosProvider({ orderId, vehicleId }));
  if (!photos) return loading ? null : <ErrorRetry compact error={error} />;
  if (photos.length === 0) return <p>Henüz fotoğraf eklenmedi.</p>;
  return (
    <PhotoGrid groups={[{ photos }]} largestTile={8.75}>
      {(photo) => (
        <SlideInEntrance animate={photo.id === newestId}>
          <StoredPhoto photo={photo} offersAllCategories={offersAllCategories} />
        </SlideInEntrance>
      )}
    </PhotoGrid>
  );
}
