import { envelope } from '~/core/utils/json';
import { SetupChecklist } from '~/domain/entities/SetupChecklist';
import type { SupportRepository } from '~/domain/repositories/SupportRepository';
import { api } from './requests';

export class ApiSupportRepository implements SupportRepository {
  async setupChecklist() {
    return SetupChecklist.tryParse(envelope(await api.get('/businesses/current/setup-checklist')));
  }
}
