import photoIcon from 'icon:photo';
import { SkeletonBox } from '~/core/theme/motion/SkeletonBox';
import type { VehiclePhoto } from '~/domain/entities/VehiclePhoto';
import { PhotoCategory } from '~/domain/enums/PhotoCategory';
import { Icon } from '~/ui/Icon';
import classes from './PhotoThumbnailLite.module.css';
import { usePicture } from './usePicture';

/** Fills its tile with the photo and what it shows. Where it can't be had, a drawing stands for it. */
export function PhotoThumbnailLite({ photo }: { photo: VehiclePhoto }) {
  const { state, image } = usePicture(photo, { small: true });
  return (
    <figure className={state === 'missing' ? `${classes.photo} ${classes.missing}` : classes.photo}>
      {state === 'loading' && <SkeletonBox height="100%" radius={0} />}
      {!image && <Icon path={photoIcon} />}
      {image && <img key={image.src} {...image} alt="" data-key={`photo-thumb-network-${photo.id}`} />}
      <figcaption>{PhotoCategory[photo.category].label}</figcaption>
    </figure>
  );
}
