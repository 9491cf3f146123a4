import { expect, onTestFinished, test, vi } from 'vitest';
import { AppMotion } from '~/core/theme/AppMotion';
import { platform } from '~/platform';
import { startSession } from '~/testing/session';
import { settled } from '~/testing/settled';
import { AppHaptics } from './AppHaptics';
import { gloveModeProvider, hapticsPrefProvider, motionPrefProvider } from './displayPreferences';

function start(stored: Record<string, string | boolean>) {
  const session = startSession();
  for (const [key, value] of Object.entries(stored)) session.phone.preferences.entries.set(key, value);
  onTestFinished(() => {
    AppHaptics.enabled = true;
    AppMotion.forceMotion = false;
  });
  return session;
}

test('stored choices take effect once their providers are read', async () => {
  const { container } = start({ 'appearance.gloveMode': true, 'appearance.haptics': false, motion_pref: true });
  for (const preference of [gloveModeProvider, hapticsPrefProvider, motionPrefProvider]) container.read(preference);
  await settled();
  const play = vi.spyOn(platform.haptics, 'play');
  await AppHaptics.success();
  expect([container.read(gloveModeProvider), AppMotion.forceMotion]).toEqual([true, true]);
  expect(play).not.toHaveBeenCalled();
});

test('a choice made while the stored one is being read wins, even when it cannot be kept', async () => {
  const { container, phone } = start({ 'appearance.gloveMode': true, 'appearance.haptics': true, motion_pref: true });
  phone.preferences.set = () => Promise.reject(new Error('full'));
  container.read(gloveModeProvider.controller).setEnabled(false);
  container.read(hapticsPrefProvider.controller).setEnabled(false);
  container.read(motionPrefProvider.controller).setForceMotion(false);
  await settled();
  expect([container.read(gloveModeProvider), AppHaptics.enabled, AppMotion.forceMotion]).toEqual([false, false, false]);
});
