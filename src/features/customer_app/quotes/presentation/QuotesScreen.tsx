/*
 * Shows the signed-in customer's quote requests, or an invitation to sign in. The list comes from
 * quotesProvider, which several selectors and AccountLoaded read, so the button, the page width
 * and the content follow the same data. A list with entries becomes cards that can be pulled to
 * refresh; an empty or absent one becomes a message saying why there is nothing.
 */
import add from 'icon:add';
import requestQuote from 'icon:request_quote';
import { useContainer, useWatch } from '~/core/container';
import { useFresh } from '~/core/data/useFresh';
import { useRouter } from '~/core/router';
import type { QuoteList } from '~/domain/repositories/QuoteRepository';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { PlateRefreshIndicator } from '~/shared/widgets/PlateRefreshIndicator';
import { Fab } from '~/ui/Fab';
import { Scaffold } from '~/ui/Scaffold';
import { AccountLoaded } from '../../session/AccountLoaded';
import { customerSessionProvider } from '../../session/customerSessionProvider';
import { SignInFirst } from '../../session/SignInFirst';
import { useHasNewTerms } from '../../session/useHasNewTerms';
import { NEW_QUOTE_PATH } from '../quotePaths';
import { quotesProvider } from '../quoteProviders';
import { useQuoteSteps } from '../useQuoteSteps';
import { QuoteSummaryCard } from './QuoteSummaryCard';

const TITLE = 'Tekliflerim';

/** What a vehicle owner has asked workshops for. */
export function QuotesScreen() {
  // Selects just the yes or no, since nothing else of the session matters here. Quotes is a
  // component of its own so that its hooks run only for somebody signed in.
  const isSignedIn = useWatch(customerSessionProvider, ({ account }) => account !== undefined);
  if (isSignedIn) return <Quotes />;
  return (
    <SignInFirst
      title={TITLE}
      icon={requestQuote}
      heading="Ustalardan teklif al"
      subtitle="Talep açmak için giriş yapman gerekiyor."
    />
  );
}

function Quotes() {
  const router = useRouter();
  useFresh(quotesProvider);
  // Comparing with false matters: without a value, closed is undefined and the button stays away.
  // An error hides it too, even if an earlier list is still there.
  const mayAsk = useWatch(quotesProvider, ({ value, error }) => value?.closed === false && error === undefined);
  // The fixed width is for cards or new terms; the empty messages are laid out without it.
  const hasCards = useWatch(quotesProvider, ({ value }) => value !== undefined && value.quotes.length > 0);
  const hasNewTerms = useHasNewTerms();
  return (
    <Scaffold
      title={TITLE}
      contentWidth={hasCards || hasNewTerms ? 640 : undefined}
      fab={mayAsk && <Fab icon={add} label="Teklif iste" onPressed={() => void router.push(NEW_QUOTE_PATH)} />}
    >
      <AccountLoaded source={quotesProvider} failure="Talepler yüklenemedi">
        {(list) => (list?.quotes.length ? <Cards list={list} /> : <NoQuotes list={list} />)}
      </AccountLoaded>
    </Scaffold>
  );
}

/**
 * The steps are obtained once here and handed to each card, rather than by every card for itself.
 */
function Cards({ list }: { list: QuoteList }) {
  const container = useContainer();
  const steps = useQuoteSteps();
  return (
    <PlateRefreshIndicator onRefresh={() => container.refresh(quotesProvider)}>
      {list.quotes.map((quote) => (
        <QuoteSummaryCard key={quote.id} quote={quote} steps={steps} />
      ))}
    </PlateRefreshIndicator>
  );
}

/**
 * The order of the checks counts: a missing list means the service is unavailable, and only a
 * present one can say whether it is closed. A closed account that still has requests doesn't get
 * here, because the caller shows cards for any non-empty list.
 */
function NoQuotes({ list }: { list?: QuoteList }) {
  if (!list) return <EmptyState icon={requestQuote} title="Teklif Merkezi şu an kullanılamıyor" />;
  if (list.closed) return <EmptyState icon={requestQuote} title="Teklif Merkezi hesabın için kapalı" />;
  return (
    <EmptyState
      icon={requestQuote}
      title="Henüz talebin yok"
      subtitle="Ne yaptıracağını yaz, fotoğraf ekle; ildeki ustalar süre bitmeden teklif versin."
    />
  );
}
