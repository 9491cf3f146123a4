import { Container } from '~/core/container';
import { ApiAuthRepository } from '~/data/api/ApiAuthRepository';
import { ApiInAppNotificationRepository } from '~/data/api/ApiInAppNotificationRepository';
import { ApiLegalRepository } from '~/data/api/ApiLegalRepository';
import { ApiLiveChatRepository } from '~/data/api/ApiLiveChatRepository';
import { ApiLoginSecurityRepository } from '~/data/api/ApiLoginSecurityRepository';
import { ApiOnboardingRepository } from '~/data/api/ApiOnboardingRepository';
import { ApiRolesRepository } from '~/data/api/ApiRolesRepository';
import { ApiShiftRepository } from '~/data/api/ApiShiftRepository';
import { ApiStaffInvitesRepository } from '~/data/api/ApiStaffInvitesRepository';
import { ApiSupportRepository } from '~/data/api/ApiSupportRepository';
import { ApiUserRepository } from '~/data/api/ApiUserRepository';
import { RoleDirectory } from '~/domain/entities/RoleDirectory';
import { changeRole, type TypedRole, typedIn } from '~/features/users_roles/changeRole';
import type { World } from '../../../backend/world';
import { edited, type Writes } from './Writes';

const OWNER = 1;
const EMAIL = 'kemal@aydinoto.example';
const PASSWORD = 'ravelo123';
const RIGHT = 'orders.status';
const RIGHTS = { permissions: [RIGHT] };
const KEY = { idempotencyKey: 'k' };

const auth = new ApiAuthRepository();
const users = new ApiUserRepository();
const roles = new ApiRolesRepository();
const invites = new ApiStaffInvitesRepository();
const shifts = new ApiShiftRepository();
const security = new ApiLoginSecurityRepository();
const inbox = new ApiInAppNotificationRepository();
const tours = new ApiOnboardingRepository();
const chats = new ApiLiveChatRepository();

interface RoleInForm extends TypedRole {
  readonly mayStep: boolean;
}

const newcomer = { fullName: 'Ali Er', email: 'ali@example.com', phone: '05325550199' };

function resetPassword({ resetCodes }: World) {
  resetCodes.set(OWNER, '123456');
  return auth.resetPassword({ email: EMAIL, code: '123456', password: 'yepyeni99' });
}

/** A role as its form has it. Of its rights, one will do. */
const editedRole = (key: string, told: string, entered: Parameters<typeof edited<RoleInForm>>[0]['entered']) => {
  const find = async () => RoleDirectory.byKey(await roles.directory(), key)!;
  return edited<RoleInForm>({
    read: async () => {
      const role = await find();
      return { ...typedIn(role), mayStep: role.permissions.includes(RIGHT) };
    },
    save: async ({ mayStep, ...typed }, known) => {
      const ticks = new Map(mayStep === known[0].mayStep ? [] : [[RIGHT, mayStep]]);
      await changeRole(new Container(), await find(), known, { ...typed, ticks });
    },
    entered,
    told,
  });
};

function beginShift({ shifts: open }: World) {
  if (!open.some(({ id }) => id === 99)) open.push({ ...open[0]!, id: 99, user_id: OWNER, ended_at: null });
}

/** One that goes on. */
function chatIn({ supportChats }: World): string {
  const chat = { id: 1, token: 'chat', name: 'Kemal', topic: 'question', email: null, status: 'open' } as const;
  if (supportChats.length === 0) supportChats.push({ ...chat, messages: [] });
  return chat.token;
}

