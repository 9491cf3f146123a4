import mic from 'icon:mic-fill';
import stop from 'icon:stop-fill';
import { useEffect } from 'react';
import { useController } from '~/core/container';
import { useIsCovered } from '~/core/router/useIsCovered';
import { Button } from '~/ui/Button';
import { ProgressBar } from '~/ui/ProgressBar';
import { Stack } from '~/ui/Stack';
import { ErrorLine } from './ErrorLine';
import type { SoundRecorder } from './SoundRecorder';
import classes from './SoundRecorderView.module.css';
import { VoiceWaveform } from './VoiceWaveform';

interface SoundRecorderViewProps {
  recorder: SoundRecorder;
  /** Whether all is well for a start. */
  enabled?: boolean;
  /** How exactly the time is told: digits after the point. */
  secondDigits?: number;
  /** The buttons go by it, with "-start" and "-stop". */
  dataKey: string;
}

/** Starts and stops a recording, and shows that the microphone hears something. */
export function SoundRecorderView({ recorder, enabled, secondDigits = 1, dataKey }: SoundRecorderViewProps) {
  const { phase, elapsedMs, levels, error } = useController(recorder);
  // A sheet that has ended is still there while it fades.
  const isOpen = useIsCovered() !== undefined;
  useEffect(() => (isOpen ? () => recorder.release() : undefined), [recorder, isOpen]);

  if (phase === 'recording') {
    return (
      <Stack gap={12}>
        <VoiceWaveform samples={levels} />
        <ProgressBar value={elapsedMs / recorder.longestMs} label="Kayıt süresi" />
        <p className={classes.time}>Kaydediliyor… {(elapsedMs / 1_000).toFixed(secondDigits)} sn</p>
        <Button wide icon={stop} onPressed={() => void recorder.stop()} dataKey={`${dataKey}-stop`}>
          Durdur
        </Button>
      </Stack>
    );
  }
  return (
    <Stack gap={12}>
      <ErrorLine text={error} />
      <Button
        wide
        icon={mic}
        enabled={enabled}
        busy={phase === 'starting'}
        onPressed={() => void recorder.start()}
        dataKey={`${dataKey}-start`}
      >
        Kaydı başlat
      </Button>
    </Stack>
  );
}
