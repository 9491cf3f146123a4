/*
 * Turns order operations into HTTP requests and their JSON answers into domain entities. A method
 * builds its address, sends through ops or api, unwraps the body and hands the plain objects to an
 * entity's fromJson. Writes also pass a marker from acts or takes; those made with makes or takes
 * carry a callback that can look on the server for the result of the request. No state is kept
 * between calls, so whatever the caller already knows has to come in through known.
 */
import { dataOf, decimal, list, listOf, one, onlyObject, parseInteger, text } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { ApprovalRequest } from '~/domain/entities/ApprovalRequest';
import { DeliveryReadiness } from '~/domain/entities/DeliveryReadiness';
import { MeasurementValue } from '~/domain/entities/MeasurementValue';
import { OrderPart } from '~/domain/entities/OrderPart';
import { OrderProfitability } from '~/domain/entities/OrderProfitability';
import { OrderTask } from '~/domain/entities/OrderTask';
import { OrderWorkItem } from '~/domain/entities/OrderWorkItem';
import { WorkCatalogEntry } from '~/domain/entities/WorkCatalogEntry';
import type {
  NewApproval,
  NewOrderPart,
  NewOrderTask,
  NewWorkItem,
  OrderOpsRepository,
} from '~/domain/repositories/OrderOpsRepository';
import { edits, sets } from './acts';
import { addedTo } from './addedTo';
import { readList } from './readList';
import { api, ops } from './requests';
import { makes, takes } from './takes';

/**
 * Entries that are not objects fall out here, before a fromJson sees them: data of [{ id: 5 },
 * null, 'x'] leaves one entry. Data that is not a list gives an empty one.
 */
const objects = (body: unknown) => listOf(dataOf(body), onlyObject);

/** Sees whether an approval request has come to something. */
const find = (orderId: string, approvalId: string, isDone: (approval: ApprovalRequest) => boolean) => async () => {
  const approvals = list(await ops.get(path`/service-orders/${orderId}/approvals`));
  const approval = approvals.find(({ id }) => text(id) === approvalId);
  // Hands back the raw JSON, because the caller runs fromJson on the outcome itself. An approval
  // that is missing or has not reached the wanted state gives undefined.
  return approval && isDone(ApprovalRequest.fromJson(approval)) ? approval : undefined;
};

export class ApiOrderOpsRepository implements OrderOpsRepository {
  async getTasks(orderId: string) {
    return readList(await ops.get(path`/service-orders/${orderId}/tasks`), OrderTask.fromJson);
  }

  async createTask(orderId: string, { title, priority, assigneeId }: NewOrderTask, known?: readonly OrderTask[]) {
    // Three cases are kept apart: without an assignee the field is left out of the JSON, '3'
    // becomes 3, and an id that is no number becomes null.
    const assigned_user_id = assigneeId === undefined ? undefined : (parseInteger(assigneeId) ?? null);
    const tasks = path`/service-orders/${orderId}/tasks`;
    // A task is recognised by its title alone. This local find hides the approval helper of the
    // same name above; the other create methods do likewise.
    const find = addedTo(tasks, known, (task) => task.title === title);
    return OrderTask.fromJson(one(await ops.post(tasks, { title, priority, assigned_user_id }, makes(find))));
  }

  async updateTask(taskId: string, status: string) {
    return OrderTask.fromJson(one(await ops.put(path`/tasks/${taskId}`, { status }, edits)));
  }

  async getParts(orderId: string) {
    return readList(await ops.get(path`/service-orders/${orderId}/parts`), OrderPart.fromJson);
  }

  async createPart(
    orderId: string,
    { name, partCode, supplier, purchasePrice, salePrice }: NewOrderPart,
    known?: readonly OrderPart[],
  ) {
    // Blank text turns into undefined, which JSON leaves out. Prices are passed on untouched,
    // because || would also drop a sale price of 0. The quantity is fixed at 1.
    const part = {
      name,
      part_code: partCode || undefined,
      supplier: supplier || undefined,
      purchase_price: purchasePrice,
      sale_price: salePrice,
      quantity: 1,
    };
    const parts = path`/service-orders/${orderId}/parts`;
    const find = addedTo(parts, known, (stored) => stored.name === name);
    return OrderPart.fromJson(one(await ops.post(parts, part, makes(find))));
  }

  async updatePartStatus(partId: string, status: string) {
    return OrderPart.fromJson(one(await ops.put(path`/parts/${partId}/status`, { status }, edits)));
  }

