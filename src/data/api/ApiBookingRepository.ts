import type { KnownVersions } from '~/core/data/KnownVersions';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { dataObject, dataOf, list, listOf, text } from '~/core/utils/json';
import { path } from '~/core/utils/path';
import { type AgendaSpan, BookingAgenda } from '~/domain/entities/BookingAgenda';
import { BookingClosure } from '~/domain/entities/BookingClosure';
import { BookingSettings } from '~/domain/entities/BookingSettings';
import { BookingSettingsSaveResult } from '~/domain/entities/BookingSettingsSaveResult';
import { BookingActionKind } from '~/domain/enums/BookingActionKind';
import type { BookingActionInput, BookingRepository, NewBookingClosure } from '~/domain/repositories/BookingRepository';
import type { CreateOptions } from '~/domain/repositories/CreateOptions';
import { edits, removes } from './acts';
import { ownSentence } from './apiErrors';
import { creates } from './creates';
import { editRecord } from './editRecord';
import { api } from './requests';
import { takes } from './takes';

/** What a booking is after each answer. */
const ANSWERED: Readonly<Record<BookingActionKind, string>> = {
  confirm: 'confirmed',
  decline: 'declined',
  cancel: 'cancelled',
};

export class ApiBookingRepository implements BookingRepository {
  async getSettings() {
    return BookingSettings.fromJson(dataObject(await api.get('/booking-settings')));
  }

  async saveSettings(settings: BookingSettings, known: KnownVersions<BookingSettings>) {
    const reply = await editRecord({
      of: BookingSettings,
      known,
      edited: settings,
      read: async () => dataObject(await api.get('/booking-settings')),
      write: (body) => api.put('/booking-settings', body, edits),
    });
    return BookingSettingsSaveResult.fromReply(reply);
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
    return BookingClosure.fromJson(dataOf(await api.post('/booking-closures', closure, creates(idempotencyKey))));
  }

  async removeClosure(id: number) {
    const reply = await api.delete(path`/booking-closures/${id}`, undefined, removes);
    return ownSentence(reply) ?? 'Kapalı gün silindi.';
  }

  async agenda(span: AgendaSpan) {
    const days = { from: IstanbulTime.ymd(span.from), days: span.days };
    return BookingAgenda.fromReply(await api.get('/bookings/agenda', days), span);
  }

  async act(id: string, kind: BookingActionKind, input?: BookingActionInput) {
    const details = input && { reason: input.reason, message: input.message.trim() || undefined };
    const url = path`/appointment-requests/${id}/booking/${BookingActionKind[kind].wire}`;
    const isAnswered = async () =>
      list(await api.get('/appointment-requests')).some(
        (request) => text(request.id) === id && request.slot_state === ANSWERED[kind],
      );
    return { message: ownSentence(await api.post(url, details ?? {}, takes(isAnswered))) };
  }
}
