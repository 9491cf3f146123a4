import photoIcon from 'icon:photo';
import { useState } from 'react';
import { SkeletonBox } from '~/core/theme/motion/SkeletonBox';
import type { VehiclePhoto } from '~/domain/entities/VehiclePhoto';
import { PhotoCategory } from '~/domain/enums/PhotoCategory';
import { Icon } from '~/ui/Icon';
import classes from './PhotoThumbnailLite.module.css';

/** Fills its tile with the photo and what it shows. Where it can't be had, a drawing stands for it. */
export function PhotoThumbnailLite({ photo: { id, thumbUrl, url, category } }: { photo: VehiclePhoto }) {
  const address = thumbUrl || url;
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>(address ? 'loading' : 'failed');
  return (
    <figure className={address ? classes.photo : `${classes.photo} ${classes.missing}`}>
      {state === 'loading' && <SkeletonBox height="100%" radius={0} />}
      {state === 'failed' && <Icon path={photoIcon} />}
      {state !== 'failed' && (
        <img
          src={address}
          alt=""
          loading="lazy"
          decoding="async"
          onLoad={() => setState('loaded')}
          onError={() => setState('failed')}
          data-key={`photo-thumb-network-${id}`}
        />
      )}
      <figcaption>{PhotoCategory[category].label}</figcaption>
    </figure>
  );
}
