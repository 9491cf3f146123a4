/*
 * Plays a share sheet that refuses every file, and checks that `browserShareSheet` tells the two
 * reasons apart by whether the tap was still fresh. Without a fresh tap it returns false and saves
 * nothing; with one it saves the file and returns true.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { browserShareSheet } from './shareSheet';

const file = new File(['{}'], 'records.json', { type: 'application/json' });

afterEach(() => {
  vi.restoreAllMocks();
  Reflect.deleteProperty(navigator, 'share');
  Reflect.deleteProperty(navigator, 'canShare');
});

test.each([
  { title: 'what comes too late waits for another tap', hasTap: false, outcome: false, saved: [] },
  { title: 'a type that Android refuses in a fresh tap is saved', hasTap: true, outcome: true, saved: [file.name] },
])('$title', async ({ hasTap, outcome, saved }) => {
  const downloads: string[] = [];
  // Saving clicks a link; this notes the file name instead of starting a download.
  vi.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation(function (this: HTMLAnchorElement) {
    downloads.push(this.download);
  });
  vi.spyOn(navigator.userActivation, 'isActive', 'get').mockReturnValue(hasTap);
  // Chromium has no share sheet on a computer.
  const share = () => Promise.reject(new DOMException('Permission denied', 'NotAllowedError'));
  // Set as plain properties, which restoring the mocks does not undo: `afterEach` deletes them.
  Object.assign(navigator, { canShare: () => true, share });
  expect(await browserShareSheet.share({ file })).toBe(outcome);
  expect(downloads).toEqual(saved);
});
