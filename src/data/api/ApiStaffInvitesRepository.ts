import { dataOf, listOf } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { StaffInvite } from '~/domain/entities/StaffInvite';
import type { CreateOptions } from '~/domain/repositories/CreateOptions';
import type {
  NewStaffInvite,
  StaffInviteResult,
  StaffInvitesRepository,
} from '~/domain/repositories/StaffInvitesRepository';
import { asks, removes } from './acts';
import { explained, isClientError, ownSentence, said } from './apiErrors';
import { creates } from './creates';
import { requests } from './requests';

/** The server counts requests and invitations. Only of the latter does it say how many there may be. */
const invites = requests(
  explained(isClientError, (body, { status }) =>
    status === 429 && body.code !== 'invite_daily_limit'
      ? ['Çok fazla deneme yaptınız. Birkaç dakika sonra tekrar deneyin.']
      : said(body, 'İşlem yapılamadı.'),
  ),
);

const resultOf = (reply: unknown, fallback: string): StaffInviteResult => ({ message: ownSentence(reply) ?? fallback });

export class ApiStaffInvitesRepository implements StaffInvitesRepository {
  async list() {
    return listOf(dataOf(await invites.get('/users/invites')), StaffInvite.fromJson);
  }

  async inviteByEmail(invite: NewStaffInvite, { idempotencyKey }: CreateOptions = {}) {
    const person = {
      full_name: invite.fullName.trim(),
      email: invite.email.trim(),
      phone: invite.phone.trim() || undefined,
      role: invite.roleKey,
    };
    return resultOf(await invites.post('/users/invites', person, creates(idempotencyKey)), 'Davet oluşturuldu.');
  }

  async resend(id: number) {
    return resultOf(
      await invites.post(path`/users/invites/${id}/resend`, undefined, asks),
      'Davet e-postası yeniden gönderiliyor.',
    );
  }

  async cancel(id: number) {
    return resultOf(await invites.delete(path`/users/invites/${id}`, undefined, removes), 'Davet iptal edildi.');
  }
}
