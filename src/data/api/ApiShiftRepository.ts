import { list, one } from '~/core/utils/json';
import { LiveShift } from '~/domain/entities/LiveShift';
import { MyShiftStatus } from '~/domain/entities/MyShiftStatus';
import { ShiftInfo } from '~/domain/entities/ShiftInfo';
import type { ShiftPing, ShiftRepository } from '~/domain/repositories/ShiftRepository';
import { sets, unlooked } from './acts';
import { api, ops } from './requests';

export class ApiShiftRepository implements ShiftRepository {
  async getMyStatus() {
    return MyShiftStatus.fromJson(one(await api.get('/shifts/me')));
  }

  async startShift() {
    return ShiftInfo.fromJson(one(await ops.post('/shifts/start', undefined, unlooked)));
  }

  async endShift() {
    return ShiftInfo.fromJson(one(await ops.post('/shifts/end', undefined, unlooked)));
  }

  async giveConsent() {
    return MyShiftStatus.fromJson(one(await ops.post('/shifts/consent', undefined, sets)));
  }

  async revokeConsent() {
    return MyShiftStatus.fromJson(one(await ops.post('/shifts/consent/revoke', undefined, sets)));
  }

  async ping({ latitude, longitude, accuracy, taskContext }: ShiftPing) {
    await ops.post('/shifts/ping', { latitude, longitude, accuracy, task_context: taskContext || undefined }, unlooked);
  }

  async getLive() {
    return list(await ops.get('/shifts/live')).map(LiveShift.fromJson);
  }
}
