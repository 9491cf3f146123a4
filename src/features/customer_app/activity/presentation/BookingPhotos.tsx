import close from 'icon:close';
import photoCamera from 'icon:photo_camera';
import photoLibrary from 'icon:photo_library';
import { useContainer, useController } from '~/core/container';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { attempt } from '~/core/utils/attempt';
import { vitrinPhotoPickerProvider } from '~/features/customer_app/business_application/vitrinPhotoPickerProvider';
import { Picture } from '~/shared/widgets/Picture';
import { Button } from '~/ui/Button';
import { IconButton } from '~/ui/IconButton';
import { Row } from '~/ui/Row';
import { Text } from '~/ui/Text';
import type { BookingDraft } from '../BookingDraft';
import classes from './Booking.module.css';

/** Shows the workshop what it is about. */
export function BookingPhotos({ draft, max }: { draft: BookingDraft; max: number }) {
  const container = useContainer();
  const { photos, fieldErrors } = useController(draft);
  const add = async (source: 'camera' | 'gallery') => {
    const photo = await attempt(
      () => container.read(vitrinPhotoPickerProvider)(source),
      '[Booking] fotoğraf alınamadı: ',
    );
    const chosen = draft.state.photos;
    if (photo && chosen.length < max) draft.change({ photos: [...chosen, photo] });
  };
  const remove = (photo: string) => draft.change({ photos: photos.filter((other) => other !== photo) });
  return (
    <>
      <h2 className={classes.heading}>Fotoğraf (isteğe bağlı, en çok {max})</h2>
      {photos.length > 0 && (
        <ul className={classes.photos}>
          {photos.map((photo) => (
            <li key={photo}>
              <Picture src={photo} style={{ width: 88, height: 88, borderRadius: 12 }} />
              <IconButton icon={close} tooltip="Kaldır" size={18} onPressed={() => remove(photo)} />
            </li>
          ))}
        </ul>
      )}
      {photos.length < max && (
        <Row>
          <Button variant="outlined" icon={photoCamera} onPressed={() => void add('camera')}>
            Çek
          </Button>
          <Button variant="outlined" icon={photoLibrary} onPressed={() => void add('gallery')}>
            Galeriden
          </Button>
        </Row>
      )}
      {fieldErrors.photos && <Text color={rvTokens.dangerText}>{fieldErrors.photos}</Text>}
    </>
  );
}
