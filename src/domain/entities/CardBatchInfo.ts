import type { Moment } from '~/core/utils/moment';

/** A shipment of printed cards. */
export interface CardBatchInfo {
  readonly id: string;
  /** Why it exists. */
  readonly sourceLabel: string;
  readonly quantity: number;
  /** As sent, such as "shipped". */
  readonly status: string;
  readonly carrier?: string;
  readonly trackingNo?: string;
  readonly createdAt?: Moment;
}
