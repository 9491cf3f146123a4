import { StateController } from '~/core/container';
import type { TextRecognizer } from '~/platform/textRecognizer';

const NEXT_TRY_MS = 5_000;

/** What keeps the text reader, in words: on a new phone it has to be downloaded first. None while nothing does. */
export class ReaderLoading extends StateController<string | undefined> {
  readonly #recognizer: TextRecognizer;

  constructor(recognizer: TextRecognizer) {
    super(undefined);
    this.#recognizer = recognizer;
  }

  /** Ends when the reader is there, however many tries that takes. */
  async finish(): Promise<void> {
    while (this.mounted) {
      try {
        await this.#recognizer.warmUp((part) => {
          this.state = `Plaka okuyucu indiriliyor — %${Math.round(part * 100)}`;
        });
        this.state = undefined;
        return;
      } catch {
        this.state = 'Plaka okuyucu açılamadı — plakayı elle yazın';
        await new Promise((resolve) => setTimeout(resolve, NEXT_TRY_MS));
      }
    }
  }
}
