import { platform } from '~/platform';

const CHOICE = 'push_permission_choice';

/** What the member answered when the app first said what notifications are for; none before that. */
export async function pushPermissionChoice(): Promise<boolean | undefined> {
  const choice = await platform.preferences.text(CHOICE);
  return choice === undefined ? undefined : choice === 'yes';
}

export const keepPushAgreement = (): Promise<void> => platform.preferences.set(CHOICE, 'yes');

/** Has the phone ask now. Whether notifications are let through; none where there is no messaging service. */
export async function requestPermissionNow(): Promise<boolean | undefined> {
  const { push } = platform;
  if (!push) return undefined;
  await keepPushAgreement().catch(() => {});
  return push.requestPermission().catch(() => false);
}
