import { CustomerApiException } from '~/core/network/CustomerApiException';
import { useAppContext } from '~/core/router';
import { confirmDestructive } from '~/core/widgets/confirmDestructive';
import { quoteRepositoryProvider } from '~/data/providers/quoteRepositoryProvider';
import { useCustomerAction } from '../session/useCustomerAction';

const isGone = (error: unknown) => error instanceof CustomerApiException && error.code === 'not_found';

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
        await quotes.deleteDraft(token, id).catch((error: unknown) => {
          if (!isGone(error)) throw error;
        });
        return { message: 'Taslak silindi.' };
      });
    },
  };
}

export type QuoteSteps = ReturnType<typeof useQuoteSteps>;
