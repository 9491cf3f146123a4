import { envelope, onlyObject, onlyText } from '~/core/utils/json';
import { SetupChecklist } from '~/domain/entities/SetupChecklist';
import { SupportList } from '~/domain/entities/SupportList';
import type { NewSupportRequest, SupportRepository } from '~/domain/repositories/SupportRepository';
import { creates } from './creates';
import { api } from './requests';

const REQUESTS = '/support-requests';

export class ApiSupportRepository implements SupportRepository {
  async list() {
    return SupportList.fromReply(await api.get(REQUESTS));
  }

  async create({ category, subject, message, phone }: NewSupportRequest, idempotencyKey: string) {
    const request = { category, subject, message, phone: phone || null, channel: 'mobile' };
    const reply = await api.post(REQUESTS, request, creates(idempotencyKey));
    return onlyText(onlyObject(reply)?.message) || 'Talebiniz alındı.';
  }

  async setupChecklist() {
    return SetupChecklist.tryParse(envelope(await api.get('/businesses/current/setup-checklist')));
  }
}
