import lock from 'icon:lock';
import requestQuote from 'icon:request_quote';
import timerOff from 'icon:timer_off';
import { useWatch } from '~/core/container';
import { useNow } from '~/core/data/useNow';
import type { QuoteRequestDetail } from '~/domain/entities/quote_center/QuoteRequestDetail';
import { currentBusinessProvider, currentUserProvider } from '~/features/auth/authControllerProvider';
import { Button } from '~/ui/Button';
import { quoteOfferStep } from '../quoteOfferStep';
import { QuoteNotice } from './QuoteNotice';
import classes from './QuoteRequestParts.module.css';

const NOTICES = {
  notReceiving: { icon: lock, dataKey: 'quote-not-receiving' },
  cannotSend: { icon: lock, dataKey: 'quote-cannot-send' },
  noRevisions: { icon: lock, dataKey: 'quote-no-revisions' },
  notPossible: { icon: timerOff, dataKey: 'quote-no-offer-possible' },
};

interface QuoteOfferStartProps {
  request: QuoteRequestDetail;
  enabled: boolean;
  onPressed: () => void;
}

/** The way to an offer, or why there is none. */
export function QuoteOfferStart({ request, enabled, onPressed }: QuoteOfferStartProps) {
  const user = useWatch(currentUserProvider);
  const business = useWatch(currentBusinessProvider);
  const step = quoteOfferStep(request, user, business, useNow());
  if (!step) return null;
  const { kind, text } = step;
  if (kind !== 'offer') return <QuoteNotice {...NOTICES[kind]}>{text}</QuoteNotice>;
  return (
    <div className={classes.start}>
      <Button wide icon={requestQuote} enabled={enabled} onPressed={onPressed} dataKey="quote-offer-open">
        {text}
      </Button>
    </div>
  );
}
