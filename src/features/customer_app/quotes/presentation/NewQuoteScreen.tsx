import requestQuote from 'icon:request_quote';
import { useState } from 'react';
import { family, useWatch } from '~/core/container';
import { useAppContext } from '~/core/router';
import { customerIdProvider, customerSessionProvider } from '../../session/customerSessionProvider';
import { SignInFirst } from '../../session/SignInFirst';
import { NewQuote } from '../NewQuote';
import { useSendQuote } from '../useSendQuote';
import { NewQuoteForm } from './NewQuoteForm';
import { NewQuoteGates } from './NewQuoteGates';

interface NewQuoteScreenProps {
  /** The one workshop that is asked; none for all of a trade. */
  businessSlug?: string;
  /** The draft that is gone on with. */
  draftId?: number;
  /** Ends with the request's id once that has been published, in place of leading to it. */
  isAwaited: boolean;
}

/** Asks workshops what a job would cost. */
export function NewQuoteScreen({ businessSlug, draftId, isAwaited }: NewQuoteScreenProps) {
  const { container } = useAppContext();
  const accountId = useWatch(customerIdProvider);
  // Who has to sign in again finds everything as it was; whoever signs in instead finds nothing of it.
  const [quoteOf] = useState(() =>
    family((_accountId: number) => {
      const phone = container.read(customerSessionProvider).account?.phone;
      return new NewQuote({ slug: businessSlug, phone });
    }),
  );
  const sender = useSendQuote({ isAwaited });
  const newTitle = businessSlug ? 'Fotoğrafla fiyat sor' : 'Teklif iste';
  const title = draftId === undefined ? newTitle : 'Taslağa devam et';
  if (accountId === undefined) {
    return (
      <SignInFirst
        title={title}
        icon={requestQuote}
        heading="Ustalardan teklif al"
        subtitle="Talep açmak için giriş yapman gerekiyor."
      />
    );
  }
  const quote = quoteOf(accountId);
  return (
    <NewQuoteGates key={accountId} title={title} quote={quote} draftId={draftId}>
      <NewQuoteForm quote={quote} sender={sender} />
    </NewQuoteGates>
  );
}
