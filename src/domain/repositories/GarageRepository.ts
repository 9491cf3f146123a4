import type { KnownVersions } from '~/core/data/KnownVersions';
import type { GarageReminder, ReminderInput, ReminderList, ServiceRule } from '~/domain/entities/GarageReminder';
import type { GarageDateKind, GarageVehicle, GarageVehicleInput } from '~/domain/entities/GarageVehicle';
import type { ServiceBook } from '~/domain/entities/ServiceBook';
import type { ShareLink, ShareList } from '~/domain/entities/ShareLink';
import type { Told } from './Told';

export interface ShareWish {
  readonly days: number;
  readonly includePhotos: boolean;
}

/**
 * A vehicle owner's vehicles and all that hangs on them. What is new is told from those that are `known`, by their ids,
 * should the reply to it be lost.
 */
export interface GarageRepository {
  list(token: string): Promise<GarageVehicle[]>;
  /** A plate that is there already is a failure of the field "plate". */
  add(token: string, input: GarageVehicleInput, known?: readonly number[]): Promise<Told<GarageVehicle>>;
  update(token: string, vehicle: GarageVehicle, known: KnownVersions<GarageVehicle>): Promise<GarageVehicle>;
  remove(token: string, id: number): Promise<string>;
  setDate(token: string, id: number, kind: GarageDateKind, day: string): Promise<GarageVehicle>;
  clearDate(token: string, id: number, kind: GarageDateKind): Promise<GarageVehicle>;

  reminders(token: string, vehicleId: number): Promise<ReminderList>;
  addReminder(
    token: string,
    vehicleId: number,
    input: ReminderInput,
    known?: readonly number[],
  ): Promise<Told<ReminderList>>;
  addReminderFromRule(token: string, vehicleId: number, rule: ServiceRule): Promise<Told<ReminderList>>;
  reminderDone(token: string, vehicleId: number, reminder: GarageReminder, km?: number): Promise<Told<ReminderList>>;
  deleteReminder(token: string, reminderId: number): Promise<Told<ReminderList>>;

  shares(token: string, vehicleId: number): Promise<ShareList>;
  createShare(token: string, vehicleId: number, wish: ShareWish, known?: readonly number[]): Promise<ShareLink>;
  revokeShare(token: string, shareId: number): Promise<Told<ShareList>>;

  book(token: string, vehicleId: number): Promise<ServiceBook>;
  /** `correct`: it is lower than the last one, and right all the same. */
  odometer(token: string, vehicleId: number, km: number, correct: boolean): Promise<string>;
  /** Puts a workshop's job into the vehicle's book. */
  addTrackingLink(token: string, vehicleId: number, trackingToken: string): Promise<string>;
}
