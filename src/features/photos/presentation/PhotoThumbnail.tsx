/*
 * Draws a photo as a button that fills its tile, with labels for its category, for being visible
 * to the customer and for its sync state. The photo itself comes from PhotoContent in its small
 * form, and children are drawn last, after the labels. Taps and long presses are passed to the
 * caller.
 */
import type { CSSProperties, ReactNode } from 'react';
import type { VehiclePhoto } from '~/domain/entities/VehiclePhoto';
import { PhotoCategory } from '~/domain/enums/PhotoCategory';
import { PhotoSyncStatus } from '~/domain/enums/PhotoSyncStatus';
import { photoSyncStatusStyle } from '~/shared/statusStyles';
import { useLongPress } from '~/ui/useLongPress';
import { photoVisibleToCustomer } from '../photoSharing';
import { PhotoContent } from './PhotoContent';
import classes from './PhotoThumbnail.module.css';

interface PhotoThumbnailProps {
  photo: VehiclePhoto;
  onTap?: () => void;
  onLongPress?: () => void;
  /** Lies over the photo. */
  children?: ReactNode;
}

/**
 * Handed to the style sheet as the variable --color, so the label's look stays there and only the
 * colour depends on the state.
 */
const photoSyncColor = (status: PhotoSyncStatus) => photoSyncStatusStyle(status).color;

/** Fills its tile with a photo: what it shows, whether the customer sees it and whether the server has it. */
export function PhotoThumbnail({ photo, onTap, onLongPress, children }: PhotoThumbnailProps) {
  const { id, category, syncStatus } = photo;
  // The hook has to run on each render, whether or not a long press is wanted. Its handlers are
  // put on the button only when onLongPress is given.
  const longPress = useLongPress(() => onLongPress?.());
  return (
    <button type="button" className={classes.photo} onClick={onTap} {...(onLongPress && longPress)}>
      <PhotoContent photo={photo} fit="cover" thumbnail />
      <span className={classes.labels}>
        <span className={classes.category}>{PhotoCategory[category].label}</span>
        {photoVisibleToCustomer(photo) && (
          <span className={classes.shared} data-key={`photo-shared-${id}`}>
            Müşteri görüyor
          </span>
        )}
      </span>
      <span className={classes.sync} style={{ '--color': photoSyncColor(syncStatus) } as CSSProperties}>
        {PhotoSyncStatus[syncStatus].label}
      </span>
      {children}
    </button>
  );
}
