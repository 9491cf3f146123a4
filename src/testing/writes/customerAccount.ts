import { ApiCustomerAccountRepository } from '~/data/api/ApiCustomerAccountRepository';
import { ApiCustomerNotificationRepository } from '~/data/api/ApiCustomerNotificationRepository';
import { ApiCustomerSettingsRepository } from '~/data/api/ApiCustomerSettingsRepository';
import type { World } from '../../../backend/world';
import type { Writes } from './Writes';

const ZEYNEP = 'mst_first';
const EMAIL = 'zeynep@example.com';
const NEW_EMAIL = 'yeni@example.com';
const PASSWORD = 'ravelo123';

const accounts = new ApiCustomerAccountRepository();
const settings = new ApiCustomerSettingsRepository();
const inbox = new ApiCustomerNotificationRepository();

/** Signs the one in who owns the demo workshop, too. */
function asKemal({ customerTokens }: World): string {
  customerTokens.set('mst_kemal', 2);
  return 'mst_kemal';
}

function confirmEmailChange({ mailedCodes }: World) {
  mailedCodes.set(`new-email:${NEW_EMAIL}`, '111111').set(`old-email:${EMAIL}`, '222222');
  return settings.confirmEmailChange(ZEYNEP, '111111', NEW_EMAIL, '222222');
}

function linkIdentity(world: World) {
  world.customerAccounts.find(({ id }) => id === 2)!.linkedUser = undefined;
  return settings.linkIdentity(asKemal(world), 'business', PASSWORD);
}

export const writes: Writes = {
  asks: {
    'CustomerAccountRepository.#signIn': () => accounts.login(EMAIL, PASSWORD),
    'CustomerAccountRepository.resendVerification': () => accounts.resendVerification(EMAIL),
    'CustomerAccountRepository.requestLoginCode': () => accounts.requestLoginCode(EMAIL),
    'CustomerAccountRepository.forgotPassword': () => accounts.forgotPassword(EMAIL),
    'CustomerAccountRepository.requestDeleteCode': () => accounts.requestDeleteCode(ZEYNEP),
    'CustomerSettingsRepository.requestEmailChange': () => settings.requestEmailChange(ZEYNEP, PASSWORD, NEW_EMAIL),
    'CustomerSettingsRepository.export': () => settings.export(ZEYNEP, PASSWORD),
  },
  sets: {
    'CustomerAccountRepository.acceptTerms': () => accounts.acceptTerms(ZEYNEP),
    'CustomerNotificationRepository.markAllRead': () => inbox.markAllRead(ZEYNEP),
    'CustomerNotificationRepository.registerDevice': () => inbox.registerDevice(ZEYNEP, 'phone-1'),
    'CustomerSettingsRepository.setEmailPrefs': () => settings.setEmailPrefs(ZEYNEP, { campaigns: false }),
    'CustomerSettingsRepository.revokeOtherSessions': () => settings.revokeOtherSessions(ZEYNEP),
    'CustomerSettingsRepository.updateProfile': () => settings.updateProfile(ZEYNEP, { name: 'Zeynep Kaya' }),
  },
  removes: {
    'CustomerSettingsRepository.unlinkIdentity': (world) => settings.unlinkIdentity(asKemal(world), 'business'),
  },
  takes: {
    'CustomerSettingsRepository.confirmEmailChange': confirmEmailChange,
    'CustomerSettingsRepository.linkIdentity': linkIdentity,
  },
};
