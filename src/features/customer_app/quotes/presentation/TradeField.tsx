/*
 * Shows the trade of the request and opens a list to change it. The options depend on the
 * categories of the targeted workshop, if there is one, and the choice goes through
 * quote.chooseTrade. The problem text is shown by the picker field itself, so the surrounding slot
 * box is told not to repeat it.
 */
import { useController } from '~/core/container';
import { useAppContext } from '~/core/router';
import { businessCategoryLabel } from '~/domain/enums/businessCategories';
import { PickerField } from '~/ui/PickerField';
import { pickOption } from '~/ui/pickOption';
import { tradeItems } from '../../directory/presentation/tradeItems';
import type { NewQuote } from '../NewQuote';
import { quoteTradeOptions } from '../quoteTradeOptions';
import { QuoteSlotBox } from './QuoteSlotBox';

const LABEL = 'Ne yaptıracaksın?';

/** What is to be done. A workshop that does one thing only leaves no choice. */
export function TradeField({ quote }: { quote: NewQuote }) {
  const context = useAppContext();
  const { trade, workshop, problems } = useController(quote);
  const offered = quoteTradeOptions(workshop?.business.categories);
  // Both halves are needed: a single option locks the field only once it is the chosen trade. If
  // it weren't chosen yet, a locked field would leave no way to pick it.
  const isFixed = offered.length === 1 && offered[0]?.key === trade;
  const choose = async () => {
    const items = tradeItems(offered).map((item) => ({ ...item, dataKey: `quote-trade-${item.value}` }));
    const picked = await pickOption<string>(context, {
      title: LABEL,
      items,
      value: trade,
      dataKey: 'quote-trade-list',
    });
    // Closing the list without a choice leaves the trade as it was.
    if (picked) quote.chooseTrade(picked.value);
  };
  return (
    <QuoteSlotBox quote={quote} slot="trade" saysProblem={false}>
      <PickerField
        label={LABEL}
        value={trade && businessCategoryLabel(trade)}
        error={problems.trade}
        onPressed={isFixed ? undefined : () => void choose()}
        dataKey="quote-trade"
      />
    </QuoteSlotBox>
  );
}
