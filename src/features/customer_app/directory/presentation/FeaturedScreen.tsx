/*
 * Shows the workshops that have paid for a place in the showcase, for one city or for all. They
 * are shuffled with a shared seed rather than shown in the order of the provider, and each card is
 * marked as sponsored without looking at the business itself.
 */
import storefront from 'icon:storefront';
import { useContainer } from '~/core/container';
import { shuffled } from '~/core/utils/shuffled';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { PlateRefreshIndicator } from '~/shared/widgets/PlateRefreshIndicator';
import { Scaffold } from '~/ui/Scaffold';
import { stripSeedProvider } from '../../place/CustomerCityController';
import { featuredProvider } from '../directoryProviders';
import { groupOf } from '../directorySections';
import { BusinessList } from './BusinessList';
import { DirectoryBusinessCard } from './DirectoryBusinessCard';
import { FromDirectory } from './FromDirectory';

/** All workshops that have paid to be seen. */
export function FeaturedScreen({ city }: { city?: string }) {
  const container = useContainer();
  const source = featuredProvider(city);
  // Read once per render and not watched, so a new seed does not by itself redraw the page and
  // move cards under the reader's finger.
  const seed = container.read(stripSeedProvider);
  return (
    <Scaffold title="Vitrin" contentWidth={640}>
      <PlateRefreshIndicator onRefresh={() => container.refresh(source)}>
        <FromDirectory source={source} failure="Vitrin yüklenemedi">
          {(featured) =>
            featured.length > 0 ? (
              <BusinessList rows={groupOf(shuffled(featured, seed))}>
                {(business) => <DirectoryBusinessCard business={business} sponsored />}
              </BusinessList>
            ) : (
              <EmptyState
                icon={storefront}
                title="Şu an vitrinde dükkân yok"
                subtitle="Rehberdeki bütün dükkânları Keşfet ekranında görebilirsin."
              />
            )
          }
        </FromDirectory>
      </PlateRefreshIndicator>
    </Scaffold>
  );
}
