/*
 * Reads a verification request and gives undefined unless it has a numeric id and a known status.
 * The id is checked but not kept.
 */
import { isObject, moment, onlyNumber, trimmed } from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';

const STATUSES = ['pending', 'in_review', 'approved', 'rejected'] as const;

/** A workshop's request to be verified as "Genel Servis". */
export interface GsVerificationRequest {
  readonly status: (typeof STATUSES)[number];
  readonly requestedAt?: Moment;
  readonly decisionReason?: string;
}

export const GsVerificationRequest = {
  tryParse(value: unknown): GsVerificationRequest | undefined {
    if (!isObject(value) || onlyNumber(value.id) === undefined) return undefined;
    // Searching the list, not casting, gives the status its narrow type; "canceled" finds nothing,
    // and the whole request becomes undefined.
    const status = STATUSES.find((known) => known === value.status);
    return (
      status && {
        status,
        requestedAt: moment(value.requested_at),
        decisionReason: trimmed(value.decision_reason),
      }
    );
  },
};
