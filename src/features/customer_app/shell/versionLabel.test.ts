/*
 * Checks versionLabel without a build number, with one, and with a second plus sign, where the
 * version stays whole.
 */
import { expect, test } from 'vitest';
import { versionLabel } from './versionLabel';

test.each([
  ['2.4.1', 'Sürüm 2.4.1'],
  ['2.4.1+57', 'Sürüm 2.4.1 (57)'],
  ['2.4.1+57+deneme', 'Sürüm 2.4.1+57+deneme'],
])('%s is shown as "%s"', (version, label) => {
  expect(versionLabel(version)).toBe(label);
});
