import { filledText, type JsonObject, moment, text } from '~/core/utils/json';
import type { Moment } from '~/core/utils/moment';

export interface OrderTask {
  readonly id: string;
  readonly title: string;
  readonly assigneeName?: string;
  readonly status: string;
  readonly priority: string;
  readonly completedAt?: Moment;
}

export const OrderTask = {
  fromJson: (json: JsonObject): OrderTask => ({
    id: text(json.id),
    title: text(json.title),
    assigneeName: filledText(json.assignee_name),
    status: filledText(json.status) ?? 'pending',
    priority: filledText(json.priority) ?? 'normal',
    completedAt: moment(json.completed_at),
  }),

  isOpen: ({ status }: OrderTask): boolean => ['pending', 'started', 'paused', 'blocked'].includes(status),
};
