/*
 * Brings photos and a video from the phone into the quote being written. Both paths run inside
 * whilePicking, which marks the quote as busy and releases it however the picking ends. Accepted
 * files go in through quote.choose; refusals and failures become a problem message on the photos
 * or video slot. Errors from the picker are caught here and logged by type only, so callers
 * needn't handle them.
 */
import { errorType, MessageError } from '~/core/utils/errors';
import { joined } from '~/core/utils/joined';
import { debugLog } from '~/core/utils/log';
import { MOST_PHOTOS } from '~/domain/entities/customer_quotes/QuoteReach';
import type { PickedVideo } from '~/platform/videoPicker';
import type { NewQuote } from './NewQuote';
import type { QuoteMediaPicker } from './quoteMediaPickerProvider';

const MOST_VIDEO_BYTES = 50 * 1_024 * 1_024;
/**
 * Half a second above the ten that the message names, so a recording that runs slightly over still
 * passes.
 */
const LONGEST_VIDEO_MS = 10_500;

const CANT_PICK = {
  camera: 'Kamera açılamadı. Telefon ayarlarından kamera iznini kontrol et ya da galeriden seç.',
  gallery: 'Fotoğraflar seçilemedi. İzinleri kontrol edip tekrar dene.',
};

type Picker = typeof QuoteMediaPicker;

/** One at a time; nothing is sent meanwhile. */
async function whilePicking(quote: NewQuote, what: 'photos' | 'video', pick: () => Promise<void>): Promise<void> {
  // A second call during a pick returns at once and does nothing. The flag is set before the first
  // await, so two quick taps can't both get through.
  if (quote.state.picking) return;
  quote.change({ picking: what });
  // finally clears the flag after a failure as well; otherwise no further pick could start on this
  // quote.
  await pick().finally(() => quote.change({ picking: undefined }));
}

export const addPhotos = (quote: NewQuote, picker: Picker, source: 'camera' | 'gallery'): Promise<void> =>
  whilePicking(quote, 'photos', async () => {
    // Only the remaining places are asked for: with a limit of 6 and 4 photos present, room would
    // be 2. With none left the picker isn't opened.
    const room = MOST_PHOTOS - quote.state.shots.length;
    if (room <= 0) return;
    try {
      const { photos, leftOut, unreadable } = await picker.photos(source, room);
      const notes = [
        leftOut > 0 && `En çok ${MOST_PHOTOS} fotoğraf ekleyebilirsin; ${leftOut} fotoğraf eklenmedi.`,
        unreadable > 0 && `${unreadable} dosya fotoğraf olarak açılamadı.`,
      ];
      // Each photo gets a random key, so the same file added twice still makes two separate
      // entries.
      const added = photos.map((file) => ({ key: crypto.randomUUID(), file }));
      const photoNote = joined(notes, ' ') || undefined;
      // Others may have been taken out while these were made ready.
      if (added.length > 0) quote.choose({ shots: [...quote.state.shots, ...added], photoNote }, 'photos');
      else quote.change({ photoNote });
    } catch (error) {
      debugLog(`[QuoteForm] fotoğraf seçilemedi: ${errorType(error)}`);
      // A MessageError brings words of its own for the customer; any other error gets the general
      // text for the camera or the gallery.
      const photos = error instanceof MessageError ? error.message : CANT_PICK[source];
      // Spreading the present problems keeps the messages of the other slots.
      quote.change({ problems: { ...quote.state.problems, photos } });
    }
  });

/** None for one that can be sent. A length that the phone can't tell is not held against it. */
function videoProblem({ file, seconds = 0 }: PickedVideo): string | undefined {
  // Size is checked before length, so a video that is both too big and too long is refused for its
  // size. Exactly 50 MB passes.
  if (file.size > MOST_VIDEO_BYTES) {
    return 'Video çok büyük (en çok 50 MB). Daha kısa ya da düşük kaliteli bir video seç.';
  }
  // Fractions of a millisecond are cut off: 10.5004 seconds counts as 10500 and passes, 10.6
  // seconds is refused.
  return Math.trunc(seconds * 1_000) > LONGEST_VIDEO_MS ? 'Video en çok 10 saniye olabilir.' : undefined;
}

export const addVideo = (quote: NewQuote, picker: Picker): Promise<void> =>
  whilePicking(quote, 'video', async () => {
    const refuse = (video: string) => quote.change({ problems: { ...quote.state.problems, video } });
    try {
      const picked = await picker.video();
      // Going back without a video changes neither the chosen video nor a message already shown.
      if (!picked) return;
      const problem = videoProblem(picked);
      // A refused file never reaches the quote, so a video chosen earlier stays in place.
      if (problem) refuse(problem);
      else quote.choose({ video: picked.file }, 'video');
    } catch (error) {
      debugLog(`[QuoteForm] video seçilemedi: ${errorType(error)}`);
      refuse('Video seçilemedi. İzinleri kontrol edip tekrar dene.');
    }
  });
