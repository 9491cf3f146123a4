/*
 * Lists writes of the business, booking and hardware repositories by their kind. Where a call
 * needs a certain state, a function above the table finds it in the world or puts it there before
 * calling. Such changes stay in the world that was passed in, so a later entry run on the same
 * world sees them.
 */
import { ApiBookingRepository } from '~/data/api/ApiBookingRepository';
import { ApiBusinessRepository } from '~/data/api/ApiBusinessRepository';
import { ApiHardwareRepository } from '~/data/api/ApiHardwareRepository';
import type { World } from '../../../backend/world';
import { edited, type Writes } from './Writes';

/**
 * Shared by the staff invite, the closure and the hardware order.
 */
const KEY = { idempotencyKey: 'k' };

const workshop = new ApiBusinessRepository();
const bookings = new ApiBookingRepository();

/**
 * A fixed day, far ahead, that serves as both the start and the end of the closure.
 */
const holiday = Temporal.PlainDate.from('2040-04-23');
/**
 * Spread into the order as it is, so these names must be the ones `createOrder` reads.
 */
const shipping = { shippingName: 'Kemal Aydın', shippingPhone: '05321112233', shippingAddress: 'Ümraniye' };

/**
 * Confirms the first appointment whose slot is still 'requested'. With none, the id becomes the
 * text 'undefined' and the call still goes out.
 */
function answerBooking({ appointmentRequests }: World) {
  const booked = appointmentRequests.find(({ slot_state }) => slot_state === 'requested');
  return bookings.act(`${booked?.id}`, 'confirm');
}

function cancelTradeChange({ tradeChanges }: World) {
  const [request] = tradeChanges;
  // Set before the call, so that there is a pending request to cancel whatever the seed left
  // there. An empty list throws here.
  request!.status = 'pending';
  return workshop.cancelTradeChangeRequest(`${request!.id}`);
}

function askForVerification({ businesses }: World) {
  // Replaces all categories of the first business, so that 'genel_servis' is the only one when
  // verification is asked for.
  businesses[0]!.categories = ['genel_servis'];
  // The first two arguments are left out on purpose of the call's order: the text is the third.
  return workshop.requestGenelServisVerification(undefined, undefined, 'Levha');
}

export const writes: Writes = {
  asks: {
    'BusinessRepository.previewTradeChange': () => workshop.previewTradeChange('otopark', []),
  },
  sets: {
    'BusinessRepository.withdrawLegacySharedHistory': () => workshop.withdrawLegacySharedHistory(),
  },
  creates: {
    'BusinessRepository.createStaffInvite': () => workshop.createStaffInvite('manager', KEY),
    'BookingRepository.addClosure': () => bookings.addClosure({ startsOn: holiday, endsOn: holiday }, KEY),
    'HardwareRepository.createOrder': () =>
      new ApiHardwareRepository().createOrder({ productId: '2', quantity: 1, ...shipping }, KEY),
  },
  edits: {
    'BusinessRepository.updateBusiness': edited({
      // `read` and `save` both work on the business as the repository gives it, without an id: it
      // is the one of the current session.
      read: () => workshop.getBusiness(),
      save: (business, known) => workshop.updateBusiness(business, known),
      entered: [{ address: 'A Blok' }, { address: 'B Blok' }, { name: 'Aydın Garaj' }],
      told: 'Adres «B Blok»',
    }),
    'BookingRepository.saveSettings': edited({
      read: () => bookings.getSettings(),
      save: (settings, known) => bookings.saveSettings(settings, known),
      entered: [{ customerNote: 'Ruhsat getirin.' }, { customerNote: 'Erken gelin.' }, { capacityPerSlot: 4 }],
      told: 'Müşteriye not «Erken gelin.»',
    }),
  },
  removes: {
    'BookingRepository.removeClosure': () => bookings.removeClosure(1),
  },
  takes: {
    'BusinessRepository.createTradeChangeRequest': () => workshop.createTradeChangeRequest('lastik', '', ['mekanik']),
    'BusinessRepository.cancelTradeChangeRequest': cancelTradeChange,
    'BusinessRepository.requestGenelServisVerification': askForVerification,
    'BookingRepository.act': answerBooking,
  },
};
