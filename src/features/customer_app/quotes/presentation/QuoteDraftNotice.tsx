import { useAppContext } from '~/core/router';
import type { QuoteDetail } from '~/domain/entities/customer_quotes/QuoteDetail';
import { Button } from '~/ui/Button';
import { Text } from '~/ui/Text';
import { continueQuoteDraft } from '../continueQuoteDraft';
import { quotePath } from '../quotePaths';
import classes from './quotes.module.css';

/** Stands in the place of the offers while no workshop has seen the request. */
export function QuoteDraftNotice({ quote: { summary, canEdit } }: { quote: QuoteDetail }) {
  const context = useAppContext();
  const resume = async () => {
    const published = await continueQuoteDraft(context, summary.id);
    if (published !== undefined && published !== summary.id) context.router.replace(quotePath(published));
  };
  return (
    <section className={classes.section}>
      <Text heading size={19} weight={800}>
        Bu talep yayınlanmadı
      </Text>
      <p>Taslaklar 24 saat sonra fotoğraflarıyla birlikte kendiliğinden silinir.</p>
      {canEdit && <Button onPressed={() => void resume()}>Devam et</Button>}
    </section>
  );
}
