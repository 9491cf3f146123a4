import { afterEach, expect, test, vi } from 'vitest';
import { dataVersionProvider } from '~/core/data/dataVersion';
import { NetworkStatus } from '~/core/network/NetworkStatus';
import { renderInApp } from '~/testing/renderInApp';
import { OfflineBanner } from './OfflineBanner';

afterEach(() => {
  vi.useRealTimers();
  NetworkStatus.probe = undefined;
  NetworkStatus.offline.state = false;
});

test('while the backend is out of reach, it is asked every 15 seconds and on each return to the app or of the connection', async () => {
  const probe = vi.fn(async () => {});
  NetworkStatus.probe = probe;
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  const { screen, phone } = await renderInApp(<OfflineBanner>page</OfflineBanner>);
  const notice = screen.getByText('Sunucuya ulaşılamıyor, tekrar deneniyor');
  const asked = async (act: () => void) => {
    probe.mockClear();
    act();
    await Promise.resolve();
    return probe.mock.calls.length;
  };

  expect(await asked(phone.resume)).toBe(0);
  for (let outage = 0; outage < 2; outage++) {
    NetworkStatus.offline.state = true;
    await expect.element(notice).toBeVisible();
    expect(await asked(() => vi.advanceTimersByTime(14_999))).toBe(0);
    expect(await asked(() => vi.advanceTimersByTime(1))).toBe(1);
    expect(await asked(phone.resume)).toBe(1);
    expect(await asked(phone.connect)).toBe(1);
    NetworkStatus.offline.state = false;
    await expect.element(notice).not.toBeVisible();
    expect(await asked(() => vi.advanceTimersByTime(60_000))).toBe(0);
  }
});

test('what could not be loaded is asked for again once any request is answered, and not over and over', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'performance'] });
  const { context } = await renderInApp(<OfflineBanner>page</OfflineBanner>);
  const version = () => context.container.read(dataVersionProvider);
  const outage = () => {
    NetworkStatus.offline.state = true;
    NetworkStatus.offline.state = false;
  };
  outage();
  vi.advanceTimersByTime(1);
  expect(version()).toBe(1);
  for (let time = 0; time < 10; time++) outage();
  vi.advanceTimersByTime(14_000);
  expect(version()).toBe(1);
  vi.advanceTimersByTime(1_000);
  expect(version()).toBe(2);
});
