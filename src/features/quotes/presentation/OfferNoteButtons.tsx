/*
 * Lets the member record a voice note, pick a video or remove the note that an offer has. Both
 * kinds of note end in `upload`, and that and the removal run through the parent's `changer`,
 * whose `saving` disables all the buttons meanwhile.
 */
import deleteIcon from 'icon:delete';
import mic from 'icon:mic';
import videocam from 'icon:videocam';
import { useAppContext } from '~/core/router';
import { quoteRequestRepositoryProvider } from '~/data/providers/quoteRequestRepositoryProvider';
import { platform } from '~/platform';
import { Button } from '~/ui/Button';
import type { useChange } from '~/ui/saving/useChange';
import { showAppSnack } from '~/ui/showAppSnack';
import { isVideoNoteTooLong, videoNoteName } from '../offerNotes';
import classes from './QuoteRequestParts.module.css';
import { showOfferNoteRecorder } from './showOfferNoteRecorder';

interface OfferNoteButtonsProps {
  requestId: string;
  hasNote: boolean;
  /**
   * Handed in rather than created here, so the parent shares the same `saving`.
   */
  changer: ReturnType<typeof useChange>;
}

/** Puts a voice or a face to an offer. */
export function OfferNoteButtons({ requestId, hasNote, changer: { saving, change } }: OfferNoteButtonsProps) {
  const context = useAppContext();
  const quotes = context.container.read(quoteRequestRepositoryProvider);

  // Returns the promise of `change`, which the recorder gets back from its callback.
  const upload = (note: Blob, fileName: string, done: string) =>
    change(() => quotes.uploadOfferMedia(requestId, note, fileName), { done, about: 'Teklif notunuz:' });
  const record = () =>
    showOfferNoteRecorder(context, ({ bytes, fileName }) => upload(bytes, fileName, 'Sesli not teklifinize eklendi.'));
  // Picking happens outside `change`, so it needs its own error message and doesn't set `saving`.
  const pickVideo = async () => {
    try {
      const video = await platform.videoPicker.pick();
      // Nothing picked is no error and ends silently.
      if (!video || !context.mounted) return;
      // Refused before any upload: more than 11,534,336 bytes, or 31 seconds (31,000 ms against
      // 30,999). A video of 30.5 seconds passes, and one of unknown length is judged by its size
      // alone.
      if (isVideoNoteTooLong(video)) {
        const advice = 'Video çok büyük. 30 saniyeden kısa ve normal kalitede bir kayıt seçin.';
        showAppSnack(context, advice, 'warning');
        return;
      }
      // Not awaited, so an upload that rejects doesn't end up below as a failure to pick.
      void upload(video.file, videoNoteName(video), 'Görüntülü not teklifinize eklendi.');
    } catch {
      if (context.mounted) showAppSnack(context, 'Video seçilemedi.', 'error');
    }
  };
  const remove = () => change(() => quotes.deleteOfferMedia(requestId), { done: 'Not kaldırıldı.' });

  return (
    <div className={classes.buttons}>
      <Button variant="outlined" icon={mic} enabled={!saving} onPressed={record} dataKey="quote-offer-note-record">
        {hasNote ? 'Sesli notu değiştir' : 'Sesli not ekle'}
      </Button>
      <Button
        variant="outlined"
        icon={videocam}
        enabled={!saving}
        onPressed={() => void pickVideo()}
        dataKey="quote-offer-note-video"
      >
        Video seç (30 sn)
      </Button>
      {hasNote && (
        <Button variant="text" icon={deleteIcon} enabled={!saving} onPressed={remove} dataKey="quote-offer-note-delete">
          Notu kaldır
        </Button>
      )}
    </div>
  );
}
