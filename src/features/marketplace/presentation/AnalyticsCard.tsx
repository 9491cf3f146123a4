/*
 * Shows the week's report as a headline with a row for each figure. The report comes from its
 * provider, and the component holds no state of its own.
 */
import barChart from 'icon:bar_chart';
import { useWatch } from '~/core/container';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { InfoRow } from '~/shared/widgets/InfoRow';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { Text } from '~/ui/Text';
import { marketplaceAnalyticsProvider } from '../showcaseProviders';

/** What the showcase has brought in this week. */
export function AnalyticsCard() {
  const { value: report } = useWatch(marketplaceAnalyticsProvider);
  // Without a report there is no card at all, rather than one full of zeros.
  if (!report) return null;
  // The keys serve as labels and as React keys, so they must differ. Their order here is the order
  // of the rows.
  const figures = {
    Görüntülenme: report.views,
    'WhatsApp tıklaması': report.whatsappClicks,
    'Telefon araması': report.phoneClicks,
    'Yol tarifi': report.directionsClicks,
    'Randevu talebi': report.appointmentRequests,
    'Kazanılan müşteri': report.customersWon,
    Dönüşüm: FormatUtils.percent(report.conversionRate),
  };
  return (
    <SectionCard title="Müşteri Kazanım Raporu (Bu Hafta)" icon={barChart}>
      <Text weight={600}>{report.headline}</Text>
      {Object.entries(figures).map(([label, value]) => (
        <InfoRow key={label} numeric label={label} value={String(value)} />
      ))}
    </SectionCard>
  );
}
