import { useContainer } from '~/core/container';
import { quoteRequestRepositoryProvider } from '~/data/providers/quoteRequestRepositoryProvider';
import type { QuotePhoto } from '~/domain/entities/quote_center/QuotePhoto';
import { LoadedPicture } from '~/shared/widgets/LoadedPicture';
import { quotePhotosProvider } from '../quotePhotosProvider';

interface QuotePhotoImageProps {
  requestId: string;
  photo: QuotePhoto;
  /** Small, for a list. */
  preview?: boolean;
  fit?: 'contain' | 'cover';
}

/** Fills its box with a photo that a customer has sent. */
export function QuotePhotoImage({ requestId, photo: { id }, preview = false, fit = 'cover' }: QuotePhotoImageProps) {
  const container = useContainer();
  const key = `${requestId}:${id}:${preview}`;
  const load = () => {
    const quotes = container.read(quoteRequestRepositoryProvider);
    return container.read(quotePhotosProvider).find(key, () => quotes.photoBytes(requestId, id, preview));
  };
  return <LoadedPicture key={key} load={load} fit={fit} />;
}
