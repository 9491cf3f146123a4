/*
 * Lists the campaigns of one province, or asks without a province when none is given.
 * `FromDirectory` reads the data and hands it to the function that draws either the cards or the
 * empty state.
 */
import sell from 'icon:sell';
import { useContainer } from '~/core/container';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { PlateRefreshIndicator } from '~/shared/widgets/PlateRefreshIndicator';
import { Scaffold } from '~/ui/Scaffold';
import { campaignsProvider } from '../directoryProviders';
import { CampaignCard } from './CampaignCard';
import { FromDirectory } from './FromDirectory';

export function CampaignsScreen({ city }: { city?: string }) {
  const container = useContainer();
  // Shared by the pull to refresh and the list, so a pull reloads the very data on display. Card
  // keys join slug and title, because one workshop can have several campaigns.
  const source = campaignsProvider(city);
  return (
    <Scaffold title="Kampanyalar" contentWidth={640}>
      <PlateRefreshIndicator onRefresh={() => container.refresh(source)}>
        <FromDirectory source={source} failure="Kampanyalar yüklenemedi">
          {(campaigns) =>
            campaigns.length > 0 ? (
              campaigns.map((campaign) => (
                <CampaignCard key={`${campaign.business.slug} ${campaign.title}`} campaign={campaign} />
              ))
            ) : (
              <EmptyState
                icon={sell}
                title="Yayında kampanya yok"
                subtitle="Dükkânlar kampanya yayınlayınca burada görünür."
              />
            )
          }
        </FromDirectory>
      </PlateRefreshIndicator>
    </Scaffold>
  );
}
