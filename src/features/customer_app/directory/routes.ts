/*
 * Maps the directory's addresses to their screens and turns query and path parameters into props.
 * Each screen is imported on demand, so its code is fetched when the page is needed and not with
 * this table.
 */
import type { Route, RouteState } from '~/core/router/routes';
import { page } from '~/ui/router/page';
import { nearFrom, openFrom, queryFrom, stripCity } from './directoryLinks';

/**
 * Shared by the four pages that take nothing but a city.
 */
const ofCity = ({ query }: RouteState) => ({ city: stripCity(query) });

/**
 * The names returned by each last function must match the props of its screen. A search without a
 * word gets an empty string instead of undefined.
 */
export const routes: readonly Route[] = [
  page(
    '/m/liste',
    async () => (await import('./presentation/DirectoryListScreen')).DirectoryListScreen,
    ({ query }) => ({ query: queryFrom(query), openNow: openFrom(query), nearMe: nearFrom(query) }),
  ),
  page(
    '/m/ara',
    async () => (await import('./presentation/DirectorySearchScreen')).DirectorySearchScreen,
    ({ query: { q = '' } }) => ({ q }),
  ),
  page('/m/vitrin', async () => (await import('./presentation/FeaturedScreen')).FeaturedScreen, ofCity),
  page('/m/kampanyalar', async () => (await import('./presentation/CampaignsScreen')).CampaignsScreen, ofCity),
  page('/m/acil', async () => (await import('./presentation/EmergencyScreen')).EmergencyScreen, ofCity),
  page(
    '/m/sanayi-siteleri',
    async () => (await import('./presentation/IndustrialSitesScreen')).IndustrialSitesScreen,
    ofCity,
  ),
  page(
    '/m/sanayi-sitesi/:slug',
    async () => (await import('./presentation/IndustrialSiteScreen')).IndustrialSiteScreen,
    ({ params: { slug } }) => ({ slug }),
  ),
];
