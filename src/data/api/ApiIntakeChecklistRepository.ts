/*
 * Lists the templates, reads the latest checklist of an order and files new ones. Reading and
 * filing share `#fetch`, which returns the raw record: `getChecklist` parses it, and
 * `submitChecklist` uses it to find out whether a checklist whose reply was lost has been stored
 * after all.
 */
import { FormatError } from '~/core/utils/errors';
import { isObject, one, onlyObject, parseInteger } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { DamageMark } from '~/domain/entities/DamageMark';
import { IntakeAnswer } from '~/domain/entities/IntakeAnswer';
import { IntakeChecklist } from '~/domain/entities/IntakeChecklist';
import { IntakeTemplate } from '~/domain/entities/IntakeTemplate';
import type { FilledChecklist, IntakeChecklistRepository } from '~/domain/repositories/IntakeChecklistRepository';
import { readList } from './readList';
import { api, ops } from './requests';
import { takes } from './takes';

export class ApiIntakeChecklistRepository implements IntakeChecklistRepository {
  async getTemplates() {
    return readList(await api.get('/intake-checklist-templates'), IntakeTemplate.fromJson);
  }

  async getChecklist(orderId: string) {
    const latest = await this.#fetch(orderId);
    return latest && IntakeChecklist.fromJson(latest);
  }

  async submitChecklist(orderId: string, filled: FilledChecklist, known?: IntakeChecklist) {
    const { answers, customerSigned, damageMarks, templateId } = filled;
    // Undefined fields drop out of the JSON, so no template and no marks means neither is sent. A
    // template id that is no integer is sent as null instead.
    const checklist = {
      intake_checklist_template_id: templateId === undefined ? undefined : (parseInteger(templateId) ?? null),
      answers: answers.map(IntakeAnswer.toJson),
      damage_sketch: damageMarks.length > 0 ? damageMarks.map(DamageMark.toJson) : undefined,
      customer_signed: customerSigned,
    };
    // The latest checklist counts as the one just sent only if it says the same and its
    // `completedAt` differs from that of `known`. Without the second condition, filing equal
    // answers again on another day would return the old checklist.
    const find = async () => {
      const latest = await this.#fetch(orderId);
      const found = IntakeChecklist.fromJson(latest ?? {});
      const isNew = !known || String(found.completedAt) !== String(known.completedAt);
      return isNew && IntakeChecklist.isSame(found, filled) && latest;
    };
    const stored = await ops.post(path`/service-orders/${orderId}/intake-checklist`, checklist, takes(find));
    return IntakeChecklist.fromJson(one(stored));
  }

  /**
   * Undefined means that the order has no checklist yet. A body that is no object throws, so that
   * a broken reply is not mistaken for that.
   */
  async #fetch(orderId: string) {
    const body = await api.get(path`/service-orders/${orderId}/intake-checklist`);
    if (!isObject(body)) throw new FormatError('an object was expected');
    return onlyObject(body.data);
  }
}
