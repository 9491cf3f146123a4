/*
 * Draws up to three buttons for a workshop: booking, asking a price with photographs, and
 * directions. The first two open pages of the app by the slug, while directions go through
 * useVisit, which records the event before it opens the link.
 */
import directions from 'icon:directions';
import event from 'icon:event';
import photoCamera from 'icon:photo_camera';
import { useRouter } from '~/core/router';
import type { DirectoryBusinessDetail } from '~/domain/entities/DirectoryBusinessDetail';
import { Button } from '~/ui/Button';
import { directionsUri } from '../directionsUri';
import { bookingPath, newQuotePath } from '../profileLinks';
import { useVisit } from '../useVisit';
import classes from './BusinessProfile.module.css';

/** The ways to become its customer. */
export function ProfileActions({ detail }: { detail: DirectoryBusinessDetail }) {
  const { slug } = detail.business;
  const router = useRouter();
  const { showWay } = useVisit(slug);
  // Undefined when the workshop has told no more than its town; the directions button is then left
  // out.
  const way = directionsUri(detail);
  return (
    <div className={classes.actions}>
      {detail.bookingEnabled && (
        <Button wide icon={event} onPressed={() => void router.push(bookingPath(slug))}>
          Randevu al
        </Button>
      )}
      {detail.acceptsQuotes && (
        <Button variant="outlined" icon={photoCamera} onPressed={() => void router.push(newQuotePath(slug))}>
          Fotoğrafla fiyat sor
        </Button>
      )}
      {way && (
        <Button variant="outlined" icon={directions} onPressed={() => showWay(way)}>
          Yol tarifi
        </Button>
      )}
    </div>
  );
}
