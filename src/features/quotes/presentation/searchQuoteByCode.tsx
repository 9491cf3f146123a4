/*
 * Asks for a request code in a dialog and opens the request that it belongs to. The lookup runs
 * while the dialog is being confirmed and leaves its result in a variable outside the callback;
 * once the dialog has closed, that result and the typed text decide between opening the page and
 * one of two messages.
 */
import { type AppContext, useLayer } from '~/core/router';
import { errorText } from '~/core/utils/errorText';
import { path } from '~/core/utils/path';
import { quoteRequestRepositoryProvider } from '~/data/providers/quoteRequestRepositoryProvider';
import type { QuoteRequestSummary } from '~/domain/entities/quote_center/QuoteRequestSummary';
import { quoteCodeKey } from '~/domain/entities/quote_center/quoteReference';
import { showAppSnack } from '~/ui/showAppSnack';
import { TextDialog } from '~/ui/TextDialog';

/** Opens the request that a customer has named on the phone. */
export async function searchQuoteByCode(context: AppContext): Promise<void> {
  const { container, router } = context;
  const quotes = container.read(quoteRequestRepositoryProvider);
  let found: QuoteRequestSummary | undefined;
  const typed = await router.show<string>(<CodeDialog />, async (code) => {
    // Text that is no code is accepted without asking the server, and its message follows after
    // the dialog.
    if (!quoteCodeKey(code)) return true;
    try {
      // An empty list leaves found undefined, which below means that no such request is visible to
      // the member.
      [found] = (await quotes.list({ code: code.trim() })).items;
      return true;
    } catch (error) {
      if (context.mounted) showAppSnack(context, errorText(error), 'error');
      // After a failed lookup the code is not accepted, so an error is not mistaken for "nothing
      // found".
      return false;
    }
  });
  // Undefined means that the dialog was left without a code.
  if (typed === undefined || !context.mounted) return;
  if (found) void router.push(path`/quote-requests/${found.id}`);
  else if (quoteCodeKey(typed)) showAppSnack(context, 'Bu kodla görebildiğiniz bir talep yok.', 'info');
  else showAppSnack(context, 'İhale kodunu İH-00002S biçiminde yazın.', 'info');
}

function CodeDialog() {
  const { close } = useLayer<string>();
  return (
    <TextDialog
      title="İhale koduyla ara"
      confirmLabel="Ara"
      confirmKey="quote-code-submit"
      onConfirmed={close}
      hint="İH-00002S"
      autoCapitalize="characters"
      suggestions={false}
      autoFocus
      enterKeyHint="search"
      onSubmitted={close}
      dataKey="quote-code-input"
    />
  );
}
