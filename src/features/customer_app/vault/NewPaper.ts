import { StateController } from '~/core/container/StateController';
import { MessageError } from '~/core/utils/errors';
import type { VaultKind } from '~/domain/entities/VaultState';
import type { VaultUpload } from '~/domain/repositories/VaultRepository';
import { platform } from '~/platform';
import { TextController } from '~/ui/form/TextController';
import type { VaultTempFiles } from './VaultTempFiles';
import { pickVaultPdf, VaultPdfException } from './vaultPdf';

interface PaperChoices {
  readonly kind?: string;
  /** A copy of what was chosen; its size is known of a PDF only. */
  readonly file?: { readonly path: string; readonly pdfBytes?: number };
  readonly vehicleId?: number;
  readonly error?: string;
}

const LIMITS = { quality: 88, maxWidth: 2_400, maxHeight: 2_400 };

/** A paper that is about to go into the vault. No copy of it outlives the sheet. */
export class NewPaper extends StateController<PaperChoices> {
  readonly title = new TextController();
  readonly #files: VaultTempFiles;
  #isPickingPdf = false;
  #isShown = false;
  #isSending = false;

  constructor(files: VaultTempFiles, kinds: readonly VaultKind[]) {
    super({ kind: kinds[0]?.key });
    this.#files = files;
  }

  change(choices: Partial<PaperChoices>): void {
    this.state = { ...this.state, ...choices };
  }

  async pickPhoto(source: 'camera' | 'gallery'): Promise<void> {
    try {
      const path = await this.#files.takePhoto(() => platform.picturePicker.pick(source, LIMITS));
      if (path) this.#choose({ path });
    } catch (error) {
      const denied = 'Fotoğraf alınamadı. İzinleri kontrol edip tekrar dene.';
      this.change({ error: error instanceof MessageError ? error.message : denied });
    }
  }

  async pickPdf(): Promise<void> {
    if (this.#isPickingPdf) return;
    this.#isPickingPdf = true;
    try {
      const pdf = await pickVaultPdf(this.#files);
      if (pdf) this.#choose({ path: pdf.path, pdfBytes: pdf.size });
    } catch (error) {
      const rejection = error instanceof MessageError ? error : new VaultPdfException('open_failed');
      this.change({ error: rejection.message });
    } finally {
      this.#isPickingPdf = false;
    }
  }

  #choose(file: NonNullable<PaperChoices['file']>): void {
    // It has come too late.
    if (!this.#isShown || this.#isSending) {
      void this.#files.discard(file.path);
      return;
    }
    this.#dropFile();
    this.change({ file, error: undefined });
  }

  #dropFile(): void {
    const { file } = this.state;
    if (file) void this.#files.discard(file.path);
    this.change({ file: undefined });
  }

  /** None until there is a file and a kind. */
  get wish(): VaultUpload | undefined {
    const { kind, file, vehicleId } = this.state;
    if (!kind || !file) return undefined;
    const title = this.title.text.trim() || undefined;
    return { address: file.path, kind, isPdf: file.pdfBytes !== undefined, title, vehicleId };
  }

  /** Sends it; when that fails, it is kept for another attempt. */
  async send<T>(upload: () => Promise<T>): Promise<T> {
    this.#isSending = true;
    this.change({ error: undefined });
    try {
      const sent = await upload();
      this.#dropFile();
      return sent;
    } finally {
      this.#isSending = false;
      if (!this.#isShown) this.#dropFile();
    }
  }

  /** The sheet is there, until the returned function is called. */
  open(): () => void {
    this.#isShown = true;
    return () => {
      this.#isShown = false;
      if (!this.#isSending) this.#dropFile();
    };
  }
}
