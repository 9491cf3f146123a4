import { LoadedPicture } from './LoadedPicture';
import classes from './QrCode.module.css';

const draw = async (text: string) => (await import('~/core/reading/drawQrCode')).drawQrCode(text);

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
