import addAPhoto from 'icon:add_a_photo';
import photoCamera from 'icon:photo_camera';
import { useWatch } from '~/core/container';
import { useRouter } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import { PhotoThumbnailLite } from '~/features/photos/presentation/PhotoThumbnailLite';
import { photosProvider } from '~/features/providers/photos';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { Button } from '~/ui/Button';
import { Text } from '~/ui/Text';
import classes from './IntakePhotos.module.css';

export function IntakePhotos({ order: { id, vehicleId } }: { order: ServiceOrder }) {
  const router = useRouter();
  const { value: photos, loading } = useWatch(photosProvider({ orderId: id, vehicleId }));
  return (
    <SectionCard title="Kabul Fotoğrafları" icon={photoCamera}>
      <Text size={13} color={rvTokens.textSecondary}>
        Aracın geliş halini fotoğrafla belgeleyin — anlaşmazlıkta kanıt değeri taşır.
      </Text>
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
        onPressed={() => void router.push(`/photos/capture?${new URLSearchParams({ vehicleId, orderId: id })}`)}
        dataKey="intake-add-photo"
      >
        Fotoğraf Çek / Ekle
      </Button>
    </SectionCard>
  );
}
