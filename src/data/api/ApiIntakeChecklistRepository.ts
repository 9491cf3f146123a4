import { FormatError } from '~/core/utils/errors';
import { isObject, list, one, parseInteger } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { DamageMark } from '~/domain/entities/DamageMark';
import { IntakeAnswer } from '~/domain/entities/IntakeAnswer';
import { IntakeChecklist } from '~/domain/entities/IntakeChecklist';
import { IntakeTemplate } from '~/domain/entities/IntakeTemplate';
import type { FilledChecklist, IntakeChecklistRepository } from '~/domain/repositories/IntakeChecklistRepository';
import { unlooked } from './acts';
import { api, ops } from './requests';

export class ApiIntakeChecklistRepository implements IntakeChecklistRepository {
  async getTemplates() {
    return list(await api.get('/intake-checklist-templates')).map(IntakeTemplate.fromJson);
  }

  async getChecklist(orderId: string) {
    const body = await api.get(path`/service-orders/${orderId}/intake-checklist`);
    if (!isObject(body)) throw new FormatError('an object was expected');
    return isObject(body.data) ? IntakeChecklist.fromJson(body.data) : undefined;
  }

  async submitChecklist(orderId: string, { answers, customerSigned, damageMarks, templateId }: FilledChecklist) {
    const checklist = {
      intake_checklist_template_id: templateId === undefined ? undefined : (parseInteger(templateId) ?? null),
      answers: answers.map(IntakeAnswer.toJson),
      damage_sketch: damageMarks.length > 0 ? damageMarks.map(DamageMark.toJson) : undefined,
      customer_signed: customerSigned,
    };
    return IntakeChecklist.fromJson(
      one(await ops.post(path`/service-orders/${orderId}/intake-checklist`, checklist, unlooked)),
    );
  }
}
