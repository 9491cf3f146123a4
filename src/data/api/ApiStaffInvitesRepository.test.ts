import { expect, test } from 'vitest';
import { errorText } from '~/core/utils/errorText';
import { signIn } from '~/testing/session';
import { ApiStaffInvitesRepository } from './ApiStaffInvitesRepository';

const invites = new ApiStaffInvitesRepository();
const newcomer = { fullName: ' Ece Er ', email: ' ece@posta.example ', phone: ' ', roleKey: 'employee' };

test('an invitation goes out once, again when asked to, and can be taken back', async () => {
  const { world } = await signIn();
  const before = await invites.list();
  for (const idempotencyKey of ['1', '1']) await invites.inviteByEmail(newcomer, { idempotencyKey });
  expect(world.requests.at(-1)!.body).toStrictEqual({
    full_name: 'Ece Er',
    email: 'ece@posta.example',
    role: 'employee',
  });
  const [made, ...others] = (await invites.list()).slice(before.length);
  expect([made, others]).toMatchObject([{ fullName: 'Ece Er', roleLabel: 'Çalışan', canResend: true }, []]);
  expect(await invites.resend(made!.id)).toEqual({ message: 'Davet e-postası yeniden gönderildi.' });
  expect(await invites.cancel(made!.id)).toEqual({ message: 'Davet iptal edildi.' });
  expect(await invites.list()).toEqual(before);
});

test('what is no invitation by e-mail is left out, and gaps are filled', async () => {
  const { network } = await signIn();
  const data = [
    { id: '7', kind: 'email', full_name: ' ', role_label: ' ', role: 'employee', can_resend: 'true' },
    { id: 1.5, kind: 'email' },
    { id: null, kind: 'email' },
    { id: 8, kind: 'code' },
    { id: 9 },
    'x',
  ];
  network.intercept = () => Response.json({ data });
  expect(await invites.list()).toEqual([
    {
      id: 7,
      fullName: 'Personel',
      email: undefined,
      roleLabel: 'employee',
      status: 'sending',
      statusLabel: 'E-posta gönderiliyor',
      canResend: false,
      canCancel: false,
    },
  ]);
});

test.each([
  [429, { message: 'Too Many Attempts.' }, 'Çok fazla deneme yaptınız. Birkaç dakika sonra tekrar deneyin.'],
  [429, { code: 'invite_daily_limit', message: 'Günde en fazla 20 davet.' }, 'Günde en fazla 20 davet.'],
  [422, { message: 'x', errors: { email: ['Adres geçersiz.'] } }, 'Adres geçersiz.'],
  [409, {}, 'İşlem yapılamadı.'],
  [500, { message: 'x' }, expect.stringContaining('Sunucuda')],
])('a %i with %j is told', async (status, body, words) => {
  const { network } = await signIn();
  network.intercept = () => Response.json(body, { status });
  expect(await invites.inviteByEmail(newcomer).catch(errorText)).toEqual(words);
});
