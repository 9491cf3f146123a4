/*
 * Puts a menu on a thumbnail, with entries that depend on the rights of the signed-in user and on
 * the state of the photo. The work itself is done by the actions passed in; a tap goes to the
 * parent, and a long press asks for a tag suggestion.
 */
import { useRef } from 'react';
import { useWatch } from '~/core/container';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import type { VehiclePhoto } from '~/domain/entities/VehiclePhoto';
import { currentUserProvider } from '~/features/auth/authControllerProvider';
import { Menu } from '~/ui/Menu';
import { canTogglePhotoShare } from '../photoSharing';
import classes from './GalleryPhoto.module.css';
import { PhotoThumbnail } from './PhotoThumbnail';
import type { PhotoActions } from './usePhotoActions';

interface GalleryPhotoProps {
  photo: VehiclePhoto;
  onTap: () => void;
  actions: PhotoActions;
}

/** A photo with a menu of what the member may do with it. */
export function GalleryPhoto({ photo, onTap, actions }: GalleryPhotoProps) {
  // Without a user this is undefined, and the checks of rights below are asked with that.
  const access = useWatch(currentUserProvider, (user) => user?.access);
  const menu = useRef<HTMLDivElement>(null);
  const mayManage = RolePermissions.canManageVehicles(access);
  // A condition that fails leaves a value that is no object, and the filter at the end drops it.
  // If nothing remains, no menu is drawn.
  const entries = [
    mayManage &&
      canTogglePhotoShare(photo) && {
        label: photo.isShareable ? 'Paylaşımı kaldır' : 'Müşteriyle paylaş',
        onSelected: () => actions.toggleShare(photo),
        dataKey: 'share',
      },
    mayManage &&
      (photo.url || photo.localPath) && {
        label: 'Kaydet / Paylaş',
        // Measured when the entry is chosen and not at render, so that the rectangle fits where
        // the menu stands by then.
        onSelected: () => actions.share(photo, menu.current?.getBoundingClientRect()),
        dataKey: 'export',
      },
    RolePermissions.canDelete(access) &&
      photo.syncStatus === 'synced' && {
        label: 'Fotoğrafı sil',
        onSelected: () => void actions.remove(photo),
        color: rvTokens.dangerText,
        dataKey: 'delete',
      },
  ].filter((entry) => typeof entry === 'object');
  return (
    <>
      <PhotoThumbnail photo={photo} onTap={onTap} onLongPress={() => void actions.suggestTag(photo)} />
      {entries.length > 0 && (
        <div ref={menu} className={classes.menu}>
          <Menu tooltip="Fotoğraf işlemleri" entries={entries} dataKey={`photo-menu-${photo.id}`} />
        </div>
      )}
    </>
  );
}
