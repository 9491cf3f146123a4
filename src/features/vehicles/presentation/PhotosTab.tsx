import addAPhoto from 'icon:add_a_photo';
import photoIcon from 'icon:photo_library';
import { useRouter } from '~/core/router';
import type { Vehicle } from '~/domain/entities/Vehicle';
import type { VehiclePhoto } from '~/domain/entities/VehiclePhoto';
import { PhotoCategory } from '~/domain/enums/PhotoCategory';
import { photosProvider } from '~/features/providers/photos';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { Loaded } from '~/shared/widgets/Loaded';
import { Button } from '~/ui/Button';
import classes from './PhotosTab.module.css';

export function PhotosTab({ vehicle }: { vehicle: Vehicle }) {
  const router = useRouter();
  const takePhotos = () => void router.push(`/photos/capture?${new URLSearchParams({ vehicleId: vehicle.id })}`);
  return (
    <Loaded source={photosProvider({ vehicleId: vehicle.id })}>
      {(photos) => (
        <div className={classes.tab}>
          <Button variant="outlined" icon={addAPhoto} onPressed={takePhotos}>
            Fotoğraf Ekle
          </Button>
          {photos.length === 0 ? (
            <EmptyState
              icon={photoIcon}
              title="Fotoğraf yok"
              subtitle="Araç geliş durumunu belgelemek için fotoğraf ekleyin."
            />
          ) : (
            <div className={classes.grid}>
              {photos.map((photo) => (
                <Photo key={photo.id} photo={photo} />
              ))}
            </div>
          )}
        </div>
      )}
    </Loaded>
  );
}

function Photo({ photo: { thumbUrl, url, category } }: { photo: VehiclePhoto }) {
  return (
    <figure className={classes.photo}>
      <img src={thumbUrl || url} alt="" loading="lazy" />
      <figcaption>{PhotoCategory[category].label}</figcaption>
    </figure>
  );
}
