/*
 * Runs the settings controller against an in-memory platform whose stored entries the tests fill
 * and read directly. The cases cover choices that overlap with loading, the signature's move from
 * one shared key to a key per workshop, and the rounding of the archive's size estimate.
 */
import { beforeEach, expect, test } from 'vitest';
import { installMemoryPlatform } from '~/testing/memoryPlatform';
import { NotificationSettingsController } from './notificationSettings';
import { estimatedSpace } from './workshopArchive';

let phone: ReturnType<typeof installMemoryPlatform>;
// A fresh platform per test, since a signature stored by one test would count as taken in the
// next.
beforeEach(() => {
  phone = installMemoryPlatform();
});

test('a choice made while the stored ones are read stays, beside them', async () => {
  phone.preferences.entries.set('notif.defaultChannel', 'sms');
  phone.preferences.entries.set('notif.kvkkGuard', true);
  phone.preferences.entries.set('notif.signatureText', 'Aydın Oto');
  const settings = new NotificationSettingsController('7');
  // Not awaited, so the choice lands while the constructor's load is still reading.
  void settings.setKvkkGuard(false);
  await expect.poll(() => settings.state.signatureText).toBe('Aydın Oto');
  expect(settings.state).toMatchObject({ defaultChannel: 'email', kvkkGuard: false, signatureEnabled: false });
  expect(phone.preferences.entries.get('notif.kvkkGuard')).toBe(false);
});

test('each workshop on a phone has the signature that was typed for it; one of an earlier version goes to the first', async () => {
  const { entries } = phone.preferences;
  entries.set('notif.signatureEnabled', true);
  entries.set('notif.signatureText', 'Aydın Oto');
  const signatureOf = async (businessId: string) => {
    const settings = new NotificationSettingsController(businessId);
    // The flag starts as false and is stored as true, so seeing true proves that loading has
    // ended.
    await expect.poll(() => settings.state.signatureEnabled).toBe(true);
    return settings.state.signatureText;
  };
  // The array's awaits run in order: 7 claims the shared signature first, and 8 then finds it
  // taken.
  expect([await signatureOf('7'), await signatureOf('8')]).toEqual(['Aydın Oto', '']);
  await new NotificationSettingsController('8').setSignatureText('Kaya Garaj ');
  expect([await signatureOf('7'), await signatureOf('8')]).toEqual(['Aydın Oto', 'Kaya Garaj ']);
  expect(entries.get('notif.signatureText')).toBe('Kaya Garaj ');
});

// The rows agree with 1.6 MB a photo: 639 give 1022.4 MB, and 640 give 1024 MB, where the unit
// changes.
test.each([
  [0, '0 MB'],
  [639, '1022 MB'],
  [640, '1.0 GB'],
  [700, '1.1 GB'],
])('%i photos take about %s', (photos, space) => expect(estimatedSpace(photos)).toBe(space));
