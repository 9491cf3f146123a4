/*
 * Invites by e-mail through the repository, passing on the idempotency key from `memberWish` so
 * that a repeated request can be recognised as the same one.
 */
import { staffInvitesRepositoryProvider } from '~/data/providers/staffInvitesRepositoryProvider';
import type { NewStaffInvite } from '~/domain/repositories/StaffInvitesRepository';
import { memberWish } from '~/features/providers/memberWish';

export const inviteByEmailProvider = memberWish(
  'inviteByEmail',
  staffInvitesRepositoryProvider,
  (invites, invite: NewStaffInvite, idempotencyKey) => invites.inviteByEmail(invite, { idempotencyKey }),
);
