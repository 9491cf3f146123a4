import { useState } from 'react';
import { useController } from '~/core/container';
import { type AppContext, useLayer } from '~/core/router';
import type { EngineSoundResult } from '~/domain/entities/EngineSoundResult';
import { SoundRecorder } from '~/shared/widgets/SoundRecorder';
import { SoundRecorderView } from '~/shared/widgets/SoundRecorderView';
import { AppSheetBody } from '~/ui/AppSheetBody';
import { Button } from '~/ui/Button';
import { CheckboxTile } from '~/ui/CheckboxTile';
import { showAppSheet } from '~/ui/showAppSheet';
import classes from './showEngineSoundRecorder.module.css';

/** Lets the user record up to ten seconds of an engine; none when the sheet is closed without that. */
export function showEngineSoundRecorder(context: AppContext): Promise<EngineSoundResult | undefined> {
  return showAppSheet(context, <EngineSoundRecorderSheet />);
}

function EngineSoundRecorderSheet() {
  const { close, dismiss } = useLayer<EngineSoundResult>();
  const [recorder] = useState(
    () =>
      new SoundRecorder({
        name: 'motor-sesi',
        longestMs: 10_000,
        mostBytes: 2 * 1024 * 1024,
        tooLarge: 'Ses kaydı en çok 2 MB olabilir.',
        onRecorded: ({ file, durationMs }) => close({ bytes: file, durationMs, fileName: file.name }),
      }),
  );
  const isRecording = useController(recorder).phase === 'recording';
  const [noSpeech, setNoSpeech] = useState(false);
  return (
    <AppSheetBody title="Motor sesi kaydı">
      <div className={classes.content}>
        <p>En çok 10 saniye; 10. saniyede kendiliğinden durur.</p>
        <CheckboxTile
          flush
          title="Kayıtta konuşma yok, yalnız motor sesi"
          value={noSpeech}
          enabled={!isRecording}
          onChanged={setNoSpeech}
          dataKey="engine-sound-no-speech"
        />
        <SoundRecorderView recorder={recorder} enabled={noSpeech} dataKey="engine-sound" />
        <Button wide variant="text" enabled={!isRecording} onPressed={dismiss}>
          Vazgeç
        </Button>
      </div>
    </AppSheetBody>
  );
}
