import { afterEach, expect, test, vi } from 'vitest';
import { renderInApp } from '~/testing/renderInApp';
import { dataVersionProvider } from '../data/dataVersion';
import { NetworkStatus } from '../network/NetworkStatus';
import { OfflineBanner } from './OfflineBanner';

afterEach(() => {
  vi.useRealTimers();
  NetworkStatus.probe = undefined;
  NetworkStatus.offline.state = false;
});

test('while the backend is out of reach, it is asked every 15 seconds and on each return to the app', async () => {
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
    NetworkStatus.offline.state = false;
    await expect.element(notice).not.toBeVisible();
    expect(await asked(() => vi.advanceTimersByTime(60_000))).toBe(0);
  }
});

test('what could not be loaded is asked for again as soon as the backend answers', async () => {
  const { context, phone } = await renderInApp(<OfflineBanner>page</OfflineBanner>);
  NetworkStatus.offline.state = true;
  const answers = [() => {}, () => (NetworkStatus.offline.state = false)];
  NetworkStatus.probe = async () => answers.shift()?.();
  for (const version of [0, 1, 1]) {
    phone.resume();
    await new Promise((resolve) => setTimeout(resolve));
    expect(context.container.read(dataVersionProvider)).toBe(version);
  }
});
