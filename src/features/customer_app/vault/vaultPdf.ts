import { CrashReporter } from '~/core/monitoring/CrashReporter';
import { MessageError } from '~/core/utils/errors';
import { platform } from '~/platform';
import { PdfRefusedError, type PickedPdf } from '~/platform/pdfPicker';
import type { VaultTempFiles } from './VaultTempFiles';

const MOST_BYTES = 15 * 2 ** 20;

const OPEN_FAILED = 'PDF alınamadı. Dosyayı telefonuna indirip tekrar dene.';
const REASONS = new Map([
  ['read_failed', 'Bu PDF okunamadı. Dosyayı telefonuna indirip tekrar dene.'],
  ['not_pdf', 'Bu dosya PDF değil. Bir PDF seç.'],
  ['too_large', 'Bu PDF çok büyük. Belge en çok 15 MB olabilir.'],
]);

/** Why a PDF can't go into the vault, in words for its owner. */
export class VaultPdfException extends MessageError {
  override name = 'VaultPdfException';
  readonly code: string;

  constructor(reason: string) {
    super(REASONS.get(reason) ?? OPEN_FAILED);
    this.code = REASONS.has(reason) ? reason : 'open_failed';
  }
}

function rejected(reason: string): VaultPdfException {
  const rejection = new VaultPdfException(reason);
  CrashReporter.addBreadcrumb({
    message: 'pdf_pick_rejected',
    category: 'customer_vault',
    data: { reason: rejection.code },
  });
  return rejection;
}

/** Lets a vehicle owner choose a PDF; none when they go back. */
export async function pickVaultPdf(files: VaultTempFiles): Promise<PickedPdf | undefined> {
  const pdf = await platform.pickPdf(MOST_BYTES).catch((error: unknown) => {
    throw rejected(error instanceof PdfRefusedError ? error.message : 'open_failed');
  });
  if (!pdf) return undefined;
  const { path } = pdf;
  if (!path) throw rejected('read_failed');
  const size = Number.isInteger(pdf.size) ? pdf.size : 0;
  if (size >= 1 && size <= MOST_BYTES) {
    files.keep(path);
    return pdf;
  }
  await files.discard(path);
  throw rejected(size > MOST_BYTES ? 'too_large' : 'read_failed');
}
