import { prepareZXingModule, writeBarcode } from 'zxing-wasm/writer';
import { readingFiles } from './readingFiles';

prepareZXingModule({ overrides: { locateFile: () => readingFiles.codeWriter.address } });

/** Without the light margin that a code needs around it. */
export async function drawQrCode(text: string): Promise<Blob> {
  const { svg, error } = await writeBarcode(text, { format: 'QRCode', addQuietZones: false });
  if (error) throw new Error(error);
  return new Blob([svg], { type: 'image/svg+xml' });
}
