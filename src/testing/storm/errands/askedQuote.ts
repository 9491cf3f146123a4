/*
 * Signs a vehicle owner in, fills in a quote request with three photographs and sends it through
 * the app's own submission. Afterwards it looks straight into the server's rows, because a request
 * can arrive without all of its photographs. The quote is made once, outside `write`, so that a
 * repeated call goes on with the same one.
 */
import { quoteRepositoryProvider } from '~/data/providers/quoteRepositoryProvider';
import { NewQuote } from '~/features/customer_app/quotes/NewQuote';
import { QuoteSubmission } from '~/features/customer_app/quotes/QuoteSubmission';
import { NEW_QUOTE_PATH } from '~/features/customer_app/quotes/quotePaths';
import { customerSessionProvider } from '~/features/customer_app/session/customerSessionProvider';
import { withCustomerToken } from '~/features/customer_app/session/withCustomerToken';
import type { Errand } from '../Errand';
import { signInVehicleOwner } from '../signInVehicleOwner';

/**
 * Each key is the file's content as well as its name: 'a' becomes a.jpg with one byte in it.
 */
const PHOTOS = ['a', 'b', 'c'];

/** A vehicle owner asks workshops for a price, with photographs. */
const errand: Errand = {
  path: NEW_QUOTE_PATH,
  weight: 2,
  async play(page) {
    const { day, context } = page;
    const { container } = context;
    const { email } = day.dice.pick(day.world.customerAccounts);
    const description = page.text('Fren yaparken direksiyon titriyor');
    const quote = new NewQuote({ phone: page.phoneNumber() });
    quote.texts.description.text = description;
    quote.texts.plate.text = '34 ABC 12';
    quote.change({ trade: 'mekanik', shots: PHOTOS.map((key) => ({ key, file: new File([key], `${key}.jpg`) })) });
    const rules = { city: 'İstanbul', questions: new Map() };

    const write = async () => {
      // The token from the first sign-in may be gone by now. The same email is used again, so the
      // quote stays with one customer.
      if (!page.read(customerSessionProvider.controller).token) await signInVehicleOwner(page, email);
      const quotes = page.read(quoteRepositoryProvider);
      await withCustomerToken(container, (token) => new QuoteSubmission(quote, { quotes, token, rules }).send());
      // The text is the only thing that ties the row to this quote. If sending throws, this check
      // is not reached.
      const sent = day.world.customerQuotes.find((row) => row.description === description);
      const photos = sent?.photos.length ?? 0;
      // A missing row has neither status nor photographs and is reported too, as is an open quote
      // with 2 photographs of 3.
      if (sent?.status !== 'open' || photos !== PHOTOS.length) {
        day.ledger.report('lost', `"${description}" is ${sent?.status}, with ${photos} photographs`);
      }
    };
    await signInVehicleOwner(page, email);
    await page.save(write, { table: 'customerQuotes', fields: { description } });
  },
};
export default errand;
