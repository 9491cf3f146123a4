import chevronLeft from 'icon:chevron_left';
import chevronRight from 'icon:chevron_right';
import close from 'icon:close';
import { useRef, useState } from 'react';
import { type AppContext, useLayer } from '~/core/router';
import type { QuotePhoto } from '~/domain/entities/quote_center/QuotePhoto';
import pages from '~/features/photos/presentation/PhotoPages.module.css';
import { usePhotoFingers } from '~/features/photos/presentation/usePhotoFingers';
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
  const track = useRef<HTMLDivElement>(null);
  const shown = useRef<HTMLDivElement>(null);
  const last = photos.length - 1;
  const fingers = usePhotoFingers({ track, shown, index, last, onTurned: setIndex });
  return (
    <>
      <Barrier onDismiss={dismiss} />
      <div className={classes.gallery} role="dialog" aria-modal="true" aria-label="Fotoğraflar">
        <div className={pages.stage} {...fingers}>
          <div ref={track} className={pages.track}>
            {photos.map(
              (photo, i) =>
                Math.abs(i - index) <= 1 && (
                  <div
                    key={photo.id}
                    ref={i === index ? shown : undefined}
                    className={pages.page}
                    style={{ left: `${i * 100}%` }}
                    role="img"
                    aria-label={`Fotoğraf ${i + 1} / ${photos.length}`}
                    aria-hidden={i !== index}
                  >
                    <QuotePhotoImage requestId={requestId} photo={photo} fit="contain" />
                  </div>
                ),
            )}
          </div>
          {index > 0 && (
            <span className={pages.previous}>
              <IconButton icon={chevronLeft} tooltip="Önceki fotoğraf" onPressed={() => setIndex(index - 1)} />
            </span>
          )}
          {index < last && (
            <span className={pages.next}>
              <IconButton icon={chevronRight} tooltip="Sonraki fotoğraf" onPressed={() => setIndex(index + 1)} />
            </span>
          )}
        </div>
        <span className={classes.close}>
          <IconButton icon={close} tooltip="Kapat" onPressed={dismiss} dataKey="quote-gallery-close" />
        </span>
      </div>
    </>
  );
}
