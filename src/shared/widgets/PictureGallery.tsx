import close from 'icon:close';
import { useState } from 'react';
import { useLayer } from '~/core/router';
import { Barrier } from '~/ui/Barrier';
import { IconButton } from '~/ui/IconButton';
import classes from './PictureGallery.module.css';
import { type PicturePage, PicturePages } from './PicturePages';

interface PictureGalleryProps {
  label: string;
  pages: readonly PicturePage[];
  /** The index of the picture to begin with. */
  first?: number;
  closeKey?: string;
}

/** Pictures on the whole screen with nothing around them, to be swiped through and enlarged. */
export function PictureGallery({ label, pages, first = 0, closeKey }: PictureGalleryProps) {
  const { dismiss } = useLayer();
  const [index, setIndex] = useState(first);
  return (
    <>
      <Barrier onDismiss={dismiss} />
      <div className={classes.dialog} role="dialog" aria-modal="true" aria-label={label} tabIndex={-1}>
        <PicturePages pages={pages} index={index} onTurned={setIndex} />
        <span className={classes.close}>
          <IconButton icon={close} tooltip="Kapat" onPressed={dismiss} dataKey={closeKey} />
        </span>
      </div>
    </>
  );
}
