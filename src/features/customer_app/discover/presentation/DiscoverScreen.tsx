/*
 * Lays out the discover page and decides what is waited for together. The chosen province is read
 * once here and handed down to the sections that depend on it, which then watch their own
 * providers. An outer group covers the application of a signed-in owner, an inner one the data of
 * the sections, so the head and the finder don't depend on the section data. Pulling down renews
 * the section lists through the container.
 */
import { useContainer, useWatch } from '~/core/container';
import { PlateRefreshIndicator } from '~/shared/widgets/PlateRefreshIndicator';
import { Together } from '~/shared/widgets/Together';
import { CentredProgress } from '~/ui/CentredProgress';
import { Parts } from '~/ui/Parts';
import { Scaffold } from '~/ui/Scaffold';
import { businessApplicationProvider } from '../../business_application/businessApplicationProvider';
import {
  campaignsProvider,
  directoryListProvider,
  featuredProvider,
  newestProvider,
  recentReviewsProvider,
} from '../../directory/directoryProviders';
import { customerCityProvider } from '../../place/CustomerCityController';
import { customerSessionProvider } from '../../session/customerSessionProvider';
import { guestCapabilitiesProvider } from '../../shell/guestCapabilitiesProvider';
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
  // While the session is still loading nobody counts as a guest. Otherwise an owner would briefly
  // get the guest's page, without the notice in the head, and the search field would jump once the
  // account arrived.
  const isGuest = useWatch(customerSessionProvider, ({ account, loading }) => !account && !loading);
  // These must be the same providers, with the same arguments, as the sections watch. If the
  // emergency query differed from the one in EmergencySection, the page would wait for and refresh
  // a list that nobody shows.
  const sections = [
    featuredProvider(city),
    campaignsProvider(city),
    recentReviewsProvider,
    directoryListProvider({ il: city, emergency: true }),
  ];
  // The four lists are only invalidated, and nothing here waits for them. The promise handed to
  // the indicator is that of the newest workshops, the one section that reports a failure instead
  // of leaving itself out.
  const refresh = () => {
    for (const section of sections) container.invalidate(section);
    return container.refresh(newestProvider);
  };
  // Both keys contain the province. A change remounts the finder, whose form reads the province
  // only when it mounts, and gives the sections a fresh group that waits for the new province's
  // lists.
  return (
    <Scaffold>
      <Together waits sources={isGuest ? [] : [businessApplicationProvider]} placeholder={<CentredProgress />}>
        <PlateRefreshIndicator onRefresh={refresh}>
          <TopBand city={city} isGuest={isGuest} />
        </PlateRefreshIndicator>
        <div className={classes.content}>
          <Parts>
            <FinderCard key={`finder-${city}`} city={city} />
            <QuickTiles city={city} />
            <Together
              key={`sections-${city}`}
              sources={[guestCapabilitiesProvider, ...sections, newestProvider]}
              placeholder={<CentredProgress />}
            >
              <QuoteCard />
              <ShowcaseSection city={city} />
              <EmergencySection city={city} />
              <TradeGroups city={city} />
              <CampaignSection city={city} />
              <NewestSection />
              <RecentReviewsSection />
            </Together>
          </Parts>
        </div>
      </Together>
    </Scaffold>
  );
}
