import type { KnownVersions } from '~/core/data/KnownVersions';
import type { AgendaSpan, BookingAgenda } from '~/domain/entities/BookingAgenda';
import type { BookingClosure } from '~/domain/entities/BookingClosure';
import type { BookingSettings } from '~/domain/entities/BookingSettings';
import type { BookingSettingsSaveResult } from '~/domain/entities/BookingSettingsSaveResult';
import type { BookingActionKind } from '~/domain/enums/BookingActionKind';
import type { CreateOptions } from './CreateOptions';

export interface NewBookingClosure {
  readonly startsOn: Temporal.PlainDate;
  readonly endsOn: Temporal.PlainDate;
  /** For the workshop's own eyes. */
  readonly reason?: string;
}

/** What the customer is told with a refusal. */
export interface BookingActionInput {
  /** One of the server's keys, such as "slot_full". */
  readonly reason: string;
  readonly message: string;
}

export interface BookingActionResult {
  /** What the server says about it. */
  readonly message?: string;
}

/** The calendar in which customers book a time at the workshop. */
export interface BookingRepository {
  getSettings(): Promise<BookingSettings>;
  /** Changes only what differs from `known`, when that is given. */
  saveSettings(settings: BookingSettings, known: KnownVersions<BookingSettings>): Promise<BookingSettingsSaveResult>;
  closures(): Promise<BookingClosure[]>;
  /** None when the server does not show what it has made. */
  addClosure(closure: NewBookingClosure, options?: CreateOptions): Promise<BookingClosure | undefined>;
  /** Gives the server's words about it. One that is gone already is as good as removed. */
  removeClosure(id: number): Promise<string>;
  agenda(span: AgendaSpan): Promise<BookingAgenda>;
  /** Answers the booking with this id. */
  act(id: string, kind: BookingActionKind, input?: BookingActionInput): Promise<BookingActionResult>;
}
