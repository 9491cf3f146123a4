import { StateController } from '~/core/container/StateController';
import { CustomerApiException, customerErrorText } from '~/core/network/CustomerApiException';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { isTrue, type JsonObject, listOf, onlyFile, onlyInteger, onlyObject, onlyText, text } from '~/core/utils/json';
import { type BookingSlot, slotOf } from '~/domain/entities/Appointment';
import type { GarageVehicle } from '~/domain/entities/GarageVehicle';
import type { BookingWish } from '~/domain/repositories/ActivityRepository';
import { addressOf, fileAt, readForm, writtenForm } from '~/features/kept/writtenForm';
import { TextController } from '~/ui/form/TextController';
import { customerPhoneError } from '../settings/customerPhoneError';
import { isSlotGone } from './bookingCalendar';
import type { BookingAttempt } from './newBooking';

interface BookingChoices {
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

const CHOICES = {
  // It may have waited for weeks: the calendar has nothing to show of days that are over.
  pages: (pages: unknown) => listOf(pages, onlyText).filter((first) => first >= IstanbulTime.today().toString()),
  day: onlyText,
  slot: slotOf,
  vehicleId: onlyInteger,
  savePhone: isTrue,
};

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
  unanswered: BookingAttempt | undefined;

  constructor(phone = '') {
    super({ pages: [], photos: [], savePhone: false, fieldErrors: {} });
    this.phone = new TextController(phone);
  }

  change(choices: Partial<BookingChoices>): void {
    this.state = { ...this.state, ...choices };
  }

  get #texts() {
    const { plate, note, phone } = this;
    return { plate, note, phone };
  }

  async write(): Promise<JsonObject> {
    const { photos } = this.state;
    const written = writtenForm(this.state, CHOICES, this.#texts);
    return { ...written, unanswered: this.unanswered, photos: await Promise.all(photos.map(fileAt)) };
  }

  async restore(written: JsonObject): Promise<void> {
    const { slotAt, clientToken } = onlyObject(written.unanswered) ?? {};
    if (slotAt && clientToken) this.unanswered = { slotAt: text(slotAt), clientToken: text(clientToken) };
    const photos = await Promise.all(listOf(written.photos, onlyFile).map((photo) => addressOf(photo)));
    this.change({ ...readForm(written, CHOICES, this.#texts), photos: photos.filter((photo) => photo !== undefined) });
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
