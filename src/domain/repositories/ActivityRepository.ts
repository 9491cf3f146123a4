import type { Appointment, BookingCalendarData, BusinessContact } from '~/domain/entities/Appointment';
import type { DirectoryBusiness } from '~/domain/entities/DirectoryBusiness';
import type { MyReview } from '~/domain/entities/MyReview';
import type { Told } from './Told';

export interface BookingWish {
  readonly slug: string;
  readonly slotAt: string;
  readonly vehicleId?: number;
  readonly plate?: string;
  readonly note?: string;
  readonly phone: string;
  /** Addresses of pictures on the phone. */
  readonly photos: readonly string[];
  readonly savePhone: boolean;
}

/** What a vehicle owner has to do with workshops. */
export interface ActivityRepository {
  appointments(token: string): Promise<Appointment[]>;
  withdraw(token: string, id: number): Promise<Told<Appointment>>;
  cancelBooking(token: string, id: number): Promise<Told<Appointment>>;
  reschedule(token: string, id: number, slotAt: string): Promise<Told<Appointment>>;
  /** Makes one booking for each `clientToken`, however often it is asked. */
  book(token: string, wish: BookingWish, clientToken: string): Promise<Told<Appointment>>;
  /** Open to everybody; a workshop that can't be booked has a closed calendar. */
  slots(slug: string, from?: string): Promise<BookingCalendarData>;
  contact(token: string, slug: string): Promise<BusinessContact>;

  favorites(token: string): Promise<DirectoryBusiness[]>;
  isFavorite(token: string, slug: string): Promise<boolean>;
  setFavorite(token: string, slug: string, favorite: boolean): Promise<boolean>;

  reviews(token: string): Promise<MyReview[]>;
  updateReview(token: string, review: MyReview, rating: number, comment?: string): Promise<string>;
  deleteReview(token: string, id: number): Promise<string>;
}
