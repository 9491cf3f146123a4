import { expect, onTestFinished, test, vi } from 'vitest';
import { browserUrlLauncher } from './urlLauncher';

test('a link counts as opened once something else has come to the front', async () => {
  const { onnavigate } = navigation;
  onTestFinished(() => {
    navigation.onnavigate = onnavigate;
  });
  const left: string[] = [];
  navigation.onnavigate = (event) => {
    event.preventDefault();
    left.push(event.destination.url);
  };

  const open = () => browserUrlLauncher.open('geo:41,29', 'external');
  const taken = open();
  window.dispatchEvent(new Event('blur'));
  expect(await taken).toBe(true);
  expect(await open()).toBe(false);
  expect(left).toEqual(['geo:41,29', 'geo:41,29']);
});

test.each(['java\nscript:alert(1)', ' javascript:alert(1)', 'intent://x#Intent;end', 'blob:x', 'settings', ''])(
  'nothing but pages, calls, messages and places is opened: %j',
  async (address) => {
    const click = vi.spyOn(HTMLAnchorElement.prototype, 'click');
    onTestFinished(() => click.mockRestore());
    expect(await browserUrlLauncher.open(address, 'platform')).toBe(false);
    expect(click).not.toHaveBeenCalled();
  },
);

test.each([
  { title: 'an address that comes soon is opened itself', waits: 100, opened: ['https://wa.me/90'], ends: [] },
  { title: 'a late one finds the window of its tap', waits: 20_000, opened: [''], ends: ['https://wa.me/90'] },
  { title: 'without one, the window is closed', waits: 20_000, fails: true, opened: [''], ends: ['closed'] },
])('$title', async ({ waits, fails = false, opened, ends }) => {
  const ended: string[] = [];
  const location = { replace: (url: string) => ended.push(url) };
  const tab = { closed: false, location, close: () => ended.push('closed') } as unknown as Window;
  const open = vi.spyOn(window, 'open').mockReturnValue(tab);
  vi.useFakeTimers();
  onTestFinished(() => {
    vi.useRealTimers();
    open.mockRestore();
  });
  const request = async () => {
    await new Promise((resolve) => setTimeout(resolve, waits));
    if (fails) throw new Error('No address');
    return 'https://wa.me/90';
  };
  const outcome = browserUrlLauncher.reserve(async (link) => link.open(await request())).catch(() => false);
  await vi.runAllTimersAsync();
  expect(await outcome).toBe(!fails);
  expect(open.mock.calls.map(([url]) => url)).toEqual(opened);
  expect(ended).toEqual(ends);
});
