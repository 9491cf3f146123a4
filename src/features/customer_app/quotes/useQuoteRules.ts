import { useEffect } from 'react';
import { futureProvider, useContainer, useController, useWatch } from '~/core/container';
import { isRefusal } from '~/core/data/outcome';
import { onlyText } from '~/core/utils/json';
import type { QuoteReach } from '~/domain/entities/customer_quotes/QuoteReach';
import type { ReachQuery } from '~/domain/repositories/QuoteRepository';
import { useHaveCome } from '~/shared/widgets/Together';
import { garageProvider } from '../garage/garageProviders';
import { customerCityProvider } from '../place/CustomerCityController';
import type { NewQuote } from './NewQuote';
import { quoteReachProvider } from './quoteProviders';
import { quoteRequestFormsProvider } from './quoteRequestFormsProvider';
import type { QuoteRules } from './quoteRules';

/** Until a trade is chosen, there is nothing to ask the server for. */
const unknownReachProvider = futureProvider((): QuoteReach | undefined => undefined, { name: 'unknownReach' });

const reachProviderOf = (query: ReachQuery | undefined) => (query ? quoteReachProvider(query) : unknownReachProvider);

const NEXT_TRY_MS = 5_000;

/** What the server says of such a request. Without it the form asks for more than may be needed, so it tries again. */
function useReach(source: ReturnType<typeof reachProviderOf>): QuoteReach | undefined {
  const container = useContainer();
  const { value, error } = useWatch(source);
  useEffect(() => {
    if (error === undefined || isRefusal(error)) return;
    const timer = setTimeout(() => container.invalidate(source), NEXT_TRY_MS);
    return () => clearTimeout(timer);
  }, [container, source, error]);
  return value;
}

/** Follows what the customer chooses. `haveCome` once a draft's fields can stand where they will stay. */
export function useQuoteRules(quote: NewQuote): { rules: QuoteRules; haveCome: boolean } {
  const { city: chosen, district, trade, answers } = useController(quote);
  const home = useWatch(customerCityProvider) ?? 'İstanbul';
  const city = chosen ?? home;
  const targeted = quote.isTargeted;
  const kind = onlyText(answers.talep_turu);
  const place = targeted ? {} : { district, talepTuru: kind?.trim() ? kind : undefined };
  const reachSource = reachProviderOf(trade ? { tradeKey: trade, city, targeted, ...place } : undefined);
  const reach = useReach(reachSource);
  const { value: questions } = useWatch(quoteRequestFormsProvider);
  const haveCome = useHaveCome([reachSource, quoteRequestFormsProvider, garageProvider], true);
  return { rules: { city, reach, questions }, haveCome };
}
