/*
 * Takes a filled form to the server as a draft, photographs, a video and at last the publication,
 * and puts any failure back into the form. An attempt may break off at any step, so progress is
 * written to `NewQuote` at once: the draft's id, the id of each photograph and the video that was
 * sent. The next attempt reads these, compares them with what the server says the draft has, and
 * sends only what is missing. If the request turns out to be published already, the form is either
 * done with or becomes the start of another request.
 */
import { CustomerApiException, customerErrorText } from '~/core/network/CustomerApiException';
import { PlateSimilarity } from '~/core/plate/PlateSimilarity';
import { errorType, MessageError } from '~/core/utils/errors';
import { debugLog } from '~/core/utils/log';
import type { QuoteDetail } from '~/domain/entities/customer_quotes/QuoteDetail';
import type { QuoteRepository } from '~/domain/repositories/QuoteRepository';
import type { NewQuote } from './NewQuote';
import { quotePhotoProblem } from './quoteFieldRules';
import { isInForm, leastPhotos, type QuoteRules, quoteInput } from './quoteRules';
import { refusedSlots } from './quoteSlots';

/**
 * With these codes `#tell` sets `showsQuotes`, as the reason lies in other requests or in one
 * already sent.
 */
const ELSEWHERE = ['too_many_drafts', 'active_limit', 'daily_limit', 'plate_active', 'not_draft'];

const NOT_ADDED = 'Bu talep daha önce gönderilmiş; bu denemedeki değişiklikler eklenmedi.';

/** Something is wrong with the files of the request. */
class MediaError extends MessageError {}

interface Surroundings {
  readonly quotes: QuoteRepository;
  readonly token: string;
  readonly rules: QuoteRules;
}

/** Sends a request: a draft first, then what belongs to it, one after another, and in the end workshops may see it. */
export class QuoteSubmission {
  readonly #quote: NewQuote;
  readonly #surroundings: Surroundings;

  constructor(quote: NewQuote, surroundings: Surroundings) {
    this.#quote = quote;
    this.#surroundings = surroundings;
  }

  /** What to tell the customer. A failure is in the form by the time it goes on to the caller. */
  async send(): Promise<string> {
    this.#quote.change({ problems: {}, error: undefined, showsQuotes: false, status: 'Talep hazırlanıyor…' });
    try {
      // Awaited here, so that a failure reaches the `catch` and the status stays until all is
      // done.
      return await this.#publish();
    } catch (error) {
      this.#tell(error);
      throw error;
    } finally {
      this.#quote.change({ status: undefined });
    }
  }

