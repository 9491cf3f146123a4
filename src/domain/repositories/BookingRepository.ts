import type { BookingClosure } from '~/domain/entities/BookingClosure';
import type { BookingSettings } from '~/domain/entities/BookingSettings';
import type { BookingSettingsSaveResult } from '~/domain/entities/BookingSettingsSaveResult';
import type { CreateOptions } from './OrderWorkRepository';

export interface NewBookingClosure {
  readonly startsOn: Temporal.PlainDate;
  readonly endsOn: Temporal.PlainDate;
  /** For the workshop's own eyes. */
  readonly reason?: string;
}

/** The calendar in which customers book a time at the workshop. */
export interface BookingRepository {
  getSettings(): Promise<BookingSettings>;
  /** Changes only what differs from `loaded`, when that is given. */
  saveSettings(settings: BookingSettings, loaded?: BookingSettings): Promise<BookingSettingsSaveResult>;
  closures(): Promise<BookingClosure[]>;
  addClosure(closure: NewBookingClosure, options?: CreateOptions): Promise<void>;
  /** Gives the server's words about it. */
  removeClosure(id: number): Promise<string>;
}
