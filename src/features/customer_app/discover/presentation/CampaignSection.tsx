/*
 * Watches one province's campaigns and picks between three outcomes: nothing while the list is
 * undefined, a row of advert places when it is empty, and a strip of cards otherwise. An empty
 * list is therefore an answer in its own right, and the heading stays for it with another
 * subtitle.
 */
import { useWatch } from '~/core/container';
import { useRouter } from '~/core/router';
import { provinceParam } from '../../directory/directoryLinks';
import { campaignsProvider } from '../../directory/directoryProviders';
import { CampaignCard } from '../../directory/presentation/CampaignCard';
import { HorizontalStrip } from '../../directory/presentation/HorizontalStrip';
import { SectionTitle } from '../../directory/presentation/SectionTitle';
import { hasMore } from '../hasMore';
import { EmptyAdTile } from './EmptyAdTile';
import { TileWrap } from './TileWrap';

const TITLE = 'Kampanyalar';
/**
 * Cuts the strip only. Whether the heading also leads to the whole list is decided by hasMore,
 * from the uncut list.
 */
const SHOWN = 10;

/** What workshops offer for a while; without any, the room where it would stand. */
export function CampaignSection({ city }: { city: string | undefined }) {
  const router = useRouter();
  const campaigns = useWatch(campaignsProvider(city), ({ value }) => value);
  // Undefined means that there is no list to show, unlike the empty list below. Joining the two
  // checks would put adverts where campaigns may still appear.
  if (!campaigns) return null;
  if (campaigns.length === 0) {
    return (
      <>
        <SectionTitle title={TITLE} subtitle="Reklam alanı" />
        <TileWrap dataKey="campaign-empty-grid">
          <EmptyAdTile slot={1} />
          <EmptyAdTile slot={2} />
          <EmptyAdTile slot={3} />
        </TileWrap>
      </>
    );
  }
  return (
    <>
      <SectionTitle
        title={TITLE}
        subtitle="Dükkânların yayındaki kampanyaları · Sponsorlu"
        onAll={hasMore(campaigns) ? () => void router.push(`/m/kampanyalar?${provinceParam(city)}`) : undefined}
      />
      <HorizontalStrip width={264}>
        {campaigns.slice(0, SHOWN).map((campaign) => (
          <CampaignCard key={`${campaign.business.slug} ${campaign.title}`} campaign={campaign} />
        ))}
      </HorizontalStrip>
    </>
  );
}
