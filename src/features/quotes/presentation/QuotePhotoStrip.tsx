import { useAppContext } from '~/core/router';
import type { QuotePhoto } from '~/domain/entities/quote_center/QuotePhoto';
import { QuotePhotoImage } from './QuotePhotoImage';
import classes from './QuotePhotoStrip.module.css';
import { showQuotePhotoGallery } from './showQuotePhotoGallery';

interface QuotePhotoStripProps {
  requestId: string;
  photos: readonly QuotePhoto[];
}

export function QuotePhotoStrip({ requestId, photos }: QuotePhotoStripProps) {
  const context = useAppContext();
  return (
    <ul className={classes.strip} data-key="quote-detail-photos">
      {photos.map((photo, i) => (
        <li key={photo.id}>
          <button
            type="button"
            className={classes.photo}
            aria-label={`Fotoğraf ${i + 1} / ${photos.length}`}
            onClick={() => void showQuotePhotoGallery(context, { requestId, photos, first: i })}
            data-key={`quote-photo-${photo.id}`}
          >
            <QuotePhotoImage requestId={requestId} photo={photo} preview />
          </button>
        </li>
      ))}
    </ul>
  );
}
