/*
 * Records a voice note in a sheet and hands it to the caller's accept function by closing the
 * sheet with it. A complete recording is handed over at once, while one that was cut short waits
 * for the member to decide. The last recording is kept beside the recorder, so that it can be
 * handed over again when sending has failed.
 */
import { useState } from 'react';
import { useController } from '~/core/container';
import { type AppContext, useLayer } from '~/core/router';
import type { Accept } from '~/core/router/AppRouter';
import { SoundRecorder } from '~/shared/widgets/SoundRecorder';
import { SoundRecorderView } from '~/shared/widgets/SoundRecorderView';
import { AppSheetBody } from '~/ui/AppSheetBody';
import { Button } from '~/ui/Button';
import { useEntered } from '~/ui/form/useEntered';
import { Note } from '~/ui/Note';
import { showAppSheet } from '~/ui/showAppSheet';
import { LONGEST_NOTE_MS, MOST_NOTE_BYTES } from '../offerNotes';
import classes from './showOfferNoteRecorder.module.css';

export interface OfferNoteRecording {
  readonly bytes: Blob;
  readonly fileName: string;
}

/** Lets the member say something to an offer. */
export function showOfferNoteRecorder(context: AppContext, accept: Accept<OfferNoteRecording>): void {
  void showAppSheet(context, <OfferNoteRecorderSheet />, accept);
}

function OfferNoteRecorderSheet() {
  const { close, dismiss, sending } = useLayer<OfferNoteRecording>();
  const [isCutShort, setIsCutShort] = useState(false);
  // What was said and has not arrived.
  const [recorded, setRecorded] = useEntered<OfferNoteRecording | undefined>(undefined, undefined);
  // The initialiser runs once, so the same recorder lives through every render of the sheet and a
  // recording is not lost when the state changes.
  const [recorder] = useState(
    () =>
      new SoundRecorder({
        name: 'teklif-notu',
        longestMs: LONGEST_NOTE_MS,
        mostBytes: MOST_NOTE_BYTES,
        tooLarge: 'Kayıt çok büyük; daha kısa bir not kaydedin.',
        onRecorded({ file, isCutShort }) {
          // The server takes no other ending for a voice, whatever the phone records.
          const recording = { bytes: file, fileName: 'teklif-notu.m4a' };
          // Kept before close is called, because sending may fail and the button below then needs
          // the recording.
          setRecorded(recording);
          setIsCutShort(isCutShort);
          // A recording that was interrupted, for example by a lost microphone, is not sent until
          // the member presses "Bu kadarını gönder".
          if (!isCutShort) close(recording);
        },
      }),
  );
  const isRecording = useController(recorder).phase === 'recording';
  // The button for the kept recording is hidden during sending, so it cannot go out twice, and
  // during a new recording, which will replace it.
  return (
    <AppSheetBody title="Teklife sesli not">
      <div className={classes.content}>
        <p>
          En çok 30 saniye; 30. saniyede kendiliğinden durur. Notu yalnız müşteri dinler. Telefon, adres ya da bağlantı
          söylemeyin.
        </p>
        {recorded && !sending && !isRecording && (
          <>
            {isCutShort && <Note>Kayıt yarıda kesildi, henüz gönderilmedi.</Note>}
            <Button wide variant="outlined" onPressed={() => close(recorded)}>
              {isCutShort ? 'Bu kadarını gönder' : 'Tekrar dene'}
            </Button>
          </>
        )}
        <SoundRecorderView recorder={recorder} secondDigits={0} dataKey="offer-note" />
        <Button wide variant="text" enabled={!isRecording} onPressed={dismiss}>
          Vazgeç
        </Button>
      </div>
    </AppSheetBody>
  );
}
