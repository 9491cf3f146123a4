import { provider } from '~/core/container';
import { CreateOnce, type Creation, type LastingAttempt } from '~/core/data/CreateOnce';
import type { KnownVersions } from '~/core/data/KnownVersions';
import { isConnectionError } from '~/core/network/HttpError';
import { PlateFormatter } from '~/core/plate/PlateFormatter';
import { MessageError } from '~/core/utils/errors';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { TemplatedOrderRepository } from '~/data/api/TemplatedOrderRepository';
import { customerRepositoryProvider } from '~/data/providers/customerRepositoryProvider';
import { globalSearchRepositoryProvider } from '~/data/providers/globalSearchRepositoryProvider';
import { marketplaceRepositoryProvider } from '~/data/providers/marketplaceRepositoryProvider';
import { serviceOrderRepositoryProvider } from '~/data/providers/serviceOrderRepositoryProvider';
import { vehicleRepositoryProvider } from '~/data/providers/vehicleRepositoryProvider';
import type { AppliedTemplate } from '~/domain/entities/AppliedTemplate';
import type { Customer } from '~/domain/entities/Customer';
import { fallbackName } from '~/domain/entities/customerName';
import { ServiceOrder } from '~/domain/entities/ServiceOrder';
import type { Vehicle } from '~/domain/entities/Vehicle';
import type { CustomerRepository } from '~/domain/repositories/CustomerRepository';
import type { GlobalSearchRepository } from '~/domain/repositories/GlobalSearchRepository';
import type { MarketplaceRepository } from '~/domain/repositories/MarketplaceRepository';
import type { ServiceOrderRepository } from '~/domain/repositories/ServiceOrderRepository';
import type { VehicleRepository } from '~/domain/repositories/VehicleRepository';
import { checkPhone } from '~/features/customers/checkPhone';
import { IntakeDraft, type IntakeStep, type RegisteredVehicle } from './IntakeDraft';
import { FasterColleague, NOT_CHECKED } from './intakeFailureText';
import { customerOf, orderOf, vehicleOf, yearOf } from './intakeRecords';

/** In the place of an open order's id: whether there is one could not be found out. */
export const UNCHECKED = 'unchecked';

/** A registered vehicle with its owner, if it has one. */
export interface KnownVehicle {
  readonly vehicle: Vehicle;
  readonly customer?: Customer;
  /** Of a vehicle that is in the workshop already, or `UNCHECKED`. */
  readonly openOrderId?: string;
}

interface OpenedOrder {
  readonly order: ServiceOrder;
  /** Of an order that was opened with a template. */
  readonly appliedTemplate?: AppliedTemplate;
}

export interface QuickIntakeResult extends OpenedOrder {
  readonly vehicle: Vehicle;
}

/** Makes one service order of an intake, and the customer and the vehicle before it where they are new. */
export class QuickIntakeService {
  static readonly yearOf = yearOf;
  static readonly fallbackName = fallbackName;

  readonly #customers: CustomerRepository;
  readonly #vehicles: VehicleRepository;
  readonly #orders: ServiceOrderRepository;
  readonly #search: GlobalSearchRepository;
  readonly #marketplace: MarketplaceRepository;
  /** What colleagues have changed in records that drafts were about to change. */
  readonly #told = new Set<string>();

  constructor(
    customers: CustomerRepository,
    vehicles: VehicleRepository,
    orders: ServiceOrderRepository,
    search: GlobalSearchRepository,
    marketplace: MarketplaceRepository,
  ) {
    this.#customers = customers;
    this.#vehicles = vehicles;
    this.#orders = orders;
    this.#search = search;
    this.#marketplace = marketplace;
  }

  /** Fails when the server can't be asked. */
  async lookup(plate: string): Promise<KnownVehicle | undefined> {
    if (!PlateFormatter.isPlausible(plate)) return undefined;
    const vehicle = await this.#vehicles.findByPlate(PlateFormatter.normalize(plate));
    if (!vehicle) return undefined;
    const owner = this.#customers.getCustomer(vehicle.customerId);
    const openOrder = this.#findOpenOrder(vehicle).catch(() => UNCHECKED);
    const [customer, openOrderId] = await Promise.all([owner, openOrder]);
    return { vehicle, customer, openOrderId };
  }

