/*
 * Provides the staff invites repository, so that the API class can change without touching the
 * type users see.
 */
import { provider } from '~/core/container';
import { ApiStaffInvitesRepository } from '~/data/api/ApiStaffInvitesRepository';
import type { StaffInvitesRepository } from '~/domain/repositories/StaffInvitesRepository';

export const staffInvitesRepositoryProvider = provider((): StaffInvitesRepository => new ApiStaffInvitesRepository(), {
  name: 'staffInvitesRepository',
});
