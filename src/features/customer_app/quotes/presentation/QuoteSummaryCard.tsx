import chevronRight from 'icon:chevron_right';
import { useAppContext } from '~/core/router';
import type { QuoteSummary } from '~/domain/entities/customer_quotes/QuoteSummary';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { ListTile } from '~/ui/ListTile';
import { continueQuoteDraft } from '../continueQuoteDraft';
import { quotePath } from '../quotePaths';
import { quoteLine } from '../quoteTexts';
import type { QuoteSteps } from '../useQuoteSteps';
import classes from './quotes.module.css';

interface QuoteSummaryCardProps {
  quote: QuoteSummary;
  /** The page's own: one thing at a time. */
  steps: QuoteSteps;
}

export function QuoteSummaryCard({ quote, steps }: QuoteSummaryCardProps) {
  const { id, status, tradeLabel } = quote;
  const context = useAppContext();
  const isDraft = status === 'draft';
  const open = (request: number) => void context.router.push(quotePath(request));
  const resume = async () => {
    const published = await continueQuoteDraft(context, id);
    if (published !== undefined) open(published);
  };
  return (
    <Card dataKey={`quote-${id}`}>
      <ListTile
        title={<strong>{tradeLabel ?? 'Talep'}</strong>}
        subtitle={quoteLine(quote)}
        trailing={<Icon path={chevronRight} />}
        enabled={!isDraft || !steps.acting}
        onTap={() => (isDraft ? void resume() : open(id))}
      />
      {isDraft && (
        <div className={classes.draftActions}>
          <Button
            variant="text"
            enabled={!steps.acting}
            onPressed={() => void steps.deleteQuoteDraft(id)}
            dataKey={`quote-delete-${id}`}
          >
            Sil
          </Button>
          <Button
            variant="text"
            enabled={!steps.acting}
            onPressed={() => void resume()}
            dataKey={`quote-continue-${id}`}
          >
            Devam et
          </Button>
        </div>
      )}
    </Card>
  );
}
