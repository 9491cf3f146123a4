import type { ApprovalItem } from '~/domain/entities/ApprovalItem';
import type { ApprovalRequest } from '~/domain/entities/ApprovalRequest';
import type { DeliveryReadiness } from '~/domain/entities/DeliveryReadiness';
import type { MeasurementValue } from '~/domain/entities/MeasurementValue';
import type { OrderPart } from '~/domain/entities/OrderPart';
import type { OrderProfitability } from '~/domain/entities/OrderProfitability';
import type { OrderTask } from '~/domain/entities/OrderTask';
import type { OrderWorkItem } from '~/domain/entities/OrderWorkItem';
import type { WorkCatalogEntry } from '~/domain/entities/WorkCatalogEntry';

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

export interface NewWorkItem {
  readonly name: string;
  readonly quantity: number;
  readonly unitPrice?: number;
  readonly catalogEntryId?: string;
}

/**
 * Everything that hangs on an order as work. A refusal by the workshop's rules is a `StateError` in the server's words.
 * What is added is told, after a lost reply, from the records that the user has `known` before.
 */
export interface OrderOpsRepository {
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

  getWorkItems(orderId: string): Promise<OrderWorkItem[]>;
  addWorkItem(orderId: string, item: NewWorkItem, known?: readonly OrderWorkItem[]): Promise<OrderWorkItem>;
  /** Changes what is given; the measurements replace those that the item has. */
  updateWorkItem(
    itemId: string,
    changes: { status?: string; measurements?: readonly MeasurementValue[] },
  ): Promise<OrderWorkItem>;
  /** Makes the sum of the work items the order's labour amount, and gives it. */
  applyWorkTotal(orderId: string): Promise<number>;
  /** The server keeps no such list yet: always empty. */
  getRecentWorkItemNames(): Promise<string[]>;
  getWorkCatalog(): Promise<WorkCatalogEntry[]>;
  getProfitability(orderId: string): Promise<OrderProfitability>;
  getDeliveryReadiness(orderId: string): Promise<DeliveryReadiness>;
}
