import { afterEach, expect, onTestFinished, test, vi } from 'vitest';
import { browserUrlLauncher } from './urlLauncher';

const asIPhone = () => vi.spyOn(navigator, 'vendor', 'get').mockReturnValue('Apple Computer, Inc.');

afterEach(() => void vi.restoreAllMocks());

test('a link counts as opened once something else has come to the front', async () => {
  vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue('Android 15');
  const { onnavigate } = navigation;
  onTestFinished(() => {
    navigation.onnavigate = onnavigate;
  });
  const left: string[] = [];
  navigation.onnavigate = (event) => {
    event.preventDefault();
    left.push(event.destination.url);
  };

  const open = () => browserUrlLauncher.open('geo:41,29');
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
    expect(await browserUrlLauncher.open(address)).toBe(false);
    expect(click).not.toHaveBeenCalled();
  },
);

test('but on Android, a place is left to a page, for which the tap still counts', async () => {
  const click = vi.spyOn(HTMLAnchorElement.prototype, 'click');
  expect(await browserUrlLauncher.open('geo:41,29')).toBe(false);
  expect(click).not.toHaveBeenCalled();
});

test('an iPhone asks by itself before it calls', async () => {
  asIPhone();
  const click = vi.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation(() => {});
  expect(await browserUrlLauncher.open('tel:0532')).toBe(true);
  expect(click).toHaveBeenCalledOnce();
});

const CHAT = 'https://wa.me/90';

test.each([
  { title: 'an address that comes soon is opened itself', waits: 2_000, opened: [CHAT], ends: [] },
  { title: 'a late one finds the window of its tap', waits: 20_000, opened: [''], ends: [CHAT] },
  { title: 'without one, the window is closed', waits: 20_000, fails: true, opened: [''], ends: ['closed'] },
  { title: 'an iPhone opens it itself as well', onIPhone: true, waits: 200, opened: [CHAT], ends: [] },
  { title: 'an iPhone soon forgets a tap', onIPhone: true, waits: 2_000, opened: [''], ends: [CHAT] },
])('$title', async ({ waits, fails = false, onIPhone = false, opened, ends }) => {
  if (onIPhone) asIPhone();
  const ended: string[] = [];
  const location = { replace: (url: string) => ended.push(url) };
  const document = window.document.implementation.createHTMLDocument();
  const tab = { closed: false, document, location, close: () => ended.push('closed') } as unknown as Window;
  const open = vi.spyOn(window, 'open').mockReturnValue(tab);
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const request = async () => {
    await new Promise((resolve) => setTimeout(resolve, waits));
    if (fails) throw new Error('No address');
    return CHAT;
  };
  const outcome = browserUrlLauncher.open(request()).catch(() => false);
  await vi.runAllTimersAsync();
  expect(await outcome).toBe(!fails);
  expect(open.mock.calls.map(([url]) => url)).toEqual(opened);
  expect(ended).toEqual(ends);
});
