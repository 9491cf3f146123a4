import { useAppContext } from '~/core/router';
import type { JobPoolPhoto } from '~/domain/entities/JobPoolPhoto';
import classes from './JobPool.module.css';
import { JobPoolPhotoImage } from './JobPoolPhotoImage';
import { showLeadPhoto } from './showLeadPhoto';

export function LeadPhotoStrip({ photos }: { photos: readonly JobPoolPhoto[] }) {
  const context = useAppContext();
  return (
    <ul className={classes.photos} data-key="pool-detail-photos">
      {photos.map((photo, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a photo has no id, and its place never changes
        <li key={i}>
          <button
            type="button"
            className={classes.photo}
            aria-label={`Fotoğraf ${i + 1} / ${photos.length}`}
            onClick={() => void showLeadPhoto(context, photo)}
          >
            <JobPoolPhotoImage photo={photo} fit="cover" preview />
          </button>
        </li>
      ))}
    </ul>
  );
}
