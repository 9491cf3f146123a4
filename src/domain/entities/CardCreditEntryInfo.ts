import type { Moment } from '~/core/utils/moment';

/** Card credits that came in or, below zero, went out. */
export interface CardCreditEntryInfo {
  readonly delta: number;
  readonly reasonLabel: string;
  readonly expiresAt?: Moment;
  readonly createdAt?: Moment;
}
