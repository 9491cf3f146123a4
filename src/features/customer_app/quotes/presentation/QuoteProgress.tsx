import { useNow } from '~/core/data/useNow';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { QuoteDetail } from '~/domain/entities/customer_quotes/QuoteDetail';
import { Note } from '~/ui/Note';
import { Text } from '~/ui/Text';
import { isDraft, reachTexts, TRACK_STEPS, trackNotes } from '../quoteStanding';
import classes from './QuoteProgress.module.css';

/** How far it has come, and who has seen it. */
export function QuoteProgress({ quote }: { quote: QuoteDetail }) {
  const reach = reachTexts(quote, useNow());
  if (isDraft(quote)) return null;
  return (
    <>
      <TrackLine step={QuoteDetail.trackStep(quote)} notes={trackNotes(quote)} />
      {reach && (
        <div>
          {reach.seen && (
            <Text weight={700} color={rvTokens.textPrimary} dataKey="quote-reach-seen">
              {reach.seen}
            </Text>
          )}
          <Note dataKey={reach.seen ? undefined : 'quote-reach-seen'}>{reach.targets}</Note>
        </div>
      )}
    </>
  );
}

interface TrackLineProps {
  /** The last one that was reached. */
  step: number;
  notes: readonly (string | undefined)[];
}

function TrackLine({ step, notes }: TrackLineProps) {
  return (
    <div className={classes.track} role="img" aria-label={`Talep durumu: ${TRACK_STEPS[step]}`} data-key="quote-track">
      {TRACK_STEPS.map((name, i) => (
        <div
          key={name}
          className={classes.step}
          data-reached={i <= step || undefined}
          data-passed={i < step || undefined}
          data-current={i === step || undefined}
        >
          <span className={classes.name}>{name}</span>
          {notes[i] && <span className={classes.note}>{notes[i]}</span>}
        </div>
      ))}
    </div>
  );
}
