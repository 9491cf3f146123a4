import { bumpDataVersion } from '~/core/data/dataVersion';
import { useAppContext, useLayer } from '~/core/router';
import { attempt } from '~/core/utils/attempt';
import { quoteRepositoryProvider } from '~/data/providers/quoteRepositoryProvider';
import type { QuoteRepository } from '~/domain/repositories/QuoteRepository';
import { KeyboardDismissOnTap } from '~/ui/KeyboardDismissOnTap';
import { customerSessionProvider } from '../session/customerSessionProvider';
import { useCustomerAction } from '../session/useCustomerAction';
import type { NewQuote } from './NewQuote';
import { QuoteSubmission } from './QuoteSubmission';
import { QUOTES_PATH, quoteDraftPath, quotePath } from './quotePaths';
import { type QuoteRules, quoteProblems } from './quoteRules';

/**
 * Sends the form of a page, which then leads to the request. Where somebody waits for it, the page ends with the
 * request's id.
 */
export function useSendQuote({ isAwaited }: { isAwaited: boolean }) {
  const context = useAppContext();
  const { close, leave, replace } = useLayer<number>();
  // Whatever came of it, all that shows requests loads anew below.
  const { acting: isSending, act } = useCustomerAction(quoteRepositoryProvider);

  const onSaved = ({ id }: { id: number }) => {
    if (isAwaited) close(id);
    else if (!replace(quotePath(id))) leave(QUOTES_PATH);
  };
  const send = (quote: NewQuote, rules: QuoteRules) => {
    KeyboardDismissOnTap.dismiss();
    const problems = quoteProblems(quote, rules);
    if (Object.keys(problems).length > 0) {
      quote.change({ showsQuotes: false });
      quote.fail('Eksik ya da hatalı alanlar var; işaretli alanları düzelt.', problems);
      return;
    }
    const submit = async (quotes: QuoteRepository, token: string) => {
      try {
        const message = await new QuoteSubmission(quote, { quotes, token, rules }).send();
        if (quote.state.savePhone) {
          const session = context.container.read(customerSessionProvider.controller);
          void attempt(() => session.refresh(), '[QuoteForm] hesap yenilenemedi: ');
        }
        return { message, id: quote.state.id! };
      } finally {
        // Whoever goes on with the draft finds the photographs that are on this phone only.
        if (quote.state.id !== undefined && context.place)
          context.place.about.location = quoteDraftPath(quote.state.id);
        bumpDataVersion(context);
      }
    };
    // The form itself says what went wrong.
    void act(submit, { changesData: false, savesPage: true, onFailed: () => {}, onSaved });
  };
  return { isSending, send };
}

export type QuoteSender = ReturnType<typeof useSendQuote>;
