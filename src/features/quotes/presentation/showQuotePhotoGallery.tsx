import type { AppContext } from '~/core/router';
import type { QuotePhoto } from '~/domain/entities/quote_center/QuotePhoto';
import { PictureGallery } from '~/shared/widgets/PictureGallery';
import { QuotePhotoImage } from './QuotePhotoImage';

interface Gallery {
  requestId: string;
  photos: readonly QuotePhoto[];
  /** The index of the photo to begin with. */
  first: number;
}

/** Shows a customer's photos one by one on the whole screen, to be swiped through and enlarged. */
export async function showQuotePhotoGallery(
  { router }: AppContext,
  { requestId, photos, first }: Gallery,
): Promise<void> {
  const pages = photos.map((photo, i) => ({
    key: photo.id,
    label: `Fotoğraf ${i + 1} / ${photos.length}`,
    picture: <QuotePhotoImage requestId={requestId} photo={photo} fit="contain" />,
  }));
  await router.show(<PictureGallery label="Fotoğraflar" pages={pages} first={first} closeKey="quote-gallery-close" />);
}
