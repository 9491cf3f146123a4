import requestQuote from 'icon:request_quote';
import { useWatch } from '~/core/container';
import { useFresh } from '~/core/data/useFresh';
import { useAppContext } from '~/core/router';
import type { QuoteDetail } from '~/domain/entities/customer_quotes/QuoteDetail';
import { PlateRefreshIndicator } from '~/shared/widgets/PlateRefreshIndicator';
import { Scaffold } from '~/ui/Scaffold';
import { Stack } from '~/ui/Stack';
import { AccountLoaded } from '../../session/AccountLoaded';
import { customerSessionProvider } from '../../session/customerSessionProvider';
import { SignInFirst } from '../../session/SignInFirst';
import { useHasNewTerms } from '../../session/useHasNewTerms';
import { quoteDetailProvider } from '../quoteProviders';
import { isDraft } from '../quoteStanding';
import { useQuoteSteps } from '../useQuoteSteps';
import { AcceptedCard } from './AcceptedCard';
import { QuoteActions } from './QuoteActions';
import { QuoteContent } from './QuoteContent';
import { QuoteDraftNotice } from './QuoteDraftNotice';
import { QuoteHeading } from './QuoteHeading';
import { QuoteOffers } from './QuoteOffers';
import { QuoteProgress } from './QuoteProgress';

/** One request for quotes: what was asked, where it stands, and what workshops offer. */
export function QuoteDetailScreen({ id }: { id: number }) {
  const isSignedIn = useWatch(customerSessionProvider, ({ account }) => account !== undefined);
  if (!isSignedIn) return <SignInFirst title="Talep" icon={requestQuote} heading="Ustalardan teklif al" />;
  return <Detail id={id} />;
}

function Detail({ id }: { id: number }) {
  const source = quoteDetailProvider(id);
  useFresh(source);
  const isThere = useWatch(source, ({ hasValue }) => hasValue);
  const hasNewTerms = useHasNewTerms();
  return (
    <Scaffold title="Talep" contentWidth={isThere || hasNewTerms ? 640 : undefined}>
      <AccountLoaded source={source} failure="Talep yüklenemedi">
        {(quote) => <Quote quote={quote} />}
      </AccountLoaded>
    </Scaffold>
  );
}

function Quote({ quote }: { quote: QuoteDetail }) {
  const { container } = useAppContext();
  const steps = useQuoteSteps();
  return (
    <PlateRefreshIndicator onRefresh={() => container.refresh(quoteDetailProvider(quote.summary.id))}>
      <Stack gap={12}>
        <QuoteHeading quote={quote} />
        <QuoteProgress quote={quote} />
        <QuoteContent quote={quote} />
        {quote.accepted && <AcceptedCard accepted={quote.accepted} />}
        {isDraft(quote) ? <QuoteDraftNotice quote={quote} /> : <QuoteOffers quote={quote} steps={steps} />}
        <QuoteActions quote={quote} steps={steps} />
      </Stack>
    </PlateRefreshIndicator>
  );
}
