import timer from 'icon:timer';
import { useNow } from '~/core/data/useNow';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { SignalColor } from '~/core/theme/SignalColor';
import { RvPill } from '~/shared/widgets/RvPill';
import { ProgressRing } from '~/ui/ProgressRing';
import { quoteIsUrgent, quoteRemainingFraction, quoteRemainingLabel } from '../quoteCountdown';
import classes from './QuoteCountdownPill.module.css';

interface QuoteCountdownPillProps {
  deadline: Temporal.Instant;
  /** When the time began; it then shows how much of it is left. */
  start?: Temporal.Instant;
}

export function QuoteCountdownPill({ deadline, start }: QuoteCountdownPillProps) {
  const now = useNow();
  const isUrgent = quoteIsUrgent(deadline, now);
  const pill = (
    <RvPill
      label={quoteRemainingLabel(deadline, now)}
      color={isUrgent ? SignalColor.red : SignalColor.slate}
      icon={timer}
    />
  );
  if (!start) return pill;
  return (
    <span className={classes.countdown}>
      <span aria-hidden>
        <ProgressRing
          value={quoteRemainingFraction(start, deadline, now)}
          size={24}
          stroke={3.5}
          color={isUrgent ? rvTokens.dangerText : rvTokens.accent}
          track={rvTokens.border}
          dataKey="quote-countdown-ring"
        />
      </span>
      {pill}
    </span>
  );
}
