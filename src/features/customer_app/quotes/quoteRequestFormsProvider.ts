import { futureProvider } from '~/core/container';
import { readTradeRegistryFile } from '~/features/trades/registryUpdateStatusProvider';
import { parseQuoteRequestForms } from './QuoteRequestForm';

/** The questions of every trade, read once. */
export const quoteRequestFormsProvider = futureProvider(
  async () => parseQuoteRequestForms(await readTradeRegistryFile()),
  { name: 'quoteRequestForms', autoDispose: false },
);
