import close from 'icon:close';
import { useState } from 'react';
import { type AppContext, useLayer } from '~/core/router';
import type { QuotePhoto } from '~/domain/entities/quote_center/QuotePhoto';
import { PicturePages } from '~/features/photos/presentation/PicturePages';
import { Barrier } from '~/ui/Barrier';
import { IconButton } from '~/ui/IconButton';
import { QuotePhotoImage } from './QuotePhotoImage';
import classes from './showQuotePhotoGallery.module.css';

interface GalleryProps {
  requestId: string;
  photos: readonly QuotePhoto[];
  /** The index of the photo to begin with. */
  first: number;
}

/** Shows a customer's photos one by one on the whole screen, to be swiped through and enlarged. */
export async function showQuotePhotoGallery({ router }: AppContext, gallery: GalleryProps): Promise<void> {
  await router.show(<Gallery {...gallery} />);
}

function Gallery({ requestId, photos, first }: GalleryProps) {
  const { dismiss } = useLayer();
  const [index, setIndex] = useState(first);
  const pages = photos.map((photo, i) => ({
    key: photo.id,
    label: `Fotoğraf ${i + 1} / ${photos.length}`,
    picture: <QuotePhotoImage requestId={requestId} photo={photo} fit="contain" />,
  }));
  return (
    <>
      <Barrier onDismiss={dismiss} />
      <div className={classes.gallery} role="dialog" aria-modal="true" aria-label="Fotoğraflar">
        <PicturePages pages={pages} index={index} onTurned={setIndex} />
        <span className={classes.close}>
          <IconButton icon={close} tooltip="Kapat" onPressed={dismiss} dataKey="quote-gallery-close" />
        </span>
      </div>
    </>
  );
}
