import { useAppContext } from '~/core/router';
import { quoteRepositoryProvider } from '~/data/providers/quoteRepositoryProvider';
import { confirmDestructive } from '~/ui/confirmDestructive';
import { useCustomerAction } from '../session/useCustomerAction';

/** What a vehicle owner does about requests for quotes, one thing at a time. */
export function useQuoteSteps() {
  const context = useAppContext();
  const { acting, act } = useCustomerAction(quoteRepositoryProvider);
  return {
    acting,
    act,

    /** Asks first. Whether the request is gone. */
    async deleteQuoteDraft(id: number): Promise<boolean> {
      const question = { title: 'Taslak ve fotoğrafları silinsin mi?', label: 'Evet, sil' };
      if (!(await confirmDestructive(context, question)) || !context.mounted) return false;
      return act(async (quotes, token) => {
        await quotes.deleteDraft(token, id);
        return { message: 'Taslak silindi.' };
      });
    },
  };
}

export type QuoteSteps = ReturnType<typeof useQuoteSteps>;
