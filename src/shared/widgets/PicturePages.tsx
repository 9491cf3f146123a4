import chevronLeft from 'icon:chevron_left';
import chevronRight from 'icon:chevron_right';
import { type ReactNode, useRef } from 'react';
import { IconButton } from '~/ui/IconButton';
import classes from './PicturePages.module.css';
import { usePhotoFingers } from './usePhotoFingers';

export interface PicturePage {
  readonly key: string;
  /** What it shows, for screen readers. */
  readonly label: string;
  readonly picture: ReactNode;
}

interface PicturePagesProps {
  pages: readonly PicturePage[];
  /** Of the one that is shown. */
  index: number;
  onTurned?: (index: number) => void;
  /** How much two fingers may enlarge it. */
  largest?: number;
  dataKey?: string;
}

const stay = () => {};

/** Pictures side by side, to be swiped through and to be enlarged with two fingers. Only the next ones are loaded. */
export function PicturePages({ pages, index, onTurned = stay, largest, dataKey }: PicturePagesProps) {
  const track = useRef<HTMLDivElement>(null);
  const shown = useRef<HTMLDivElement>(null);
  const last = pages.length - 1;
  const fingers = usePhotoFingers({ track, shown, index, last, onTurned, largest });
  return (
    <div className={classes.stage} data-key={dataKey} {...fingers}>
      <div ref={track} className={classes.track}>
        {pages.map(
          ({ key, label, picture }, i) =>
            Math.abs(i - index) <= 1 && (
              <div
                key={key}
                ref={i === index ? shown : undefined}
                className={classes.page}
                style={{ left: `${i * 100}%` }}
                role="img"
                aria-label={label}
                aria-hidden={i !== index}
              >
                {picture}
              </div>
            ),
        )}
      </div>
      {index > 0 && (
        <span className={classes.previous}>
          <IconButton icon={chevronLeft} tooltip="Önceki fotoğraf" onPressed={() => onTurned(index - 1)} />
        </span>
      )}
      {index < last && (
        <span className={classes.next}>
          <IconButton icon={chevronRight} tooltip="Sonraki fotoğraf" onPressed={() => onTurned(index + 1)} />
        </span>
      )}
    </div>
  );
}
