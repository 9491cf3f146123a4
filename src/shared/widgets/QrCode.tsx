import { LoadedPicture } from './LoadedPicture';
import classes from './QrCode.module.css';

/** Without the light margin that a code needs around it. */
async function draw(text: string): Promise<Blob> {
  const { renderSVG } = await import('uqr');
  // To look for the best of the eight patterns would take a slow phone two frames. Cameras read each as well.
  return new Blob([renderSVG(text, { border: 0, maskPattern: 0 })], { type: 'image/svg+xml' });
}

interface QrCodeProps {
  /** What a phone's camera reads. */
  text: string;
  label: string;
}

/** A QR code on a white square, as wide as there is room for a code that is held up to another phone. */
export function QrCode({ text, label }: QrCodeProps) {
  return (
    <div className={classes.square} role="img" aria-label={label}>
      <LoadedPicture key={text} fit="contain" load={() => draw(text)} />
    </div>
  );
}
