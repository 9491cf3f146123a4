import type { PendingLegalDocument } from '~/domain/entities/PendingLegalDocument';

/** `idle`: nobody is signed in. `clear`: nothing to accept. `error`: the last check failed. */
export type LegalGateStatus = 'idle' | 'checking' | 'clear' | 'pending' | 'error';

export interface LegalGateState {
  readonly status: LegalGateStatus;
  /** Empty unless the status is `pending`. */
  readonly pending: readonly PendingLegalDocument[];
}

const without = (status: LegalGateStatus): LegalGateState => ({ status, pending: [] });

export const LegalGateState = {
  idle: without('idle'),
  checking: without('checking'),
  clear: without('clear'),
  error: without('error'),

  from: (pending: readonly PendingLegalDocument[]): LegalGateState =>
    pending.length > 0 ? { status: 'pending', pending } : LegalGateState.clear,
};
