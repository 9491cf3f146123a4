import { one } from '~/core/utils/json';
import { LiveShift } from '~/domain/entities/LiveShift';
import { MyShiftStatus } from '~/domain/entities/MyShiftStatus';
import type { ShiftPing, ShiftRepository } from '~/domain/repositories/ShiftRepository';
import { sets } from './acts';
import { readList } from './readList';
import { api, ops } from './requests';
import { takes } from './takes';

export class ApiShiftRepository implements ShiftRepository {
  async getMyStatus() {
    return MyShiftStatus.fromJson(one(await api.get('/shifts/me')));
  }

  async startShift() {
    await ops.post('/shifts/start', undefined, this.#until(true));
  }

  async endShift() {
    await ops.post('/shifts/end', undefined, this.#until(false));
  }

  async giveConsent() {
    return MyShiftStatus.fromJson(one(await ops.post('/shifts/consent', undefined, sets)));
  }

  async revokeConsent() {
    return MyShiftStatus.fromJson(one(await ops.post('/shifts/consent/revoke', undefined, sets)));
  }

  async ping({ latitude, longitude, accuracy, taskContext }: ShiftPing) {
    await ops.post('/shifts/ping', { latitude, longitude, accuracy, task_context: taskContext || undefined }, sets);
  }

  #until(isOpen: boolean) {
    return takes(async () => MyShiftStatus.hasOpenShift(await this.getMyStatus()) === isOpen);
  }

  async getLive() {
    return readList(await ops.get('/shifts/live'), LiveShift.fromJson);
  }
}
