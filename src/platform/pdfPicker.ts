import { chooseFiles } from './chooseFiles';
import { browserTemporaryFiles } from './temporaryFiles';

export interface PickedPdf {
  /** Of a copy that belongs to the app. */
  readonly path: string;
  /** In bytes. */
  readonly size: number;
}

/** Why a chosen file will not do, as its `message`: "read_failed", "not_pdf" or "too_large". */
export class PdfRefusedError extends Error {
  override name = 'PdfRefusedError';
}

/** Lets the user choose a PDF; none when they go back. */
export type PickPdf = (maxBytes: number) => Promise<PickedPdf | undefined>;

const SIGNATURE = '%PDF-';

export const pickPdfInBrowser: PickPdf = async (maxBytes) => {
  const [file] = await chooseFiles({ type: 'application/pdf' });
  if (!file) return undefined;
  if (file.size > maxBytes) throw new PdfRefusedError('too_large');
  // A file in the cloud may be listed and yet not be had.
  const content = await file.arrayBuffer().catch((cause) => {
    throw new PdfRefusedError('read_failed', { cause });
  });
  const start = new TextDecoder('latin1').decode(content.slice(0, SIGNATURE.length));
  if (start !== SIGNATURE) throw new PdfRefusedError('not_pdf');
  const copy = new Blob([content], { type: 'application/pdf' });
  return { path: await browserTemporaryFiles.write(copy), size: copy.size };
};
