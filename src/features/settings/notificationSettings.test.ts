import { beforeEach, expect, test } from 'vitest';
import { installMemoryPlatform } from '~/testing/memoryPlatform';
import { NotificationSettingsController } from './notificationSettings';
import { estimatedSpace } from './workshopArchive';

let phone: ReturnType<typeof installMemoryPlatform>;
beforeEach(() => {
  phone = installMemoryPlatform();
});

test('a choice made while the stored ones are read stays, beside them', async () => {
  phone.preferences.entries.set('notif.defaultChannel', 'sms');
  phone.preferences.entries.set('notif.kvkkGuard', true);
  phone.preferences.entries.set('notif.signatureText', 'Aydın Oto');
  const settings = new NotificationSettingsController();
  void settings.setKvkkGuard(false);
  await expect.poll(() => settings.state.signatureText).toBe('Aydın Oto');
  expect(settings.state).toMatchObject({ defaultChannel: 'email', kvkkGuard: false, signatureEnabled: false });
  expect(phone.preferences.entries.get('notif.kvkkGuard')).toBe(false);
});

test.each([
  [0, '0 MB'],
  [639, '1022 MB'],
  [640, '1.0 GB'],
  [700, '1.1 GB'],
])('%i photos take about %s', (photos, space) => expect(estimatedSpace(photos)).toBe(space));
