import trendingUp from 'icon:trending_up';
import { useWatch } from '~/core/container';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { InfoRow } from '~/shared/widgets/InfoRow';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { orderProfitabilityProvider } from '../orderOpsProviders';

/** What the order leaves. Nothing at all for those whom the server does not tell. */
export function Profitability({ orderId }: { orderId: string }) {
  const { value: figures } = useWatch(orderProfitabilityProvider(orderId));
  if (!figures) return null;
  const { tl } = FormatUtils;
  return (
    <SectionCard title="Kârlılık" icon={trendingUp}>
      <InfoRow numeric label="İş emri toplamı" value={tl(figures.orderTotal)} />
      <InfoRow numeric label="Parça alış toplamı" value={tl(figures.partsPurchaseTotal)} />
      <InfoRow numeric label="Parça satış toplamı" value={tl(figures.partsSaleTotal)} />
      <InfoRow numeric label="Tahmini kâr" value={tl(figures.estimatedProfit)} />
    </SectionCard>
  );
}