export const writes: Writes = {
  asks: {
    'AuthRepository.forgotPassword': () => auth.forgotPassword(EMAIL),
    'SessionRepository.takeToken': () => auth.login(EMAIL, PASSWORD),
    'StaffInvitesRepository.resend': () => invites.resend(2),
  },
  sets: {
    'AuthRepository.#register': () => auth.joinWithInvite({ ...newcomer, password: PASSWORD, inviteCode: 'IC-A3K7M2' }),
    'InAppNotificationRepository.markRead': () => inbox.markRead('1'),
    'InAppNotificationRepository.markAllRead': () => inbox.markAllRead(),
    'LegalRepository.accept': () => new ApiLegalRepository().accept(['terms']),
    'LoginSecurityRepository.updateSecurity': () => security.updateSecurity({ loginApprovalEnabled: true }),
    'OnboardingRepository.save': () =>
      tours.save({ tourKey: 'dashboard', status: 'completed', step: 1, appVersion: '1' }),
    'RolesRepository.resetSystem': () => roles.resetSystem('employee'),
    'RolesRepository.applyPreset': () => roles.applyPreset('employee_intake'),
    'ShiftRepository.giveConsent': () => shifts.giveConsent(),
    'ShiftRepository.revokeConsent': () => shifts.revokeConsent(),
    'ShiftRepository.ping': (world) => {
      beginShift(world);
      return shifts.ping({ latitude: 41, longitude: 29, accuracy: 5 });
    },
    'UserRepository.resetPassword': () => users.resetPassword('3'),
    'LiveChatRepository.close': (world) => chats.close(chatIn(world)),
  },
  creates: {
    'RolesRepository.createCustom': () => roles.createCustom('Kasa', RIGHTS, KEY),
    'StaffInvitesRepository.inviteByEmail': () => invites.inviteByEmail({ ...newcomer, roleKey: 'employee' }, KEY),
    'SupportRepository.create': () =>
      new ApiSupportRepository().create(
        { category: 'idea', subject: 'Soru', message: 'Nasıl yapılır?', phone: '' },
        'k',
      ),
  },
  edits: {
    'InAppNotificationRepository.updatePreferences': edited({
      read: () => inbox.fetchPreferences(),
      save: (preferences, known) => inbox.updatePreferences(preferences, known),
      entered: [{ quietStart: '21:00' }, { quietStart: '23:00' }, { effectiveMuted: ['daily_summary'] }],
      told: 'Sessiz saat başlangıcı «23:00»',
    }),
    'RolesRepository.updateSystem': editedRole('manager', 'İndirim üst sınırı «%10»', [
      { discountLimitPercent: 5 },
      { discountLimitPercent: 10 },
      { mayStep: false },
    ]),
    'RolesRepository.updateCustom': editedRole('custom:1', 'Rol adı «Kasa»', [
      { name: 'Vezne' },
      { name: 'Kasa' },
      { mayStep: true },
    ]),
    'UserRepository.updateUser': edited({
      read: async () => (await users.getUsers('1'))[2]!,
      save: (member, known) => users.updateUser(member, known),
      entered: [{ fullName: 'Emre Can' }, { fullName: 'Emre Er' }, { phone: '05325550199' }],
      told: 'Ad Soyad «Emre Er»',
    }),
  },
  once: {
    'LiveChatRepository.start': () =>
      chats.start({ name: 'Kemal', topic: 'question', message: 'Merhaba', email: '', formMs: 9_000 }, KEY),
    'LiveChatRepository.send': (world) => chats.send(chatIn(world), 'Nasıl yapılır?'),
  },
  removes: {
    'LoginSecurityRepository.revokeSession': () => security.revokeSession(1),
    'OnboardingRepository.resetAll': () => tours.resetAll(),
    'RolesRepository.deleteCustom': () => roles.deleteCustom(1),
    'StaffInvitesRepository.cancel': () => invites.cancel(2),
  },
  takes: {
    'AuthRepository.joinWithInvite': () =>
      auth.joinWithInvite({ ...newcomer, password: PASSWORD, inviteCode: 'IC-A3K7M2' }),
    'AuthRepository.resetPassword': resetPassword,
    'AuthRepository.#isPassword': resetPassword,
    'AuthRepository.deleteAccount': ({ memberships }) => {
      memberships[0]!.is_owner = false;
      return auth.deleteAccount(PASSWORD, EMAIL);
    },
    'LoginSecurityRepository.respond': () => security.respond('wl-1', true, { choice: 64 }),
    'LoginSecurityRepository.revokeOtherSessions': () => security.revokeOtherSessions(),
    'ShiftRepository.startShift': ({ locationConsents }) => {
      locationConsents.set(OWNER, new Date().toISOString());
      return shifts.startShift();
    },
    'ShiftRepository.endShift': (world) => {
      beginShift(world);
      return shifts.endShift();
    },
  },
};