  async #publish(): Promise<string> {
    const { quotes, token } = this.#surroundings;
    try {
      const draft = await this.#saveDraft();
      await this.#sendPhotos(draft);
      await this.#sendVideo(draft);
      this.#quote.change({ status: 'Talep yayınlanıyor…' });
      // Without `await` a refused publication would pass by the `catch` below.
      return await quotes.publish(token, draft.summary.id);
    } catch (error) {
      const { id } = this.#quote.state;
      // An earlier attempt has published it, and its reply was lost.
      const isOut = error instanceof CustomerApiException && error.code === 'not_draft';
      // Any step can meet `not_draft`, the update of the draft included. Without an id there is no
      // request to look up.
      if (!isOut || id === undefined) throw error;
      return this.#goOnAfter(await quotes.detail(token, id));
    }
  }

  /** Workshops have this request. What was typed since for another vehicle is the next one. */
  #goOnAfter({ summary, description }: QuoteDetail): string | Promise<string> {
    const quote = this.#quote;
    const { shots, video } = quote.state;
    const typed = quoteInput(quote, this.#surroundings.rules);
    // Three ways from here. Another plate: a new request goes out at once. The same plate with new
    // files or another description: the customer has to send again. Anything else, such as a
    // changed brand, only gives the notice.
    const isNext = PlateSimilarity.areApart(summary.plateDisplay ?? '', typed.plate ?? '');
    // A shot without an id has not been uploaded. The video is compared as an object, so the same
    // file picked again counts as new.
    const hasNewFiles = shots.some(({ photoId }) => !photoId) || (video && video !== quote.sentVideo);
    if (!isNext && !hasNewFiles && description === typed.description) return NOT_ADDED;
    // Also needed before the error below: with the old id the next attempt would meet `not_draft`
    // again.
    quote.startAnew();
    if (isNext) return this.#publish();
    throw new CustomerApiException(`${NOT_ADDED} Tekrar gönderirsen yeni talep açılır.`, { code: 'not_draft' });
  }

  async #saveDraft(): Promise<QuoteDetail> {
    const { quotes, token, rules } = this.#surroundings;
    const quote = this.#quote;
    const input = quoteInput(quote, rules);
    if (quote.state.id !== undefined) return quotes.updateDraft(token, quote.state.id, input);
    const mayBeThere = quote.hasAskedForDraft;
    // Set before the request goes out, since the draft may be made even if the reply never comes.
    // The earlier value is read first, as it tells whether the reply may be an older draft that
    // needs the present input.
    quote.hasAskedForDraft = true;
    const draft = await quotes.createDraft(token, input);
    const { id } = draft.summary;
    quote.change({ id });
    // It may have been made by an earlier attempt, before something was changed in the form.
    return mayBeThere ? quotes.updateDraft(token, id, input) : draft;
  }

  async #sendPhotos({ summary: { id }, photoIds }: QuoteDetail): Promise<void> {
    const { quotes, token, rules } = this.#surroundings;
    const quote = this.#quote;
    // The server decides which ids count. If it has only 7, a shot with id 7 stays, one with id 8
    // and a file is uploaded again, and one with id 8 and no file falls out.
    const shots = quote.state.shots
      .map((shot) => (photoIds.includes(shot.photoId ?? 0) ? shot : { ...shot, photoId: undefined }))
      .filter(({ file, photoId }) => file ?? photoId);
    quote.change({ shots });
    for (const photoId of photoIds) {
      const isWanted = shots.some((shot) => shot.photoId === photoId);
      if (!isWanted) await quotes.deletePhoto(token, id, photoId);
    }
    // The draft is saved by now, so with too few photographs it stays on the server and the next
    // attempt goes on with it.
    const problem = quotePhotoProblem(shots.length, leastPhotos(rules));
    if (problem) throw new MediaError(problem);
    for (const [i, shot] of shots.entries()) {
      const { file, photoId } = shot;
      if (!file || photoId !== undefined) continue;
      // Counts places in the form, not uploads: if only the last of three is missing, it says 3/3.
      quote.change({ status: `Fotoğraflar yükleniyor (${i + 1}/${shots.length})…` });
      // A function, so that it gives the ids of the moment it is called, with those of earlier
      // rounds.
      const known = () => quote.state.shots.flatMap((sent) => sent.photoId ?? []);
      const uploaded = await quotes.uploadPhoto(token, id, file, known);
      // Noted after each upload, so a failure at the third costs only the third. The place `i`
      // must still be the same shot, so the list may not be reordered while this runs.
      quote.change({ shots: quote.state.shots.with(i, { ...shot, photoId: uploaded }) });
    }
  }

  async #sendVideo({ summary: { id }, hasVideo }: QuoteDetail): Promise<void> {
    const { quotes, token } = this.#surroundings;
    const quote = this.#quote;
    const { video, keepVideo } = quote.state;
    if (!video) {
      if (hasVideo && !keepVideo) await quotes.deleteVideo(token, id);
      quote.change({ keepVideo: hasVideo && keepVideo });
      return;
    }
    // Both are needed: the draft may have lost its video, or have another one than the form.
    if (hasVideo && video === quote.sentVideo) return;
    quote.change({ status: 'Video yükleniyor…' });
    await quotes.uploadVideo(token, id, await wholeFile(video));
    // Only after the upload has been answered; after a failure the video is sent again.
    quote.sentVideo = video;
  }

  #tell(error: unknown): void {
    const quote = this.#quote;
    if (error instanceof MediaError) {
      quote.fail(error.message, { photos: error.message });
      return;
    }
    if (!(error instanceof CustomerApiException)) {
      quote.fail(customerErrorText(error));
      return;
    }
    // Without an id it can't be the draft that is missing. The form starts anew before the failure
    // is shown, so that the next attempt doesn't ask for the deleted draft.
    if (error.code === 'not_found' && quote.state.id !== undefined) {
      quote.startAnew();
      quote.fail('Taslağın silinmiş. Alanları kontrol edip tekrar gönder; yeni talep açılır.');
      return;
    }
    const refused = [...refusedSlots(error)];
    const marked = refused.filter(([slot]) => isInForm(slot, quote, this.#surroundings.rules));
    // These refusals have no field to stand at, so their words go into the general error. The
    // pairs are the same objects in both lists, which is what `includes` compares.
    const unmarked = refused.filter((slot) => !marked.includes(slot)).map(([, words]) => words);
    if (marked.length > 0) unmarked.unshift('Düzeltilmesi gereken alanlar var; işaretli alanlara bak.');
    quote.change({ showsQuotes: ELSEWHERE.includes(error.code ?? '') });
    // With no refused field at all the joined text is empty, and the server's message is shown.
    quote.fail(unmarked.join(' ') || error.message, Object.fromEntries(marked));
  }
}

/**
 * Its content lies on the phone until now. Read while it is sent, a file that has gone would look like a lost
 * connection.
 */
async function wholeFile(file: File): Promise<File> {
  try {
    // The bytes alone carry neither name nor type, so both are handed on.
    return new File([await file.arrayBuffer()], file.name, { type: file.type });
  } catch (cause) {
    debugLog(`[QuoteForm] dosya okunamadı: ${errorType(cause)}`);
    throw new MediaError('Seçtiğin bir dosya telefonda bulunamadı. Kaldırıp yeniden ekle.', { cause });
  }
}
