import { useRef, useState } from 'react';
import { useTemporaryFile } from '~/core/data/useTemporaryFile';
import { PhotoDialog } from '~/features/photos/presentation/PhotoDialog';
import pages from '~/features/photos/presentation/PhotoPages.module.css';
import { usePhotoFingers } from '~/features/photos/presentation/usePhotoFingers';
import classes from './vault.module.css';

const LARGEST = 6;

/** A paper on the whole screen, to be enlarged with two fingers. Nothing of it stays when it closes. */
export function VaultImageViewer({ title, picture }: { title: string; picture: Blob }) {
  const { address, failed } = useTemporaryFile(async () => picture);
  const [isBroken, setIsBroken] = useState(false);
  const track = useRef<HTMLDivElement>(null);
  const shown = useRef<HTMLDivElement>(null);
  const fingers = usePhotoFingers({ track, shown, index: 0, last: 0, onTurned: () => {}, largest: LARGEST });
  return (
    <PhotoDialog title={title}>
      {failed || isBroken ? (
        <p className={classes.broken}>Bu belge açılamadı.</p>
      ) : (
        <div className={pages.stage} {...fingers}>
          <div ref={track} className={pages.track}>
            <div ref={shown} className={pages.page}>
              {address && (
                <img
                  src={address}
                  alt={title}
                  className={classes.picture}
                  draggable={false}
                  onError={() => setIsBroken(true)}
                />
              )}
            </div>
          </div>
        </div>
      )}
    </PhotoDialog>
  );
}
