import { useEffect } from 'react';
import { useController, useWatch } from '~/core/container';
import { useRouter } from '~/core/router';
import { businessCategoryLabel } from '~/domain/enums/businessCategories';
import { legalReaderPath } from '~/features/legal/legalDocuments';
import { Button } from '~/ui/Button';
import { CheckboxTile } from '~/ui/CheckboxTile';
import { customerSessionProvider } from '../../session/customerSessionProvider';
import type { NewQuote } from '../NewQuote';
import { normalizeQuotePhone } from '../quoteFieldRules';
import type { QuoteRules } from '../quoteRules';
import { QuoteSlotBox } from './QuoteSlotBox';
import { QuoteTextField } from './QuoteTextField';

/** How to reach the customer, and who gets to know what. */
export function QuoteOwnerFields({ quote, rules }: { quote: NewQuote; rules: QuoteRules }) {
  const router = useRouter();
  const { savePhone, privacyOk } = useController(quote);
  const accountPhone = useWatch(customerSessionProvider, ({ account }) => account?.phone);
  useEffect(() => quote.offerPhone(accountPhone), [quote, accountPhone]);
  const phone = normalizeQuotePhone(useController(quote.texts.phone));
  const isOtherPhone = phone !== undefined && phone !== normalizeQuotePhone(accountPhone ?? '');
  return (
    <>
      <QuoteTextField
        quote={quote}
        slot="phone"
        label="Cep telefonu"
        hint="05XX XXX XX XX"
        helper="Telefonun yalnız teklifini kabul ettiğin işletmeye açılır."
        maxLength={25}
        inputMode="tel"
        autoComplete="tel"
      />
      {isOtherPhone && (
        <CheckboxTile
          flush
          title="Bu numarayı hesabıma kaydet"
          value={savePhone}
          onChanged={(value) => quote.change({ savePhone: value })}
        />
      )}
      <p>
        Talebin; fotoğrafların, açıklaman, il/ilçen ve aracının marka/modeliyle birlikte {audience(quote, rules)}{' '}
        gösterilir. Adın, telefonun ve yazdığın plaka yalnız kabul ettiğin işletmeye açılır.
      </p>
      <QuoteSlotBox quote={quote} slot="privacy">
        <CheckboxTile
          flush
          title="Aydınlatma metnini okudum."
          value={privacyOk}
          onChanged={(value) => quote.choose({ privacyOk: value }, 'privacy')}
          dataKey="quote-privacy"
        />
      </QuoteSlotBox>
      <Button variant="text" onPressed={() => void router.push(legalReaderPath('customer_privacy_notice'))}>
        Aydınlatma Metni
      </Button>
    </>
  );
}

function audience({ isTargeted, state: { trade } }: NewQuote, { city }: QuoteRules): string {
  if (isTargeted) return 'fiyat sorduğun işletmeye';
  return trade ? `${city} ilindeki ${businessCategoryLabel(trade)} işletmelerine` : 'ilindeki ilgili işletmelere';
}
