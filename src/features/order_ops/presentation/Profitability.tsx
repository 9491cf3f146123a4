import trendingUp from 'icon:trending_up';
import { FormatUtils } from '~/core/utils/FormatUtils';
import type { OrderProfitability } from '~/domain/entities/OrderProfitability';
import { InfoRow } from '~/shared/widgets/InfoRow';
import { Loaded } from '~/shared/widgets/Loaded';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { orderProfitabilityProvider } from '../orderOpsProviders';

/** What the order leaves. Nothing at all for those whom the server does not tell. */
export const Profitability = ({ orderId }: { orderId: string }) => (
  <Loaded compact source={orderProfitabilityProvider(orderId)} placeholder={null} failedTitle="Kârlılık yüklenemedi">
    {(figures) => figures && <Figures figures={figures} />}
  </Loaded>
);

function Figures({ figures }: { figures: OrderProfitability }) {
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
