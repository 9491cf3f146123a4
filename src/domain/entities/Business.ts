/*
 * Builds the signed-in member's workshop from the server's JSON, in one pass and without failing
 * on sparse input. Feature switches come from the nested platform_capabilities, the flags ending
 * in "Available" from the top level, and the sharing fields from shared_history. Most flags are
 * off unless sent as true, but a few are on by default, so the helper chosen for a field decides
 * what silence from the server means. Job forms and reminder types are left to their own list
 * readers.
 */
import {
  filledText,
  isTrue,
  type JsonObject,
  listOf,
  numericFlag,
  onlyObject,
  onlyText,
  text,
  textsByKey,
} from '~/core/utils/json';
import { OpenJobForm } from './OpenJobForm';
import { ReminderTypeOption } from './ReminderTypeOption';

/** The workshop that the signed-in member works in, with what the platform has switched on for it. */
export interface Business {
  readonly id: string;
  readonly name: string;
  readonly phone: string;
  readonly city: string;
  readonly district: string;
  readonly address: string;
  /** Keys of its trades, such as "mekanik". */
  readonly categories: readonly string[];
  /**
   * Undefined rather than an empty text when nothing is filled in, unlike the plain text fields
   * around it.
   */
  readonly taxNumber?: string;
  readonly referralCode: string;
  /** Texts of customer messages by their keys. */
  readonly messageTemplates: Readonly<Record<string, string>>;
  readonly onlinePayment: boolean;
  readonly hardwareOrders: boolean;
  /**
   * Read from platform_capabilities only; a quote_center at the top level of the reply has no
   * effect.
   */
  readonly quoteCenter: boolean;
  /**
   * On unless the server sends exactly false; a missing value, null or 0 leaves it on.
   */
  readonly quoteCanOffer: boolean;
  readonly loyalty: boolean;
  readonly workshopBoard: boolean;
  readonly bookingCalendar: boolean;
  readonly supplierNetwork: boolean;
  readonly cardProgram: boolean;
  /**
   * Comes from the top level of the reply, independently of the workshopBoard switch, so the two
   * can differ.
   */
  readonly workshopBoardAvailable: boolean;
  readonly loyaltyAvailable: boolean;
  readonly availabilityAvailable: boolean;
  /**
   * On by default. A numeric 0 turns it off, while a value that numericFlag cannot read, such as
   * "no", leaves it on.
   */
  readonly managersCanViewPayments: boolean;
  readonly sharesHistory: boolean;
  /** Whether it may look into what the others share. */
  readonly canReadSharedHistory: boolean;
  /** What the server says about that, such as why not. */
  readonly sharedHistoryMessage?: string;
  readonly jobForms: readonly OpenJobForm[];
  /** "car" and "motorcycle", as far as it takes them. */
  readonly vehicleKinds: readonly string[];
  readonly workTrades: readonly string[];
  readonly customerApprovalAvailable: boolean;
  readonly collectionsAvailable: boolean;
  readonly vehiclePhotoRecognitionAvailable: boolean;
  readonly reminderTypes: readonly ReminderTypeOption[];
}

/**
 * Returning undefined makes listOf leave the entry out, so ["truck", "motorcycle", 4] becomes
 * ["motorcycle"]. A new kind has to be added here or it silently disappears. The default of cars
 * applies only when no array was sent, not when filtering empties one.
 */
const vehicleKind = (value: unknown) => (value === 'car' || value === 'motorcycle' ? value : undefined);

export const Business = {
  fromJson(json: JsonObject): Business {
    // The empty object lets each switch be read without a check of its own; with no capabilities
    // sent they all come out off.
    const capabilities = onlyObject(json.platform_capabilities) ?? {};
    const sharedHistory = onlyObject(json.shared_history) ?? {};
    return {
      id: text(json.id),
      name: text(json.name),
      phone: text(json.phone),
      city: text(json.city),
      district: text(json.district),
      address: text(json.address),
      categories: listOf(json.categories, text),
      taxNumber: filledText(json.tax_number),
      referralCode: text(json.referral_code),
      messageTemplates: textsByKey(json.message_templates),
      onlinePayment: isTrue(capabilities.online_payment),
      hardwareOrders: isTrue(capabilities.hardware_orders),
      quoteCenter: isTrue(capabilities.quote_center),
      quoteCanOffer: json.quote_can_offer !== false,
      loyalty: isTrue(capabilities.loyalty),
      workshopBoard: isTrue(capabilities.workshop_board),
      bookingCalendar: isTrue(capabilities.booking_calendar),
      supplierNetwork: isTrue(capabilities.supplier_network),
      cardProgram: isTrue(capabilities.card_program),
      workshopBoardAvailable: isTrue(json.workshop_board_available),
      loyaltyAvailable: isTrue(json.loyalty_available),
      availabilityAvailable: isTrue(json.availability_available),
      managersCanViewPayments: numericFlag(json.managers_can_view_payments) ?? true,
      sharesHistory: isTrue(sharedHistory.sharing),
      canReadSharedHistory: isTrue(sharedHistory.can_read),
      sharedHistoryMessage: filledText(sharedHistory.message),
      jobForms: OpenJobForm.listFrom(json.job_forms),
      vehicleKinds: Array.isArray(json.vehicle_kinds) ? listOf(json.vehicle_kinds, vehicleKind) : ['car'],
      workTrades: listOf(json.work_trades, onlyText),
      customerApprovalAvailable: isTrue(json.customer_approval_available),
      collectionsAvailable: isTrue(json.collections_available),
      vehiclePhotoRecognitionAvailable: isTrue(json.vehicle_photo_recognition_available),
      reminderTypes: ReminderTypeOption.listFrom(json.reminder_types),
    };
  },
};
