/*
 * Shows the photos of a lead as a strip of cropped previews and opens the pressed one through
 * showLeadPhoto.
 */
import { useAppContext } from '~/core/router';
import type { JobPoolPhoto } from '~/domain/entities/JobPoolPhoto';
import { PhotoStrip } from '~/shared/widgets/PhotoStrip';
import { JobPoolPhotoImage } from './JobPoolPhotoImage';
import { showLeadPhoto } from './showLeadPhoto';

export function LeadPhotoStrip({ photos }: { photos: readonly JobPoolPhoto[] }) {
  const context = useAppContext();
  // The index from PhotoStrip has to point into this same array, which is what the non-null
  // assertion relies on.
  return (
    <PhotoStrip
      photos={photos}
      width={128}
      height={96}
      onPressed={(i) => void showLeadPhoto(context, photos[i]!)}
      dataKey="pool-detail-photos"
    >
      {(photo) => <JobPoolPhotoImage photo={photo} fit="cover" preview />}
    </PhotoStrip>
  );
}
