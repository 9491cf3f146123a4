import addAPhoto from 'icon:add_a_photo';
import photoCamera from 'icon:photo_camera';
import { useWatch } from '~/core/container';
import { useRouter } from '~/core/router';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { photoCaptureLocation } from '~/features/photos/photoCaptureLocation';
import { PhotoThumbnailLite } from '~/features/photos/presentation/PhotoThumbnailLite';
import { photosProvider } from '~/features/providers/photos';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { Button } from '~/ui/Button';
import { Note } from '~/ui/Note';
import classes from './IntakePhotos.module.css';

export function IntakePhotos({ order: { id, vehicleId } }: { order: ServiceOrder }) {
  const router = useRouter();
  const { value: photos, loading } = useWatch(photosProvider({ orderId: id, vehicleId }));
  return (
    <SectionCard title="Kabul Fotoğrafları" icon={photoCamera}>
      <Note>Aracın geliş halini fotoğrafla belgeleyin — anlaşmazlıkta kanıt değeri taşır.</Note>
      {photos?.length === 0 && <p className={classes.none}>Bu iş emrinde henüz fotoğraf yok.</p>}
      {(photos ? photos.length > 0 : loading) && (
        <ul className={classes.strip}>
          {photos?.map((photo) => (
            <li key={photo.id}>
              <PhotoThumbnailLite photo={photo} />
            </li>
          ))}
        </ul>
      )}
      <Button
        wide
        icon={addAPhoto}
        onPressed={() => void router.push(photoCaptureLocation(vehicleId, id))}
        dataKey="intake-add-photo"
      >
        Fotoğraf Çek / Ekle
      </Button>
    </SectionCard>
  );
}
