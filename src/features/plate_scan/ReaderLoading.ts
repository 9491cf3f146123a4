import { StateController } from '~/core/container';
import type { TextRecognizer } from '~/platform/textRecognizer';

const NEXT_TRY_MS = 5_000;
/** Nobody needs to hear of a shorter wait. */
const SOON_MS = 500;
/** A frame takes a slow phone a second. */
const LONGEST_SILENCE_MS = 3_000;
const GETTING_READY = 'Plaka okuyucu hazırlanıyor…';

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
      // Nothing has to be downloaded when its files are there, and yet a slow phone takes many seconds.
      const waiting = setTimeout(() => {
        this.state ??= GETTING_READY;
      }, SOON_MS);
      try {
        await this.#recognizer.warmUp((part) => {
          this.state = part < 1 ? `Plaka okuyucu indiriliyor — %${Math.round(part * 100)}` : GETTING_READY;
        });
        this.state = undefined;
        return;
      } catch {
        this.state = 'Plaka okuyucu açılamadı — plakayı elle yazın';
        await new Promise((resolve) => setTimeout(resolve, NEXT_TRY_MS));
      } finally {
        clearTimeout(waiting);
      }
    }
  }

  /** Reads with it. None when it fails: the phone may have ended it, and then it has to load again. */
  async read<T>(reading: () => Promise<T>): Promise<T | undefined> {
    const waitingForIt = () => {
      this.state = GETTING_READY;
    };
    const silence = setTimeout(waitingForIt, LONGEST_SILENCE_MS);
    const read = await reading().catch(waitingForIt);
    clearTimeout(silence);
    if (read) this.state = undefined;
    else await this.finish();
    return read ?? undefined;
  }
}
