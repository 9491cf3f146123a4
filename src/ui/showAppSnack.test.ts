/*
 * Runs each type of snack bar on fake timers and checks that it stays for its own time, even when
 * it replaces one that was about to go.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { SnackMessenger } from '~/core/router/SnackMessenger';
import { installPlatform } from '~/platform';
import { type AppSnackType, showAppSnack } from './showAppSnack';

beforeEach(() => {
  vi.useFakeTimers();
  const restore = installPlatform({ haptics: { play: async () => {} } });
  return () => {
    restore();
    vi.useRealTimers();
  };
});

const undo = { actionLabel: 'Geri al', onAction: () => {} };

test.each<[AppSnackType, number, Partial<typeof undo>]>([
  ['success', 3_000, {}],
  ['warning', 5_000, {}],
  ['error', 7_000, {}],
  ['info', 4_000, {}],
  ['info', Number.POSITIVE_INFINITY, undo],
  ['info', 4_000, { actionLabel: undo.actionLabel }],
  ['info', 4_000, { onAction: undo.onAction }],
])('%s stays for %d ms with %j, whatever came before it', (type, stays, action) => {
  const messenger = new SnackMessenger();
  showAppSnack({ messenger }, 'Önceki', 'success');
  // The first bar has 100 ms left of its 3,000; if its timer lived on, it would end the next one
  // early.
  vi.advanceTimersByTime(2_900);
  showAppSnack({ messenger }, 'Kaydedildi', type, action);
  // Nobody can wait for infinity, so a bar without an end is checked around 60,000 ms instead.
  vi.advanceTimersByTime(Math.min(stays, 60_000) - 1);
  expect(messenger.state).toBeDefined();
  vi.advanceTimersByTime(1);
  expect(messenger.state === undefined).toBe(Number.isFinite(stays));
});
