import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { dataObject, dataOf, listOf } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { BookingClosure } from '~/domain/entities/BookingClosure';
import { BookingSettings } from '~/domain/entities/BookingSettings';
import { BookingSettingsSaveResult } from '~/domain/entities/BookingSettingsSaveResult';
import type { BookingRepository, NewBookingClosure } from '~/domain/repositories/BookingRepository';
import type { CreateOptions } from '~/domain/repositories/OrderWorkRepository';
import { ownSentence } from './apiErrors';
import { api, idempotent } from './requests';
import { withChanges } from './withChanges';

export class ApiBookingRepository implements BookingRepository {
  async getSettings() {
    return BookingSettings.fromJson(dataObject(await api.get('/booking-settings')));
  }

  async saveSettings(settings: BookingSettings, loaded?: BookingSettings) {
    const changed = loaded ? withChanges(await this.getSettings(), loaded, settings) : settings;
    return BookingSettingsSaveResult.fromReply(await api.put('/booking-settings', BookingSettings.toJson(changed)));
  }

  async closures() {
    const reply = await api.get('/booking-closures');
    const days = dataOf(reply);
    return listOf(Array.isArray(days) ? days : dataObject(reply).items, BookingClosure.fromJson);
  }

  async addClosure({ startsOn, endsOn, reason }: NewBookingClosure, { idempotencyKey }: CreateOptions = {}) {
    const closure = {
      starts_on: IstanbulTime.ymd(startsOn),
      ends_on: IstanbulTime.ymd(endsOn),
      reason: reason?.trim() || undefined,
    };
    await api.post('/booking-closures', closure, idempotent(idempotencyKey));
  }

  async removeClosure(id: number) {
    return ownSentence(await api.delete(path`/booking-closures/${id}`)) ?? 'Kapalı gün silindi.';
  }
}
