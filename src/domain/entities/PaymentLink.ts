import { AppClock } from '~/core/utils/AppClock';
import { readEnum } from '~/core/utils/enums';
import { decimal, type JsonObject, moment, sentText } from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';
import { PaymentLinkStatus } from '~/domain/enums/PaymentLinkStatus';

/** A page on which a customer pays for an order. */
export interface PaymentLink {
  readonly plate?: string;
  readonly url: string;
  /** In lira. */
  readonly amount: number;
  readonly status: PaymentLinkStatus;
  readonly paidAt?: Moment;
  readonly createdAt: Moment;
}

export const PaymentLink = {
  fromJson: (json: JsonObject): PaymentLink => ({
    plate: sentText(json.plate),
    url: sentText(json.url) ?? '',
    amount: decimal(json.amount) ?? 0,
    status: readEnum(PaymentLinkStatus, json.status, 'created'),
    paidAt: moment(json.paid_at),
    createdAt: moment(json.created_at) ?? AppClock.now(),
  }),
};
