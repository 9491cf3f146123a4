import { useAppContext } from '~/core/router';
import type { QuotePhoto } from '~/domain/entities/quote_center/QuotePhoto';
import { PhotoStrip } from '~/shared/widgets/PhotoStrip';
import { QuotePhotoImage } from './QuotePhotoImage';
import { showQuotePhotoGallery } from './showQuotePhotoGallery';

interface QuotePhotoStripProps {
  requestId: string;
  photos: readonly QuotePhoto[];
}

export function QuotePhotoStrip({ requestId, photos }: QuotePhotoStripProps) {
  const context = useAppContext();
  return (
    <PhotoStrip
      photos={photos}
      width={136}
      height={104}
      onPressed={(first) => void showQuotePhotoGallery(context, { requestId, photos, first })}
      keyOf={({ id }) => `quote-photo-${id}`}
      dataKey="quote-detail-photos"
    >
      {(photo) => <QuotePhotoImage requestId={requestId} photo={photo} preview />}
    </PhotoStrip>
  );
}
