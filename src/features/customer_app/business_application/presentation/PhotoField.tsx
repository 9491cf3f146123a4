/*
 * Lets the user take or choose one picture and hands its path to the parent, which owns the value.
 * Without a path there are two source buttons, with one there is a preview and a button to remove
 * it. To replace a picture, it is therefore removed first. Picking runs through useSave, which
 * supplies the running flag and turns failures into a message.
 */
import close from 'icon:close';
import photoCamera from 'icon:photo_camera';
import photoLibrary from 'icon:photo_library';
import { useState } from 'react';
import { useContainer } from '~/core/container';
import { MessageError } from '~/core/utils/errors';
import { vitrinPhotoPickerProvider } from '~/features/customer_app/business_application/vitrinPhotoPickerProvider';
import { Button } from '~/ui/Button';
import { IconButton } from '~/ui/IconButton';
import { Note } from '~/ui/Note';
import { useSave } from '~/ui/saving/useSave';
import classes from './PhotoField.module.css';

interface PhotoFieldProps {
  title: string;
  note?: string;
  /** Of the picture that was taken or chosen. */
  path: string | undefined;
  /**
   * Called with undefined when the picture is removed, so the parent must accept an empty value.
   */
  onChanged: (path: string | undefined) => void;
  error?: string;
  dataKey?: string;
}

/** One picture of a form, from the camera or the gallery. */
export function PhotoField({ title, note, path, onChanged, error, dataKey }: PhotoFieldProps) {
  const container = useContainer();
  // The saving flag means picking here, and it disables both buttons, so camera and gallery can't
  // be opened at the same time.
  const { saving: picking, save } = useSave();
  const pick = (source: 'camera' | 'gallery') =>
    void save(
      async () => {
        // A picker that returns nothing, as when no picture was chosen, leaves the value untouched
        // and counts as no failure.
        const picked = await container.read(vitrinPhotoPickerProvider)(source);
        if (picked) onChanged(picked);
      },
      {
        changesData: false,
        // Only a MessageError carries words meant for the user; any other error gets the general
        // text.
        failed: (error) => (error instanceof MessageError ? error.message : 'Fotoğraf alınamadı. Tekrar dene.'),
      },
    );
  return (
    <fieldset className={classes.field} data-key={dataKey}>
      <legend>{title}</legend>
      {note && <Note faint>{note}</Note>}
      {path ? (
        <div className={classes.chosen}>
          <Picture key={path} path={path} title={title} />
          <span className={classes.remove}>
            <IconButton icon={close} tooltip="Kaldır" variant="tonal" onPressed={() => onChanged(undefined)} />
          </span>
        </div>
      ) : (
        <div className={classes.sources}>
          <Button variant="outlined" icon={photoCamera} enabled={!picking} onPressed={() => pick('camera')}>
            Çek
          </Button>
          <Button variant="outlined" icon={photoLibrary} enabled={!picking} onPressed={() => pick('gallery')}>
            Galeriden
          </Button>
        </div>
      )}
      {error && (
        <p className={classes.error} role="alert">
          {error}
        </p>
      )}
    </fieldset>
  );
}

/** An empty box where the file can't be shown. */
function Picture({ path, title }: { path: string; title: string }) {
  // Picture is keyed by its path, so a new picture starts with this flag cleared and isn't hidden
  // by an earlier one that failed to load.
  const [isBroken, setBroken] = useState(false);
  if (isBroken) return <div className={classes.broken} />;
  return <img src={path} alt={title} onError={() => setBroken(true)} />;
}
