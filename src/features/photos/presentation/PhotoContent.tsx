import photoCamera from 'icon:photo_camera';
import type { VehiclePhoto } from '~/domain/entities/VehiclePhoto';
import { Icon } from '~/ui/Icon';
import classes from './PhotoContent.module.css';
import { usePicture } from './usePicture';

interface PhotoContentProps {
  photo: VehiclePhoto;
  /** The whole photo, or as much of it as fills the box. */
  fit: 'contain' | 'cover';
  /** For a small box. */
  thumbnail?: boolean;
}

/** Fills its box with a photo. A drawing stands there until it has come, and where it can't be had. */
export function PhotoContent({ photo, fit, thumbnail = false }: PhotoContentProps) {
  const { state, image } = usePicture(photo, { small: thumbnail });
  return (
    <span className={classes.content}>
      {state !== 'loaded' && (
        <span className={classes.placeholder}>
          <Icon path={photoCamera} />
        </span>
      )}
      {image && <img key={image.src} {...image} alt="" style={{ objectFit: fit }} />}
    </span>
  );
}
