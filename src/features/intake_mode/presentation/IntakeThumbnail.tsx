import { useEffect, useRef } from 'react';
import { readLocalFile } from '~/platform/localFile';
import classes from './IntakeThumbnail.module.css';

/** Enough for the sharpest screens. */
const PIXELS_PER_UNIT = 3;

/** The photo as a small square. It is also decoded as a small one: a whole walk round a vehicle stays in sight. */
export function IntakeThumbnail({ path, size = 72 }: { path: string; size?: number }) {
  const picture = useRef<HTMLCanvasElement>(null);
  useEffect(() => {
    let isWanted = true;
    const draw = async () => {
      const photo = await readLocalFile(path);
      const drawing = await createImageBitmap(photo, { resizeWidth: size * PIXELS_PER_UNIT, resizeQuality: 'medium' });
      if (!isWanted || !picture.current) return drawing.close();
      picture.current.width = drawing.width;
      picture.current.height = drawing.height;
      picture.current.getContext('bitmaprenderer')?.transferFromImageBitmap(drawing);
    };
    // Without its photo it stays dark.
    draw().catch(() => {});
    return () => {
      isWanted = false;
    };
  }, [path, size]);
  return <canvas ref={picture} className={classes.picture} style={{ width: size, height: size }} />;
}
