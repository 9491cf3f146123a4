/*
 * Renders the update card in a browser over an in-memory platform and a made-up server answer, and
 * follows both ways out of it: putting the update off and opening its download page. The helper
 * show waits until the card is visible before it returns, because the provider finds the update
 * asynchronously. The phone it hands back records stored preferences and opened addresses, which
 * the tests read afterwards.
 */
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { Container, ContainerContext, override } from '~/core/container';
import { AppRouter } from '~/core/router';
import { AppHostContext } from '~/core/router/AppContext';
import { SnackMessenger } from '~/core/router/SnackMessenger';
import { installPlatform } from '~/platform';
import { memoryLauncher } from '~/testing/memoryPlatform';
import { startSession } from '~/testing/session';
import { SnackHost } from '~/ui/SnackHost';
import { androidLatestFetcherProvider } from '../androidUpdateProvider';
import { AndroidUpdateCard } from './AndroidUpdateCard';

const page_url = 'https://ravelo.example/apk';

async function show(mandatory: boolean) {
  const { phone } = startSession();
  // Build 57 is older than the 58 in the answer, so there is something to show. Without
  // isDownloaded the provider gets no installed code and finds no update.
  installPlatform({ packageInfo: async () => ({ version: '1.4', buildNumber: '57', isDownloaded: true }) });
  const answer = { available: true, version_name: '1.5', version_code: 58, mandatory, page_url };
  // Only the request is replaced; the daily check, the parsing and the comparison of codes run as
  // in the app.
  const container = new Container({ overrides: [override(androidLatestFetcherProvider, () => async () => answer)] });
  const host = { router: new AppRouter({ routes: [], notFound: () => null }), messenger: new SnackMessenger() };
  const screen = await render(
    <ContainerContext value={container}>
      <AppHostContext value={host}>
        <AndroidUpdateCard />
        <SnackHost />
      </AppHostContext>
    </ContainerContext>,
  );
  await expect.element(screen.getByText('Yeni sürüm var (1.5)')).toBeVisible();
  return { phone, screen };
}

test('"Sonra" hides the card for good', async () => {
  const { phone, screen } = await show(false);
  await screen.getByRole('button', { name: 'Sonra' }).click();
  await expect.element(screen.getByText('Yeni sürüm var')).not.toBeInTheDocument();
  // What is stored is the offered code, 58, not the installed 57: the provider keeps quiet until a
  // higher one comes.
  expect(phone.preferences.entries.get('appUpdate.dismissedCode')).toBe(58);
});

test('a needed update only offers the download, and says where to find it when no browser opens', async () => {
  const { phone, screen } = await show(true);
  await expect.element(screen.getByText('Bu güncelleme gerekli. Lütfen en kısa sürede kurun.')).toBeVisible();
  expect(screen.getByRole('button').elements()).toHaveLength(1);
  await screen.getByRole('button', { name: 'İndir' }).click();
  expect(phone.launched).toEqual([page_url]);
  // The second tap meets a launcher that answers false, which leads to the message with the
  // address.
  installPlatform({ urlLauncher: memoryLauncher(async () => false) });
  await screen.getByRole('button', { name: 'İndir' }).click();
  await expect.element(screen.getByText(`Tarayıcı açılamadı: ${page_url}`)).toBeVisible();
});
