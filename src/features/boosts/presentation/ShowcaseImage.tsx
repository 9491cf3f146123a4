import type { ReactNode } from 'react';
import { Picture } from '~/shared/widgets/Picture';
import { webPicture } from '../webPicture';

interface ShowcaseImageProps {
  address: string | undefined;
  /** Stands there until the picture does, and where there is none. */
  children: ReactNode;
}

/** A picture of a workshop, as large as its box. */
export const ShowcaseImage = ({ address, children }: ShowcaseImageProps) => (
  <Picture src={webPicture(address)} style={{ width: '100%', height: '100%' }}>
    {children}
  </Picture>
);
