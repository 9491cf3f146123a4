import storefront from 'icon:storefront';
import type { CSSProperties } from 'react';
import type { DirectoryPhoto } from '~/domain/entities/DirectoryBusiness';
import { Picture } from '~/shared/widgets/Picture';
import { Icon } from '~/ui/Icon';

interface ShopPictureProps {
  photo: DirectoryPhoto | undefined;
  iconSize: number;
  style: CSSProperties;
}

/** A workshop's cover, the small one if there is one. */
export const ShopPicture = ({ photo, iconSize, style }: ShopPictureProps) => (
  <Picture src={photo?.thumb ?? photo?.url} style={style}>
    <Icon path={storefront} size={iconSize} />
  </Picture>
);

/** A workshop's cover as a square at the side of a row. */
export const Thumbnail = ({ photo, side }: { photo: DirectoryPhoto | undefined; side: number }) => (
  <ShopPicture photo={photo} iconSize={0.42 * side} style={{ width: side, height: side, borderRadius: 12 }} />
);
