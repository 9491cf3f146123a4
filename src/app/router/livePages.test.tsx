import { useEffect, useState } from 'react';
import { expect, test, vi } from 'vitest';
import { futureProvider, stateProvider, useListen, useWatch } from '~/core/container';
import { dataVersionProvider } from '~/core/data/dataVersion';
import type { Route } from '~/core/router';
import { useAppContext } from '~/core/router/index';
import { saveErrorText } from '~/core/utils/errorText';
import { DioClient } from '~/data/api/DioClient';
import { authControllerProvider, currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { startApp } from '~/testing/app';
import { showAppSnack } from '~/ui/showAppSnack';

const summary = () => DioClient.instance.dio.get('/reports/mobile-summary');

const summaryProvider = futureProvider((ref) => {
  ref.watch(dataVersionProvider);
  return summary();
});
const draftProvider = stateProvider(() => '');

/** A form that is only there for members, and only once its record has come. */
function Form({ name }: { name: string }) {
  const context = useAppContext();
  const business = useWatch(currentBusinessProvider);
  const record = useWatch(summaryProvider);
  const draft = useWatch(draftProvider);
  const [news, setNews] = useState(0);
  const [ticks, setTicks] = useState(0);
  useListen(dataVersionProvider, () => setNews((count) => count + 1));
  useEffect(() => {
    const timer = setInterval(() => setTicks((count) => count + 1), 20);
    return () => clearInterval(timer);
  }, []);
  if (!business || !record.value || record.error) return <p>{name} yükleniyor</p>;
  const save = () =>
    summary().then(
      () => showAppSnack(context, 'Kaydedildi', 'success'),
      (error) => showAppSnack(context, saveErrorText(error), 'error'),
    );
  return (
    <>
      <input aria-label={name} />
      <input
        aria-label={`${name} notu`}
        value={draft}
        onChange={({ target }) => {
          context.container.read(draftProvider.controller).state = target.value;
        }}
      />
      <output aria-label={`${name} haberleri`}>{news}</output>
      <output aria-label={`${name} sayacı`}>{ticks}</output>
      <button type="button" onClick={save}>
        Kaydet
      </button>
      <div role="log" aria-label={`${name} listesi`} style={{ height: 100, overflow: 'auto' }}>
        <div style={{ height: 1000 }} />
      </div>
    </>
  );
}

vi.mock('./routes', async (original) => {
  const { routes } = await original<typeof import('./routes')>();
  const withForm = (route: Route) =>
    route.path === '/dashboard' ? { ...route, build: () => <Form name="Sekme" /> } : route;
  return {
    routes: [
      { path: '/form', build: () => <Form name="Form" /> },
      ...routes.map((node) => ('routes' in node ? { ...node, routes: node.routes.map(withForm) } : node)),
    ],
  };
});

/** A member with texts in a tab and in a form above it. */
async function halfFilled() {
  const app = await startApp({ as: 'owner' });
  const { screen, router } = app;
  const field = (name: string) => screen.getByLabelText(name, { exact: true });
  await field('Sekme').fill('sekmedeki');
  field('Sekme listesi').element().scrollTop = 300;
  void router.push('/form');
  await field('Form').fill('yarım');
  await field('Form notu').fill('taslak');
  const press = (name: string) => screen.getByRole('button', { name, exact: true }).click();
  const signIn = async (email: string) => {
    await field('E-posta veya Telefon').fill(email);
    await field('Şifre').fill('ravelo123');
    await press('Giriş Yap');
  };
  return { ...app, field, press, signIn };
}
type App = Awaited<ReturnType<typeof halfFilled>>;

/** The phone forgets nothing until the returned function is called. */
function slowToForget({ phone }: App): () => void {
  const { promise, resolve } = Promise.withResolvers<void>();
  phone.secureStore.delete = () => promise;
  return resolve;
}

test.each<[string, (app: App) => unknown, string, (app: App) => unknown]>([
  [
    'a save that the server failed to make',
    ({ network }) => {
      network.intercept = () => Response.json({}, { status: 500 });
    },
    'Kaydedilemedi. Sunucuda geçici bir hata var. Birkaç dakika sonra tekrar deneyin.',
    ({ network }) => {
      network.intercept = undefined;
    },
  ],
  [
    'a lost connection',
    ({ network }) => {
      network.down = true;
    },
    'Sunucuya ulaşılamıyor, tekrar deneniyor',
    ({ network }) => {
      network.down = false;
    },
  ],
  [
    'an expired session',
    async ({ world, atRest }) => {
      // A request still on its way would bring the sign-in page before the tap.
      await atRest();
      world.tokens.clear();
    },
    'Oturumunuzun süresi doldu. Lütfen yeniden giriş yapın.',
    ({ signIn }) => signIn('kemal@aydinoto.example'),
  ],
  [
    'new legal texts',
    ({ world }) => {
      world.legalAcceptances = [];
    },
    'Yukarıdaki metinleri okudum ve kabul ediyorum.',
    async ({ screen, press }) => {
      await screen.getByRole('checkbox').click();
      await press('Kabul Et ve Devam Et');
    },
  ],
])('a half-filled form outlives %s', async (_, hinder, notice, help) => {
  const app = await halfFilled();
  const { screen, field, press, router } = app;
  await hinder(app);
  await press('Kaydet');
  await expect.element(screen.getByText(notice).last()).toBeVisible();
  await help(app);
  await press('Kaydet');
  await expect.element(screen.getByText('Kaydedildi')).toBeVisible();
  await expect.element(field('Form')).toHaveValue('yarım');
  await expect.element(field('Form notu')).toHaveValue('taslak');
  router.pop();
  await expect.element(field('Sekme')).toHaveValue('sekmedeki');
  expect(field('Sekme listesi').element().scrollTop).toBe(300);
});

test('a covered page goes on counting and hearing, and guards that lead nowhere else disturb nothing', async () => {
  const { router, container, field } = await halfFilled();
  const pages = router.stack.state;
  const ticks = () => Number(field('Sekme sayacı').element().textContent);
  const before = ticks();
  const auth = container.read(authControllerProvider.controller);
  auth.setBusiness({ ...auth.state.business! });
  container.read(dataVersionProvider.controller).state++;
  await expect.poll(ticks).toBeGreaterThan(before + 5);
  expect(field('Sekme haberleri').element().textContent).toBe('1');
  expect(router.stack.state).toBe(pages);
});

test('after a write, the page on top and the one below it load anew; what lies deeper does so when it comes near', async () => {
  const { screen, router, world, container, atRest } = await startApp({ as: 'owner', at: '/vehicles/1' });
  const card = '/api/vehicles/1/card';
  const stages = '/api/service-orders/162/stages';
  const asked = () => [card, stages].filter((address) => world.requests.some(({ path }) => path === address));
  await expect.poll(asked).toEqual([card]);
  void router.push('/orders/162');
  await expect.poll(asked).toEqual([card, stages]);
  void router.push('/legal-docs');
  await expect.element(screen.getByText('Kullanım Koşulları')).toBeVisible();
  await atRest();

  world.requests.length = 0;
  container.read(dataVersionProvider.controller).state++;
  await expect.poll(asked).toEqual([stages]);
  await atRest();
  expect(asked()).toEqual([stages]);
  router.pop();
  await expect.poll(asked).toEqual([card, stages]);
});

test('a session that runs out while everything reloads keeps the form, on a phone that is slow to forget it', async () => {
  const app = await halfFilled();
  const { world, container, field, signIn, screen } = app;
  world.tokens.clear();
  const forget = slowToForget(app);
  container.read(dataVersionProvider.controller).state++;
  await expect.element(screen.getByRole('button', { name: 'Giriş Yap' })).toBeVisible();
  forget();
  await signIn('kemal@aydinoto.example');
  await expect.element(field('Form')).toHaveValue('yarım');
});

test('the sign-in page has the last word about a save that the end of the session has stopped', async () => {
  const app = await halfFilled();
  const { world, screen, press, atRest } = app;
  world.tokens.clear();
  const forget = slowToForget(app);
  await press('Kaydet');
  await expect.element(screen.getByRole('button', { name: 'Giriş Yap' })).toBeVisible();
  forget();
  await atRest();
  await expect.element(screen.getByText('Oturumunuzun süresi doldu. Lütfen yeniden giriş yapın.')).toBeVisible();
});

test('a session that runs out while a page for everybody is open keeps the form below', async () => {
  const { router, world, container, field, signIn, screen } = await halfFilled();
  void router.push('/legal-docs');
  world.tokens.clear();
  await container.read(authControllerProvider.controller).refreshBusiness();
  await expect.element(screen.getByText('Kullanım Koşulları')).toBeVisible();
  router.back();
  await signIn('kemal@aydinoto.example');
  await expect.element(field('Form')).toHaveValue('yarım');
});

test('nothing is left to somebody who signs in in another window', async () => {
  const { field, world, phone, router } = await halfFilled();
  world.tokens.set('other', 2);
  phone.secureStore.entries.set('ravelo_api_token', 'other');
  phone.otherWindows.receive({ kind: 'session' });
  await expect.poll(() => router.stack.state).toHaveLength(1);
  await expect.element(field('Sekme')).toHaveValue('');
});

test.each<[string, (app: App) => Promise<unknown>, string]>([
  [
    'somebody else who signs in after it',
    async ({ world, press }) => {
      world.tokens.clear();
      await press('Kaydet');
    },
    'mustafa@aydinoto.example',
  ],
  [
    'the next one after a sign-out, even one that the server no longer knows of',
    async ({ world, container }) => {
      world.tokens.clear();
      await container.read(authControllerProvider.controller).logout();
    },
    'kemal@aydinoto.example',
  ],
])('nothing of an expired session is left to %s', async (_, leave, next) => {
  const app = await halfFilled();
  await leave(app);
  const { field, screen, network, signIn, router } = app;
  network.intercept = ({ url }) => (url.endsWith('/mobile-summary') ? new Promise(() => {}) : undefined);
  await signIn(next);
  await expect.element(screen.getByText('Sekme yükleniyor')).toBeVisible();
  expect(router.stack.state).toHaveLength(1);
  network.intercept = undefined;
  app.container.read(dataVersionProvider.controller).state++;
  await expect.element(field('Sekme')).toHaveValue('');
  await expect.element(field('Sekme notu')).toHaveValue('');
});
