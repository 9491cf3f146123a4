/*
 * Lets the user mark one photo as before and one as after, then submit them as a pair. The choice
 * lives in the parent: a tap reports an id, and the heading, the marks and the submit button all
 * follow from the choice that comes back. While busy, neither the tiles nor the button are
 * enabled.
 */
import compare from 'icon:compare';
import type { VehiclePhoto } from '~/domain/entities/VehiclePhoto';
import { Button } from '~/ui/Button';
import { Row } from '~/ui/Row';
import { Text } from '~/ui/Text';
import { useClosing } from '~/ui/useClosing';
import type { PairChoice } from '../showcasePairs';
import { PhotoContent } from './PhotoContent';
import classes from './ShowcasePairs.module.css';

/**
 * The earlier photo is asked for first, even if only the later one is set.
 */
function headingOf({ before, after }: PairChoice): string {
  if (!before) return 'Önce karesini seçin';
  return after ? 'İki kare seçildi' : 'Şimdi sonra karesini seçin';
}

/**
 * The choice holds ids, not photos. An id that stood on both sides would be marked as before,
 * since that is compared first.
 */
function markOf(id: string, { before, after }: PairChoice): string | undefined {
  if (id === before) return 'ÖNCE';
  return id === after ? 'SONRA' : undefined;
}

interface PairChooserProps {
  photos: readonly VehiclePhoto[];
  choice: PairChoice;
  /**
   * Also called for a tile that already has a mark; what this does to the choice is up to the
   * parent.
   */
  onTap: (id: string) => void;
  onSubmit: () => void;
  busy: boolean;
}

/** Where two photos become a pair. */
export function PairChooser({ photos, choice, onTap, onSubmit, busy }: PairChooserProps) {
  return (
    <section className={classes.chooser}>
      <Text heading weight={700}>
        {headingOf(choice)}
      </Text>
      <Row>
        {photos.map((photo) => (
          <PickTile
            key={photo.id}
            photo={photo}
            mark={markOf(photo.id, choice)}
            onTap={() => onTap(photo.id)}
            enabled={!busy}
          />
        ))}
      </Row>
      <Button
        icon={compare}
        onPressed={onSubmit}
        enabled={Boolean(choice.before && choice.after)}
        busy={busy}
        dataKey="showcase-pair-submit"
      >
        Vitrine ekle
      </Button>
    </section>
  );
}

interface PickTileProps {
  photo: VehiclePhoto;
  mark: string | undefined;
  onTap: () => void;
  enabled: boolean;
}

/**
 * The mark also gives the pressed state, so a screen reader hears that a photo is chosen. The
 * caption names the button, with a general word if there is none.
 */
function PickTile({ photo, mark, onTap, enabled }: PickTileProps) {
  const closing = useClosing(enabled);
  return (
    <button
      type="button"
      className={classes.tile}
      aria-label={photo.caption || 'Fotoğraf'}
      aria-pressed={mark !== undefined}
      {...closing}
      onClick={onTap}
    >
      <PhotoContent photo={photo} fit="cover" thumbnail />
      {mark && <span className={classes.mark}>{mark}</span>}
    </button>
  );
}
