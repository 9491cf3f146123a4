/*
 * Loads a workshop by its slug and shows either its profile or a notice that the directory does
 * not have it. FromDirectory gets the source and the failure title and hands down the detail,
 * which is empty for an unknown workshop. The favourite button reads the same provider through a
 * watch of its own.
 */
import storefront from 'icon:storefront';
import { useWatch } from '~/core/container';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { PageTitle } from '~/ui/PageTitle';
import { Scaffold } from '~/ui/Scaffold';
import { directoryDetailProvider } from '../../directory/directoryProviders';
import { FromDirectory } from '../../directory/presentation/FromDirectory';
import { BusinessProfile } from './BusinessProfile';
import { FavoriteButton } from './FavoriteButton';

/** A workshop's page, as vehicle owners see it. */
export function BusinessProfileScreen({ slug }: { slug: string }) {
  const source = directoryDetailProvider(slug);
  // A workshop that has moved goes by its new name from here on.
  const found = useWatch(source, ({ value }) => value?.business.slug);
  // Until a workshop is found there is no slug and so no favourite button. It gets the slug from
  // the answer, not the one in the route.
  return (
    <Scaffold title="" actions={found && <FavoriteButton slug={found} />} contentWidth={640}>
      <FromDirectory source={source} failure="Dükkân yüklenemedi">
        {(detail) =>
          detail ? (
            <BusinessProfile detail={detail} />
          ) : (
            <EmptyState
              icon={storefront}
              title={<PageTitle>Bu dükkân rehberde yok</PageTitle>}
              subtitle="Yayından kalkmış ya da adresi değişmiş olabilir."
            />
          )
        }
      </FromDirectory>
    </Scaffold>
  );
}