  async getApprovals(orderId: string) {
    return readList(await ops.get(path`/service-orders/${orderId}/approvals`), ApprovalRequest.fromJson);
  }

  async createApproval(
    orderId: string,
    { title, description, amount, items }: NewApproval,
    known?: readonly ApprovalRequest[],
  ) {
    // An empty item list is left out rather than sent as []. Items are copied field by field, so
    // anything else they carry stays behind.
    const approval = {
      title: title || undefined,
      description,
      amount,
      items: items.length > 0 ? items.map((item) => ({ name: item.name, amount: item.amount })) : undefined,
    };
    const approvals = path`/service-orders/${orderId}/approvals`;
    const find = addedTo(approvals, known, (stored) => stored.description === description);
    return ApprovalRequest.fromJson(one(await ops.post(approvals, approval, makes(find))));
  }

  async shareApprovalLink(approvalId: string) {
    return ApprovalRequest.fromJson(one(await ops.post(path`/approvals/${approvalId}/share-link`, undefined, sets)));
  }

  /**
   * The address needs only the approval; orderId is there for the lookup, which has to read the
   * approvals of the whole order. The note counts in that lookup too, so an approval by phone is
   * compared together with what was noted.
   */
  async phoneApprove(orderId: string, approvalId: string, note = '') {
    const isApproved = (approval: ApprovalRequest) => ApprovalRequest.isPhoneApproved(approval, note);
    const answer = { note: note || undefined };
    const approve = path`/approvals/${approvalId}/phone-approve`;
    return ApprovalRequest.fromJson(one(await ops.post(approve, answer, takes(find(orderId, approvalId, isApproved)))));
  }

  async cancelApproval(orderId: string, approvalId: string) {
    const isCanceled = ({ status }: ApprovalRequest) => status === 'canceled';
    const cancel = path`/approvals/${approvalId}/cancel`;
    // The answer is ignored, so callers who need the new state have to read the approvals again.
    await ops.post(cancel, undefined, takes(find(orderId, approvalId, isCanceled)));
  }

  async getWorkItems(orderId: string) {
    return objects(await api.get(path`/service-orders/${orderId}/work-items`)).map(OrderWorkItem.fromJson);
  }

  async addWorkItem(
    orderId: string,
    { name, quantity, unitPrice, catalogEntryId = '' }: NewWorkItem,
    known?: readonly OrderWorkItem[],
  ) {
    // A catalogue id of '7' is sent as 7, and one that is no number, such as 'x', is left out.
    // Without a unit price the field is missing and the server takes the price from the catalogue,
    // whereas 0 is sent and means free work.
    const item = {
      work_catalog_item_id: parseInteger(catalogEntryId),
      name: name || undefined,
      quantity,
      unit_price: unitPrice,
    };
    const items = path`/service-orders/${orderId}/work-items`;
    const find = addedTo(items, known, (stored) => stored.name === name);
    return OrderWorkItem.fromJson(one(await api.post(items, item, makes(find))));
  }

  async updateWorkItem(
    itemId: string,
    { status, measurements }: { status?: string; measurements?: readonly MeasurementValue[] },
  ) {
    // An absent field means unchanged and an empty list means cleared: {} sends {}, while {
    // measurements: [] } sends the empty list. The ?. keeps these two apart.
    const changes = { status, measurements: measurements?.map(MeasurementValue.toJson) };
    return OrderWorkItem.fromJson(one(await api.put(path`/work-items/${itemId}`, changes, edits)));
  }

  /**
   * Returns the labour amount the server has stored on the order after adding up its work, or 0
   * when the answer holds no readable amount. As it uses api, a refusal comes out as an HttpError
   * that the screen has to handle.
   */
  async applyWorkTotal(orderId: string) {
    return (
      decimal(one(await api.post(path`/service-orders/${orderId}/apply-work-total`, undefined, sets)).labor_amount) ?? 0
    );
  }

  async getRecentWorkItemNames() {
    return [];
  }

  async getWorkCatalog() {
    return objects(await api.get('/work-catalog')).map(WorkCatalogEntry.fromJson);
  }

  async getProfitability(orderId: string) {
    // Goes through ops, unlike the work requests around it, so someone who may not see amounts
    // gets a sentence instead of a bare HttpError.
    return OrderProfitability.fromJson(one(await ops.get(path`/service-orders/${orderId}/profitability`)));
  }

  async getDeliveryReadiness(orderId: string) {
    return DeliveryReadiness.fromJson(one(await api.get(path`/service-orders/${orderId}/delivery-readiness`)));
  }
}
