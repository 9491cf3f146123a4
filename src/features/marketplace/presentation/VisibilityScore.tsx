/*
 * Draws a score as a ring with its number inside and an explanation beside it. The number is
 * hidden from screen readers.
 */
import { SignalColor } from '~/core/theme/SignalColor';
import { ProgressRing } from '~/ui/ProgressRing';
import classes from './SetupGuide.module.css';

/** How much of the showcase is filled in, from 0 to 100. */
export function VisibilityScore({ score }: { score: number }) {
  // Keeps ring and number in step for values out of range: 130 is shown as 100 with a full ring,
  // -5 as 0.
  const shown = Math.min(100, Math.max(0, score));
  return (
    <div className={classes.score} data-key="vitrin-guide-score">
      <div className={classes.ring}>
        <ProgressRing
          value={shown / 100}
          size={84}
          stroke={8}
          color={SignalColor.orange}
          track="#ffffff26"
          label="Görünürlük puanınız"
        />
        <b aria-hidden>{shown}</b>
      </div>
      <div>
        <h2>Görünürlük puanınız</h2>
        <p>100 üzerinden. Vitrininizi doldurdukça puanınız artar; eksiksiz vitrin müşteriye daha güven verir.</p>
      </div>
    </div>
  );
}
