import { prepareZXingModule, readBarcodes } from 'zxing-wasm/reader';
import { readingFiles } from './readingFiles';

/** Looking for bar codes too takes several times as long, and any box on the way to the right code may have one. */
export type CodeKind = 'qr' | 'any';

/** In pixels of the picture's longer side: more of them only take longer. */
const SIGHT = 1280;
/** So many of the 255 shades between dark and light, or fewer, and the reader takes a code for a plain ground. */
const DIM = 64;

const reader = prepareZXingModule({
  overrides: { locateFile: () => readingFiles.codes.address },
  fireImmediately: true,
});

/** So that the first picture takes no longer than the next ones. */
export const warmUp = async (): Promise<void> => void (await reader);

/** What the codes in the picture hold, at any angle and in dim light. */
export async function readCodes(picture: VideoFrame, kind: CodeKind): Promise<string[]> {
  const pixels = pixelsOf(picture);
  const texts = await textsIn(pixels, kind);
  return texts.length === 0 && brighten(pixels) ? textsIn(pixels, kind) : texts;
}

async function textsIn(pixels: ImageData, kind: CodeKind): Promise<string[]> {
  const codes = await readBarcodes(pixels, { formats: kind === 'qr' ? ['QRCode'] : [], textMode: 'Plain' });
  return codes.map(({ text }) => text);
}

const context = new OffscreenCanvas(1, 1).getContext('2d', { willReadFrequently: true })!;

function pixelsOf(picture: VideoFrame): ImageData {
  const { displayWidth, displayHeight } = picture;
  const scale = Math.min(1, SIGHT / Math.max(displayWidth, displayHeight));
  const { canvas } = context;
  canvas.width = displayWidth * scale;
  canvas.height = displayHeight * scale;
  context.drawImage(picture, 0, 0, canvas.width, canvas.height);
  return context.getImageData(0, 0, canvas.width, canvas.height);
}

/** Where the middle of the picture is dim, spreads its shades over all that there are. False where it is not. */
function brighten({ data, width, height }: ImageData): boolean {
  const shades: number[] = [];
  for (let y = height >> 2; y < height * 0.75; y += 4) {
    for (let x = width >> 2; x < width * 0.75; x += 4) shades.push(data[4 * (y * width + x) + 1]!);
  }
  const sorted = Uint8Array.from(shades).sort();
  const [dark, light] = [0.02, 0.98].map((part) => sorted[Math.floor(part * sorted.length)]!) as [number, number];
  if (light - dark > DIM) return false;
  const gain = 255 / Math.max(1, light - dark);
  for (let i = 0; i < data.length; i += 4) {
    const shade = (data[i + 1]! - dark) * gain;
    data[i] = shade;
    data[i + 1] = shade;
    data[i + 2] = shade;
  }
  return true;
}
