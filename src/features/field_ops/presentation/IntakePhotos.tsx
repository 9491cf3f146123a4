import addAPhoto from 'icon:add_a_photo';
import photoCamera from 'icon:photo_camera';
import { useRouter } from '~/core/router';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { photoCaptureLocation } from '~/features/photos/photoCaptureLocation';
import { PhotoThumbnailLite } from '~/features/photos/presentation/PhotoThumbnailLite';
import { photosProvider } from '~/features/providers/photos';
import { Loaded } from '~/shared/widgets/Loaded';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { Button } from '~/ui/Button';
import { Note } from '~/ui/Note';
import classes from './IntakePhotos.module.css';

export function IntakePhotos({ order: { id, vehicleId } }: { order: ServiceOrder }) {
  const router = useRouter();
  return (
    <SectionCard title="Kabul Fotoğrafları" icon={photoCamera}>
      <Note>Aracın geliş halini fotoğrafla belgeleyin — anlaşmazlıkta kanıt değeri taşır.</Note>
      <Loaded
        compact
        source={photosProvider({ orderId: id, vehicleId })}
        placeholder={<ul className={classes.strip} />}
        failedTitle="Fotoğraflar yüklenemedi"
      >
        {(photos) =>
          photos.length === 0 ? (
            <p className={classes.none}>Bu iş emrinde henüz fotoğraf yok.</p>
          ) : (
            <ul className={classes.strip}>
              {photos.map((photo) => (
                <li key={photo.id}>
                  <PhotoThumbnailLite photo={photo} />
                </li>
              ))}
            </ul>
          )
        }
      </Loaded>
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
