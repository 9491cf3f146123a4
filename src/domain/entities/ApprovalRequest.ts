import { filledText, isTrue, type JsonObject, moment, optionalDecimal, sentObjects, text } from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';
import { sumOf } from '~/core/utils/sumOf';
import { ApprovalEvent } from './ApprovalEvent';
import { ApprovalItem } from './ApprovalItem';

/** Extra work that the customer is asked to agree to. */
export interface ApprovalRequest {
  readonly id: string;
  readonly publicToken: string;
  readonly title: string;
  readonly description: string;
  /** In lira; none for members who may not see amounts. */
  readonly amount?: number;
  readonly status: string;
  readonly expiresAt?: Moment;
  readonly decidedAt?: Moment;
  readonly items: readonly ApprovalItem[];
  readonly events: readonly ApprovalEvent[];
  readonly linkShareable: boolean;
}

export const ApprovalRequest = {
  fromJson: (json: JsonObject): ApprovalRequest => ({
    id: text(json.id),
    publicToken: text(json.public_token),
    title: text(json.title),
    description: text(json.description),
    amount: optionalDecimal(json.amount),
    status: filledText(json.status) ?? 'pending',
    expiresAt: moment(json.expires_at),
    decidedAt: moment(json.decided_at),
    items: sentObjects(json.items).map(ApprovalItem.fromJson),
    events: sentObjects(json.events).map(ApprovalEvent.fromJson),
    linkShareable: isTrue(json.link_shareable),
  }),

  isPending: ({ status }: ApprovalRequest): boolean => status === 'pending',

  /** Whether the customer has agreed, by the link or by phone. */
  isApproved: ({ status }: ApprovalRequest): boolean => status === 'approved' || status === 'phone_approved',

  /** What the customer has agreed to pay for more work. */
  approvedTotal: (approvals: readonly ApprovalRequest[]): number =>
    sumOf(approvals.filter(ApprovalRequest.isApproved).map(({ amount = 0 }) => amount)),

  /** Whether consent that was given by phone has been recorded with this note. */
  isPhoneApproved: ({ status, events }: ApprovalRequest, note: string): boolean =>
    status === 'phone_approved' && events.some((event) => event.event === status && (event.note ?? '') === note),
};
