import { list, one } from '~/core/utils/json';
import { LiveShift } from '~/domain/entities/LiveShift';
import { MyShiftStatus } from '~/domain/entities/MyShiftStatus';
import { ShiftInfo } from '~/domain/entities/ShiftInfo';
import type { ShiftPing, ShiftRepository } from '~/domain/repositories/ShiftRepository';
import { api, ops, repeatable } from './requests';

export class ApiShiftRepository implements ShiftRepository {
  async getMyStatus() {
    return MyShiftStatus.fromJson(one(await api.get('/shifts/me')));
  }

  async startShift() {
    return ShiftInfo.fromJson(one(await ops.post('/shifts/start')));
  }

  async endShift() {
    return ShiftInfo.fromJson(one(await ops.post('/shifts/end')));
  }

  async giveConsent() {
    return MyShiftStatus.fromJson(one(await ops.post('/shifts/consent', undefined, repeatable)));
  }

  async revokeConsent() {
    return MyShiftStatus.fromJson(one(await ops.post('/shifts/consent/revoke', undefined, repeatable)));
  }

  async ping({ latitude, longitude, accuracy, taskContext }: ShiftPing) {
    await ops.post('/shifts/ping', { latitude, longitude, accuracy, task_context: taskContext || undefined });
  }

  async getLive() {
    return list(await ops.get('/shifts/live')).map(LiveShift.fromJson);
  }
}
