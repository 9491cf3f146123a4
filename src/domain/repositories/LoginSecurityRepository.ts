import type { ActiveSessionInfo } from '~/domain/entities/ActiveSessionInfo';
import type { LoginSecuritySettings } from '~/domain/entities/LoginSecuritySettings';
import type { WebLoginRequestInfo } from '~/domain/entities/WebLoginRequestInfo';

/** What is given is changed. */
export interface SecurityUpdate {
  readonly loginApprovalEnabled?: boolean;
  readonly staffLoginApprovalRequired?: boolean;
  /** Needed to switch one of them off. */
  readonly currentPassword?: string;
}

/** Where the member is signed in, and who else may. A refusal is a `StateError` in the server's words. */
export interface LoginSecurityRepository {
  sessions(): Promise<ActiveSessionInfo[]>;
  revokeSession(id: number): Promise<void>;
  /** Closes all but this one, and tells how many there were. */
  revokeOtherSessions(): Promise<number>;
  /** Sign-ins that wait for one of three numbers. */
  pendingApprovals(): Promise<WebLoginRequestInfo[]>;
  respond(requestId: string, approve: boolean, options?: { choice?: number }): Promise<void>;
  /** By the token of the code on the computer's screen. */
  scanQr(token: string): Promise<WebLoginRequestInfo>;
  securitySettings(): Promise<LoginSecuritySettings>;
  updateSecurity(update: SecurityUpdate): Promise<LoginSecuritySettings>;
}
