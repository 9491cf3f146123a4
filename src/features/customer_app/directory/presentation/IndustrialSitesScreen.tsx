/*
 * Lists industrial sites as tiles that lead to the page of each site. The optional city selects
 * the provider and also words the title and the empty state, so all three speak of the same area.
 * A tile sums up its site in at most two lines below the name, and leaves out a line that would be
 * blank.
 */
import chevronRight from 'icon:chevron_right';
import store from 'icon:store';
import { useContainer } from '~/core/container';
import { useRouter } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { joined } from '~/core/utils/joined';
import { DirectoryIndustrialSite } from '~/domain/entities/DirectoryIndustrialSite';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { PlateRefreshIndicator } from '~/shared/widgets/PlateRefreshIndicator';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { ListTile } from '~/ui/ListTile';
import { Scaffold } from '~/ui/Scaffold';
import { sitePath } from '../directoryLinks';
import { industrialSitesProvider } from '../directoryProviders';
import { categoriesLine } from '../directoryTexts';
import { FromDirectory } from './FromDirectory';
import classes from './IndustrialSites.module.css';

/** The industrial sites of a province, or of the whole country. */
export function IndustrialSitesScreen({ city }: { city?: string }) {
  const container = useContainer();
  // The refresh gesture and the list share this source, so pulling down reloads just what is on
  // the page.
  const source = industrialSitesProvider(city);
  return (
    <Scaffold title={city ? `${city} sanayi siteleri` : 'Sanayi siteleri'} contentWidth={640}>
      <PlateRefreshIndicator onRefresh={() => container.refresh(source)}>
        <FromDirectory source={source} failure="Sanayi siteleri yüklenemedi">
          {(sites) =>
            sites.length > 0 ? (
              sites.map((site) => <SiteTile key={site.slug} site={site} />)
            ) : (
              <EmptyState
                icon={store}
                title={city ? `${city} için rehberde henüz sanayi sitesi yok` : 'Rehberde henüz sanayi sitesi yok'}
                subtitle="Dükkânları Keşfet ekranından arayabilirsin."
              />
            )
          }
        </FromDirectory>
      </PlateRefreshIndicator>
    </Scaffold>
  );
}

/**
 * Keyed by slug in the list above, which therefore has to be unique among the sites; the same slug
 * makes the path that a tap opens.
 */
function SiteTile({ site }: { site: DirectoryIndustrialSite }) {
  const router = useRouter();
  const { slug, name, memberCount, categories } = site;
  // Becomes false for a site without members, so that no count of zero is shown, while 12 members
  // give "12 dükkân".
  const members = memberCount > 0 && `${memberCount} dükkân`;
  // Joins place and member count into one line and counts on false parts being skipped. If nothing
  // remains, the subtitle has no such line.
  const about = joined([DirectoryIndustrialSite.place(site), members]);
  return (
    <Card>
      <ListTile
        icon={<Icon path={store} color={rvTokens.accentStrong} />}
        title={<strong>{name}</strong>}
        subtitle={
          <>
            {about && <span className={classes.line}>{about}</span>}
            {categories.length > 0 && <span className={classes.trades}>{categoriesLine(categories, 3)}</span>}
          </>
        }
        trailing={<Icon path={chevronRight} />}
        onTap={() => void router.push(sitePath(slug))}
      />
    </Card>
  );
}
