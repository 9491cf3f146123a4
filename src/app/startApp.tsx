import { StrictMode, startTransition } from 'react';
import { createRoot } from 'react-dom/client';
import { AppSettings } from '~/core/constants/AppSettings';
import { Container } from '~/core/container';
import { NetworkStatus } from '~/core/network/NetworkStatus';
import type { RouteNode } from '~/core/router/routes';
import { DioClient } from '~/data/api/DioClient';
import { startAddressProvider } from '~/features/kept/startAddressProvider';
import { BrowserPush } from '~/platform/BrowserPush';
import { installPlatform, platform } from '~/platform/basics';
import { appLauncherProvider } from './launcher/appLauncherProvider';
import { prepareFirstPage } from './prepareFirstPage';
import { RaveloApp } from './RaveloApp';
import { routesProvider } from './router/routesProvider';
import { runWithSentry } from './runWithSentry';

const PUSH_STREAM = import.meta.env.VITE_PUSH_STREAM;

/** The start itself is over by then. */
const QUIET_MS = 5_000;

/**
 * Asks the host itself for a sign of life, whatever the path of the API. Only the API is bound to answer pages of
 * another origin, so it is asked next.
 */
export function installProbe(): void {
  const url = new URL('/up', AppSettings.apiBase).href;
  NetworkStatus.probe = async () => {
    const { dio } = DioClient.instance;
    await dio
      .get(url, { responseType: 'text', way: (attempt) => attempt(false) })
      .catch(() => dio.get('/public/registry/meta'));
  };
}

/** Opens the page that the app was on when it was ended, or that somebody has asked for. */
export function openAddress(container: Container, address: string): void {
  container.read(startAddressProvider.controller).state = address;
  container.read(appLauncherProvider).open(address);
}

export function startApp(root: HTMLElement, routes: readonly RouteNode[]): void {
  installProbe();
  if (PUSH_STREAM) installPlatform({ push: new BrowserPush(PUSH_STREAM) });
  const container = new Container();
  container.read(routesProvider.controller).state = routes;
  openAddress(container, location.pathname + location.search);
  const run = async () => {
    await prepareFirstPage(container);
    const app = (
      <StrictMode>
        <RaveloApp container={container} />
      </StrictMode>
    );
    // In pieces: the splash goes on moving, and a tap is heard.
    startTransition(() => createRoot(root).render(app));
  };
  void runWithSentry(run, platform.packageInfo);
  setTimeout(() => void import('./installApp').then(({ installApp }) => installApp()).catch(() => {}), QUIET_MS);
}
