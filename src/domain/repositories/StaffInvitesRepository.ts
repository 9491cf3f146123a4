import type { StaffInvite } from '~/domain/entities/StaffInvite';
import type { CreateOptions } from './CreateOptions';

export interface NewStaffInvite {
  readonly fullName: string;
  readonly email: string;
  readonly phone: string;
  readonly roleKey: string;
}

export interface StaffInviteResult {
  /** What there is to tell the user. */
  readonly message: string;
}

/** Invitations by e-mail. A refusal is a `StateError` in the server's words. */
export interface StaffInvitesRepository {
  list(): Promise<StaffInvite[]>;
  inviteByEmail(invite: NewStaffInvite, options?: CreateOptions): Promise<StaffInviteResult>;
  resend(id: number): Promise<StaffInviteResult>;
  cancel(id: number): Promise<StaffInviteResult>;
}
