import { useContainer, useWatch } from '~/core/container';
import { Parts } from '~/core/widgets/Parts';
import { PlateRefreshIndicator } from '~/shared/widgets/PlateRefreshIndicator';
import { Scaffold } from '~/ui/Scaffold';
import {
  campaignsProvider,
  directoryListProvider,
  featuredProvider,
  newestProvider,
  recentReviewsProvider,
} from '../../directory/directoryProviders';
import { customerCityProvider } from '../../place/CustomerCityController';
import { CampaignSection } from './CampaignSection';
import classes from './DiscoverScreen.module.css';
import { EmergencySection } from './EmergencySection';
import { FinderCard } from './FinderCard';
import { NewestSection } from './NewestSection';
import { QuickTiles } from './QuickTiles';
import { QuoteCard } from './QuoteCard';
import { RecentReviewsSection } from './RecentReviewsSection';
import { ShowcaseSection } from './ShowcaseSection';
import { TopBand } from './TopBand';
import { TradeGroups } from './TradeGroups';

/** Where vehicle owners begin. Each section loads by itself, and is left out when it can't be had. */
export function DiscoverScreen() {
  const container = useContainer();
  const city = useWatch(customerCityProvider);
  const refresh = () => {
    const sections = [
      featuredProvider(city),
      campaignsProvider(city),
      recentReviewsProvider,
      directoryListProvider({ il: city, emergency: true }),
    ];
    for (const section of sections) container.invalidate(section);
    return container.refresh(newestProvider);
  };
  return (
    <Scaffold>
      <PlateRefreshIndicator onRefresh={refresh}>
        <TopBand city={city} />
      </PlateRefreshIndicator>
      <div className={classes.content}>
        <Parts>
          <FinderCard key={`finder-${city}`} city={city} />
          <QuickTiles city={city} />
          <QuoteCard />
          <ShowcaseSection city={city} />
          <EmergencySection city={city} />
          <TradeGroups city={city} />
          <CampaignSection city={city} />
          <NewestSection />
          <RecentReviewsSection />
        </Parts>
      </div>
    </Scaffold>
  );
}
