import { Picture } from '~/shared/widgets/Picture';
import classes from './PhotoPager.module.css';

/** Pictures of a workshop, from edge to edge, to swipe through. */
export function PhotoPager({ photos }: { photos: readonly string[] }) {
  if (photos.length === 0) return null;
  return (
    // biome-ignore lint/a11y/noNoninteractiveTabindex: keys scroll what has the focus
    <ul className={classes.pager} tabIndex={0} aria-label="Fotoğraflar">
      {photos.map((photo, i) => (
        <li key={photo}>
          <Picture src={photo} style={{ height: 210 }} />
          {photos.length > 1 && (
            <span className={classes.place}>
              {i + 1} / {photos.length}
            </span>
          )}
        </li>
      ))}
    </ul>
  );
}
