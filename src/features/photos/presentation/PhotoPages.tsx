import chevronLeft from 'icon:chevron_left';
import chevronRight from 'icon:chevron_right';
import { useRef } from 'react';
import type { VehiclePhoto } from '~/domain/entities/VehiclePhoto';
import { PhotoCategory } from '~/domain/enums/PhotoCategory';
import { IconButton } from '~/ui/IconButton';
import { PhotoContent } from './PhotoContent';
import classes from './PhotoPages.module.css';
import { usePhotoFingers } from './usePhotoFingers';

interface PhotoPagesProps {
  photos: readonly VehiclePhoto[];
  /** Of the one that is shown. */
  index: number;
  onTurned: (index: number) => void;
}

/** Photos side by side, to be swiped through and to be enlarged with two fingers. Only the next ones are loaded. */
export function PhotoPages({ photos, index, onTurned }: PhotoPagesProps) {
  const track = useRef<HTMLDivElement>(null);
  const shown = useRef<HTMLDivElement>(null);
  const last = photos.length - 1;
  const fingers = usePhotoFingers({ track, shown, index, last, onTurned });
  return (
    <div className={classes.stage} data-key="photo-pager" {...fingers}>
      <div ref={track} className={classes.track}>
        {photos.map(
          (photo, i) =>
            Math.abs(i - index) <= 1 && (
              <div
                key={photo.id}
                ref={i === index ? shown : undefined}
                className={classes.page}
                style={{ left: `${i * 100}%` }}
                role="img"
                aria-label={`${PhotoCategory[photo.category].label} fotoğrafı`}
                aria-hidden={i !== index}
              >
                <PhotoContent photo={photo} fit="contain" />
              </div>
            ),
        )}
      </div>
      {index > 0 && (
        <span className={classes.previous}>
          <IconButton icon={chevronLeft} tooltip="Önceki fotoğraf" onPressed={() => onTurned(index - 1)} />
        </span>
      )}
      {index < last && (
        <span className={classes.next}>
          <IconButton icon={chevronRight} tooltip="Sonraki fotoğraf" onPressed={() => onTurned(index + 1)} />
        </span>
      )}
    </div>
  );
}
