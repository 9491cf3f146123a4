import { type CSSProperties, type ReactNode, useState } from 'react';
import classes from './Picture.module.css';

interface PictureProps {
  src: string | undefined;
  /** Its measures: they hold before the picture is there, too. */
  style: CSSProperties;
  /** Stands there until the picture does, and where there is none. */
  children?: ReactNode;
}

/** A picture that fills its box, cropped. What it shows is said beside it. */
export function Picture({ src, style, children }: PictureProps) {
  const [failed, setFailed] = useState<string>();
  return (
    <span className={classes.box} style={style}>
      {children}
      {src && src !== failed && (
        <img src={src} alt="" loading="lazy" decoding="async" draggable={false} onError={() => setFailed(src)} />
      )}
    </span>
  );
}