  /** What the draft of a known vehicle has to say about it. An owner who could not be read is asked for again. */
  async describe({ vehicle, customer }: KnownVehicle): Promise<RegisteredVehicle> {
    const { id, plateDisplay: plate, customerId } = vehicle;
    const owner = customer ?? (await this.#customers.getCustomer(customerId));
    return { id, plate, customerId, ownerName: owner?.fullName ?? '', ownerPhone: owner?.phone ?? '' };
  }

  /**
   * Goes on where an earlier attempt has stopped, and tells `note` how far it has come before each request. A step that
   * was sent already is first repeated as it was, under the same key, so that the server makes nothing twice.
   */
  async sendDraft(begun: IntakeDraft, note: (draft: IntakeDraft) => Promise<void>): Promise<QuickIntakeResult> {
    let draft = begun;
    const proceed = (changes: Partial<IntakeDraft>) => {
      draft = { ...draft, ...changes };
      return note(draft);
    };
    const make = <Made>(step: IntakeStep, creation: Creation<IntakeDraft, Made>) => {
      const lasting: LastingAttempt<IntakeDraft> = {
        key: IntakeDraft.keyFor(draft, step),
        sent: draft.sent && IntakeDraft.nextStep(draft.sent) === step ? draft.sent : undefined,
        keep: (sent) => proceed({ sent: sent && { ...sent, sent: undefined } }),
      };
      const creating = new CreateOnce(creation, lasting);
      return creating.save(draft).catch((error) => {
        if (!(error instanceof MessageError)) throw error;
        // Whoever sends the draft once more has read it.
        if (this.#told.has(error.message)) return creating.save(draft);
        this.#told.add(error.message);
        throw error;
      });
    };

    await this.#followColleagues(draft, proceed);
    if (IntakeDraft.nextStep(draft) === 'customer') {
      const registered = await this.#findCustomer(draft);
      const { id, fullName, phone } = registered ?? (await make('customer', newCustomer(this.#customers)));
      const linkedBy = registered && 'phone';
      await proceed({ customerId: id, linkedBy, name: fullName, phone: phone || draft.phone, sent: undefined });
    }
    if (IntakeDraft.nextStep(draft) === 'vehicle') {
      const { id } = await make('vehicle', newVehicle(this.#vehicles));
      await proceed({ vehicleId: id, sent: undefined });
    }
    const opened = await make('order', newOrder(this.#orders));
    return { vehicle: vehicleOf(draft), ...opened };
  }

  /**
   * What they have registered since the member looked is not made again. Of an order of theirs the member is told
   * first, and may mean another one all the same.
   */
  async #followColleagues(draft: IntakeDraft, proceed: (changes: Partial<IntakeDraft>) => Promise<void>) {
    const { appointmentRequestId, plate, overtakenBy, seenOrderId = overtakenBy, sent } = draft;
    const bookedOrderId = await this.#findBookedOrder(appointmentRequestId).catch(uncheckedUnlessOffline);
    const isBooked = bookedOrderId && bookedOrderId !== UNCHECKED && !(await this.#isOwn(bookedOrderId, draft));
    if (isBooked && bookedOrderId !== overtakenBy) {
      await proceed({ overtakenBy: bookedOrderId });
      throw new FasterColleague('Bu randevunun iş emri zaten açıldı.');
    }
    // Another order is meant all the same. The appointment stays with the first one.
    const unbooked = isBooked && { appointmentRequestId: undefined };
    if (overtakenBy) {
      await proceed({ ...unbooked, seenOrderId, overtakenBy: undefined, sent: sent && { ...sent, ...unbooked } });
    }
    // A new vehicle that was sent from here would only find itself.
    const isKnown = IntakeDraft.nextStep(draft) === 'order' || sent?.customerId !== undefined;
    const known = isKnown ? undefined : await this.lookup(plate);
    const vehicle = isKnown ? vehicleOf(draft) : known?.vehicle;
    const openOrderId =
      (vehicle && (await this.#findOpenOrder(vehicle).catch(uncheckedUnlessOffline))) ?? bookedOrderId;
    const isSeen = [seenOrderId, overtakenBy].includes(openOrderId);
    if (openOrderId && !isSeen && !(await this.#isOwn(openOrderId, draft))) {
      const isUnchecked = openOrderId === UNCHECKED;
      await proceed(isUnchecked ? { seenOrderId: UNCHECKED } : { overtakenBy: openOrderId });
      throw new FasterColleague(isUnchecked ? NOT_CHECKED : 'Bu araç zaten serviste.');
    }
    if (known) await proceed({ registered: await this.describe(known) });
  }

  /**
   * A colleague may have registered them since the member looked. Who was sent from here would only find themselves.
   */
  async #findCustomer({ phone, sharesPhone, sent }: IntakeDraft): Promise<Customer | undefined> {
    return sharesPhone || sent ? undefined : this.#customers.findByPhone(phone);
  }

  /** An earlier attempt has made the order, and its reply was lost. */
  async #isOwn(orderId: string, { sent, intakeAt }: IntakeDraft): Promise<boolean> {
    if (!sent || IntakeDraft.nextStep(sent) !== 'order') return false;
    // The server knows its key.
    if (orderId === UNCHECKED) return true;
    const order = await this.#orders.findOrder(orderId);
    if (!order) return false;
    // The server may leave out what is less than a second.
    return Math.abs(IstanbulTime.instant(order.intakeAt).epochMilliseconds - intakeAt.epochMilliseconds) < 1_000;
  }

  async #findBookedOrder(appointmentRequestId?: string): Promise<string | undefined> {
    if (!appointmentRequestId) return undefined;
    const requests = await this.#marketplace.getAppointmentRequests();
    return requests.find(({ id }) => id === appointmentRequestId)?.serviceOrderId;
  }

  async #findOpenOrder({ plateDisplay, plateNormalized }: Vehicle): Promise<string | undefined> {
    const { orders } = await this.#search.search(plateDisplay);
    return orders.find(
      ({ plate = '', status }) =>
        PlateFormatter.normalize(plate) === plateNormalized && status && !ServiceOrder.isClosed({ status }),
    )?.id;
  }
}

/** Without a connection, nothing else can be sent either. */
function uncheckedUnlessOffline(error: unknown): string {
  if (isConnectionError(error)) throw error;
  return UNCHECKED;
}

const newCustomer = (customers: CustomerRepository): Creation<IntakeDraft, Customer> => ({
  create: (draft, idempotencyKey) => {
    const problem = checkPhone(draft.phone);
    if (problem) throw new MessageError(problem);
    return customers.createCustomer(customerOf(draft), { idempotencyKey });
  },
  changeable: customerOf,
  update: (made, draft, known) => {
    const { fullName, phone, kvkkConsent } = customerOf(draft);
    return customers.updateCustomer({ ...made, fullName, phone, kvkkConsent }, false, known);
  },
});

const newVehicle = (vehicles: VehicleRepository): Creation<IntakeDraft, Vehicle> => ({
  create: (draft, idempotencyKey) => vehicles.createVehicle(vehicleOf(draft), { idempotencyKey }),
  changeable: vehicleOf,
  update: (made, draft, known) => {
    const { brand, model, year, color, vehicleKind } = vehicleOf(draft);
    return vehicles.updateVehicle({ ...made, brand, model, year, color, vehicleKind }, known);
  },
});

function newOrder(orders: ServiceOrderRepository): Creation<IntakeDraft, OpenedOrder> {
  let known: KnownVersions<ServiceOrder> | undefined;
  return {
    create: async (draft, idempotencyKey) => {
      const { appointmentRequestId, metrics: intakeMetrics, templateId } = draft;
      const templated = new TemplatedOrderRepository(orders, templateId);
      const options = { appointmentRequestId, idempotencyKey, intakeMetrics };
      const order = await templated.createOrder(orderOf(draft), options);
      return { order, appliedTemplate: templated.appliedTemplate };
    },
    // Sent again on another day, it may be for the next visit.
    changeable: ({ complaint, updatedAt }) => [complaint.trim(), IstanbulTime.ymd(updatedAt)],
    update: async ({ order, ...made }, { complaint }) => {
      const stored = await orders.findOrder(order.id);
      if (stored && ServiceOrder.isClosed(stored)) {
        throw new FasterColleague('Bu kabulün iş emri kapanmış. Yenisi için taslağı silip yeniden başlayın.');
      }
      const edited = { ...order, customerComplaint: complaint.trim() || undefined };
      known ??= [order];
      return { ...made, order: await orders.updateOrder(edited, known) };
    },
  };
}

export const quickIntakeServiceProvider = provider(
  (ref) =>
    new QuickIntakeService(
      ref.watch(customerRepositoryProvider),
      ref.watch(vehicleRepositoryProvider),
      ref.watch(serviceOrderRepositoryProvider),
      ref.watch(globalSearchRepositoryProvider),
      ref.watch(marketplaceRepositoryProvider),
    ),
  { name: 'quickIntakeService' },
);
