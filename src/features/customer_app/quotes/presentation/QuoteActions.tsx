/*
 * Offers reopening, deleting and withdrawing as far as the quote's flags allow, and leaves the
 * work to steps. Reopening and withdrawing ask first, then give steps.act a callback that receives
 * the quotes and a token. Deleting goes through deleteQuoteDraft and leaves the page once that
 * succeeds. The buttons share steps.acting, so none can be pressed while a step is running.
 */
import { useAppContext } from '~/core/router';
import type { QuoteDetail } from '~/domain/entities/customer_quotes/QuoteDetail';
import { askToConfirm } from '~/ui/askToConfirm';
import { Button } from '~/ui/Button';
import { confirmDestructive } from '~/ui/confirmDestructive';
import { QUOTES_PATH } from '../quotePaths';
import { isDraft } from '../quoteStanding';
import type { QuoteSteps } from '../useQuoteSteps';
import classes from './quotes.module.css';

const CANCEL = { title: 'Talebini geri çekmek istiyor musun? Teklif verenlere haber verilir.', label: 'Evet' };
const REOPEN = { title: 'Talebin yeniden açılsın mı?', label: 'Evet' };

/** What the server still allows to be done with the request as a whole. */
export function QuoteActions({ quote, steps }: { quote: QuoteDetail; steps: QuoteSteps }) {
  const { summary, canReopen, canDelete, canCancel } = quote;
  const { id } = summary;
  const context = useAppContext();
  const { router } = context;

  const reopen = async () => {
    const isSure = await askToConfirm(context, REOPEN);
    // The page may have gone while the question stood open, so a yes counts only if the context is
    // still mounted; cancel keeps the same rule.
    if (isSure && context.mounted) await steps.act((quotes, token) => quotes.reopen(token, id));
  };
  const cancel = async () => {
    const isSure = await confirmDestructive(context, CANCEL);
    if (isSure && context.mounted) await steps.act((quotes, token) => quotes.cancel(token, id));
  };
  // Asks nothing itself and stays on the page when deleteQuoteDraft gives a falsy result. It
  // serves drafts and other deletable requests alike; only the button's label differs.
  const remove = async () => {
    if (!(await steps.deleteQuoteDraft(id)) || !context.mounted) return;
    // A page opened straight from its address may have nothing beneath it to go back to, so the
    // list is opened instead.
    if (router.canPop) router.pop();
    else router.go(QUOTES_PATH);
  };
  // A draft gets no withdraw button even when canCancel is set; deletion is the way offered for
  // it, if canDelete allows.
  return (
    <div className={classes.row}>
      {canReopen && (
        <Button variant="outlined" enabled={!steps.acting} onPressed={() => void reopen()}>
          Yeniden aç
        </Button>
      )}
      {canDelete && (
        <Button variant="text" enabled={!steps.acting} onPressed={() => void remove()}>
          {isDraft(quote) ? 'Taslağı sil' : 'Talebi sil'}
        </Button>
      )}
      {canCancel && !isDraft(quote) && (
        <Button variant="text" enabled={!steps.acting} onPressed={() => void cancel()}>
          Talebi geri çek
        </Button>
      )}
    </div>
  );
}
