import { pictureSize } from '~/core/utils/pictureSize';

export interface CreativeCheck {
  /** Why the picture can't be taken. */
  readonly error?: string;
  /** What the workshop had better know. */
  readonly warning?: string;
  readonly width?: number;
  readonly height?: number;
}

const MOST_BYTES = 8 * 1024 * 1024;
const LEAST_WIDTH = 320;
/** Width by height, from 4:5 to 1.91:1, each with a little room. */
const NARROWEST = 0.799;
const WIDEST = 1.911;

/** Whether a picture is fit for an ad. */
export function inspectCreative(bytes: Uint8Array): CreativeCheck {
  if (bytes.length > MOST_BYTES) return { error: 'Görsel en çok 8 MB olabilir.' };
  const size = pictureSize(bytes);
  if (!size) return { error: 'Yalnız JPG, PNG ya da WEBP fotoğraf yükleyebilirsiniz.' };
  const { width, height } = size;
  if (width < 1 || height < 1) return { error: 'Görsel okunamadı. JPG, PNG ya da WEBP yükleyin.' };
  if (width < LEAST_WIDTH) return { ...size, error: 'Görsel çok küçük (en az 320 piksel genişlik).' };
  const ratio = width / height;
  if (ratio >= NARROWEST && ratio <= WIDEST) return size;
  return {
    ...size,
    warning:
      'Oran 4:5 – 1.91:1 dışında; sitede reklam görseli yatay kapak alanında gösterilir, kenarları kırpılabilir.',
  };
}
