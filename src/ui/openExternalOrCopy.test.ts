/*
 * Runs `openExternalOrCopy` on a platform whose launcher and clipboard write down what they are
 * given. Each row sets how the launcher answers and whether the page is still mounted, and names
 * the texts that should end up copied.
 */
import { expect, onTestFinished, test } from 'vitest';
import { Container } from '~/core/container';
import { AppRouter } from '~/core/router/AppRouter';
import { SnackMessenger } from '~/core/router/SnackMessenger';
import { installPlatform, platform } from '~/platform';
import { openExternalOrCopy } from './openExternalOrCopy';

test.each([
  { url: 'https://wa.me/905', answer: async () => true, copied: [] },
  { url: 'tel:0532', answer: async () => false, copied: ['0532'] },
  { url: 'https://wa.me/905', answer: () => Promise.reject(new Error()), copied: ['0532'] },
  { url: 'tel:0532', answer: async () => false, mounted: false, copied: [] },
])('$url is opened in the tap itself, or its text is copied while somebody is there to read it', async (given) => {
  const { url, answer, copied, mounted = true } = given;
  const opened: unknown[] = [];
  const clipboard: string[] = [];
  const restore = installPlatform({
    haptics: { play: async () => {} },
    clipboard: { ...platform.clipboard, write: async (text) => void clipboard.push(await text) },
    urlLauncher: {
      open: (address) => {
        // Noted before the answer, so a launcher that rejects has still been asked.
        opened.push(address);
        return answer();
      },
    },
  });
  onTestFinished(restore);
  const router = new AppRouter({ routes: [], notFound: () => null });
  const context = { container: new Container(), router, messenger: new SnackMessenger(), mounted };

  const outcome = openExternalOrCopy(context, url, '0532', 'Arama açılamadı; numara');
  // Stands before the first `await`: an opening put off until after one would not be in the list
  // yet.
  expect(opened).toEqual([url]);
  // True for the first row alone; the unmounted one copies nothing, yet still answers false.
  expect(await outcome).toBe(mounted && copied.length === 0);
  expect(clipboard).toEqual(copied);
  expect(context.messenger.state !== undefined).toBe(copied.length > 0);
  context.messenger.dispose();
});
