import { list, one, parseInteger } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { ApprovalRequest } from '~/domain/entities/ApprovalRequest';
import { OrderPart } from '~/domain/entities/OrderPart';
import { OrderTask } from '~/domain/entities/OrderTask';
import type { CreateOptions } from '~/domain/repositories/CreateOptions';
import type {
  NewApproval,
  NewOrderPart,
  NewOrderTask,
  OrderOpsRepository,
} from '~/domain/repositories/OrderOpsRepository';
import { ApiOrderWorkRepository } from './ApiOrderWorkRepository';
import { creates, sets, unlooked } from './acts';
import { ops } from './requests';

export class ApiOrderOpsRepository extends ApiOrderWorkRepository implements OrderOpsRepository {
  async getTasks(orderId: string) {
    return list(await ops.get(path`/service-orders/${orderId}/tasks`)).map(OrderTask.fromJson);
  }

  async createTask(
    orderId: string,
    { title, priority, assigneeId }: NewOrderTask,
    { idempotencyKey }: CreateOptions = {},
  ) {
    const assigned_user_id = assigneeId === undefined ? undefined : (parseInteger(assigneeId) ?? null);
    const task = { title, priority, assigned_user_id };
    const created = await ops.post(path`/service-orders/${orderId}/tasks`, task, creates(idempotencyKey));
    return OrderTask.fromJson(one(created));
  }

  async updateTask(taskId: string, status: string) {
    return OrderTask.fromJson(one(await ops.put(path`/tasks/${taskId}`, { status }, unlooked)));
  }

  async getParts(orderId: string) {
    return list(await ops.get(path`/service-orders/${orderId}/parts`)).map(OrderPart.fromJson);
  }

  async createPart(
    orderId: string,
    { name, partCode, supplier, purchasePrice, salePrice }: NewOrderPart,
    { idempotencyKey }: CreateOptions = {},
  ) {
    const part = {
      name,
      part_code: partCode || undefined,
      supplier: supplier || undefined,
      purchase_price: purchasePrice,
      sale_price: salePrice,
      quantity: 1,
    };
    const created = await ops.post(path`/service-orders/${orderId}/parts`, part, creates(idempotencyKey));
    return OrderPart.fromJson(one(created));
  }

  async updatePartStatus(partId: string, status: string) {
    return OrderPart.fromJson(one(await ops.put(path`/parts/${partId}/status`, { status }, unlooked)));
  }

  async getApprovals(orderId: string) {
    return list(await ops.get(path`/service-orders/${orderId}/approvals`)).map(ApprovalRequest.fromJson);
  }

  async createApproval(
    orderId: string,
    { title, description, amount, items }: NewApproval,
    { idempotencyKey }: CreateOptions = {},
  ) {
    const approval = {
      title: title || undefined,
      description,
      amount,
      items: items.length > 0 ? items.map((item) => ({ name: item.name, amount: item.amount })) : undefined,
    };
    const created = await ops.post(path`/service-orders/${orderId}/approvals`, approval, creates(idempotencyKey));
    return ApprovalRequest.fromJson(one(created));
  }

  async shareApprovalLink(approvalId: string) {
    return ApprovalRequest.fromJson(one(await ops.post(path`/approvals/${approvalId}/share-link`, undefined, sets)));
  }

  async phoneApprove(approvalId: string, note?: string) {
    const approval = { note: note || undefined };
    return ApprovalRequest.fromJson(
      one(await ops.post(path`/approvals/${approvalId}/phone-approve`, approval, unlooked)),
    );
  }

  async cancelApproval(approvalId: string) {
    await ops.post(path`/approvals/${approvalId}/cancel`, undefined, unlooked);
  }
}
