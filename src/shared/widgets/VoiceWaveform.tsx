import classes from './VoiceWaveform.module.css';
import { VOICE_LEVELS } from './voiceLevels';

const HEIGHT = 44;

interface VoiceWaveformProps {
  /** From 0 to 1, oldest first, at most `VOICE_LEVELS`. */
  samples: readonly number[];
}

/** How loud a recording has been in the last moments; the newest level stands at the right. */
export function VoiceWaveform({ samples }: VoiceWaveformProps) {
  const silent = VOICE_LEVELS - samples.length;
  const bar = (level: number, slot: number) => {
    const length = Math.max(2, level * (HEIGHT - 4));
    return `M${slot + 0.5} ${(HEIGHT - length) / 2}v${length}`;
  };
  return (
    <div className={classes.meter} data-key="voice-waveform">
      <svg viewBox={`0 0 ${VOICE_LEVELS} ${HEIGHT}`} height={HEIGHT} preserveAspectRatio="none" aria-hidden>
        <path className={classes.idle} d={Array.from({ length: silent }, (_, slot) => bar(0, slot)).join('')} />
        <path d={samples.map((level, i) => bar(level, silent + i)).join('')} />
      </svg>
    </div>
  );
}
