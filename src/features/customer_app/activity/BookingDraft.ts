import { StateController } from '~/core/container/StateController';
import { CustomerApiException, customerErrorText } from '~/core/network/CustomerApiException';
import type { BookingSlot } from '~/domain/entities/Appointment';
import type { GarageVehicle } from '~/domain/entities/GarageVehicle';
import type { BookingWish } from '~/domain/repositories/ActivityRepository';
import { TextController } from '~/ui/form/TextController';
import { customerPhoneError } from '../settings/customerPhoneError';
import { isSlotGone } from './bookingCalendar';

export interface BookingChoices {
  /** First days of the pages of the calendar that were turned, the last one open. None on its first page. */
  readonly pages: readonly string[];
  readonly day?: string;
  readonly slot?: BookingSlot;
  readonly vehicleId?: number;
  readonly photos: readonly string[];
  readonly savePhone: boolean;
  readonly error?: string;
  readonly fieldErrors: Readonly<Record<string, string>>;
}

/** What is known of the vehicle owner already. */
interface Owner {
  readonly vehicles?: readonly GarageVehicle[];
  readonly accountPhone?: string;
}

/** What a vehicle owner has chosen and typed for a booking. It outlives the calendar, which loads anew now and then. */
export class BookingDraft extends StateController<BookingChoices> {
  readonly plate = new TextController();
  readonly note = new TextController();
  readonly phone: TextController;

  constructor(phone = '') {
    super({ pages: [], photos: [], savePhone: false, fieldErrors: {} });
    this.phone = new TextController(phone);
  }

  change(choices: Partial<BookingChoices>): void {
    this.state = { ...this.state, ...choices };
  }

  turnTo(pages: readonly string[]): void {
    this.change({ pages, day: undefined, slot: undefined });
  }

  chooseSlot(slot: BookingSlot): void {
    this.change({ slot, error: undefined });
  }

  /** Somebody types in the field: what was wrong with it may be right by now. */
  readonly corrected = (field: string): void => {
    const { error, fieldErrors } = this.state;
    const { [field]: wrong, ...others } = fieldErrors;
    if (wrong === undefined) return;
    this.change({ fieldErrors: others, error: error === wrong ? undefined : error });
  };

  hasOtherPhone(accountPhone = ''): boolean {
    const phone = this.phone.text.trim();
    return phone !== '' && phone !== accountPhone;
  }

  /** False, with words for the reason, while there is no number to be reached by. */
  checkPhone(): boolean {
    const phone = this.phone.text.trim();
    const error = phone ? customerPhoneError(phone) : 'İşletmenin sana ulaşabilmesi için telefon numaranı yaz.';
    if (error) this.change({ error, fieldErrors: { phone: error } });
    return error === undefined;
  }

  wish(slug: string, slot: BookingSlot, { vehicles, accountPhone }: Owner): BookingWish {
    const { vehicleId, photos, savePhone } = this.state;
    const vehicle = vehicles?.find(({ id }) => id === vehicleId);
    return {
      slug,
      slotAt: slot.start,
      vehicleId: vehicle?.id,
      plate: (vehicle?.plateDisplay ?? this.plate.text.trim()) || undefined,
      note: this.note.text.trim() || undefined,
      phone: this.phone.text.trim(),
      photos,
      savePhone: savePhone && this.hasOtherPhone(accountPhone),
    };
  }

  /** Takes in why the server has refused it. */
  refused(error: unknown): void {
    const refusal = error instanceof CustomerApiException ? error : undefined;
    this.change({
      error: customerErrorText(error),
      fieldErrors: refusal?.code === 'phone_required' ? { phone: refusal.message } : (refusal?.fieldErrors ?? {}),
      ...(isSlotGone(error) && { slot: undefined }),
    });
  }
}
