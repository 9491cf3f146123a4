import type { ApprovalItem } from '~/domain/entities/ApprovalItem';
import type { ApprovalRequest } from '~/domain/entities/ApprovalRequest';
import type { OrderPart } from '~/domain/entities/OrderPart';
import type { OrderTask } from '~/domain/entities/OrderTask';
import type { OrderWorkRepository } from './OrderWorkRepository';

export interface NewOrderTask {
  readonly title: string;
  readonly priority: string;
  readonly assigneeId?: string;
}

export interface NewOrderPart {
  readonly name: string;
  readonly partCode?: string;
  readonly supplier?: string;
  readonly purchasePrice?: number;
  readonly salePrice?: number;
}

export interface NewApproval {
  readonly title?: string;
  readonly description: string;
  readonly amount: number;
  readonly items: readonly ApprovalItem[];
}

/**
 * Everything that hangs on an order as work. A refusal by the workshop's rules is a `StateError` in the server's words. What
 * is added is told, after a lost reply, from the records that the user has `known` before.
 */
export interface OrderOpsRepository extends OrderWorkRepository {
  getTasks(orderId: string): Promise<OrderTask[]>;
  createTask(orderId: string, task: NewOrderTask, known?: readonly OrderTask[]): Promise<OrderTask>;
  updateTask(taskId: string, status: string): Promise<OrderTask>;

  getParts(orderId: string): Promise<OrderPart[]>;
  createPart(orderId: string, part: NewOrderPart, known?: readonly OrderPart[]): Promise<OrderPart>;
  updatePartStatus(partId: string, status: string): Promise<OrderPart>;

  getApprovals(orderId: string): Promise<ApprovalRequest[]>;
  createApproval(orderId: string, approval: NewApproval, known?: readonly ApprovalRequest[]): Promise<ApprovalRequest>;
  /** Opens the customer's link for sharing once more. */
  shareApprovalLink(approvalId: string): Promise<ApprovalRequest>;
  /** Records that the customer agreed by phone. */
  phoneApprove(orderId: string, approvalId: string, note?: string): Promise<ApprovalRequest>;
  cancelApproval(orderId: string, approvalId: string): Promise<void>;
}
