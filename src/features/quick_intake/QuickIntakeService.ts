import { provider } from '~/core/container';
import { PlateFormatter } from '~/core/plate/PlateFormatter';
import { AppClock } from '~/core/utils/AppClock';
import { MessageError } from '~/core/utils/errors';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { parseInteger } from '~/core/utils/json';
import { customerRepositoryProvider } from '~/data/providers/customerRepositoryProvider';
import { serviceOrderRepositoryProvider } from '~/data/providers/serviceOrderRepositoryProvider';
import { vehicleRepositoryProvider } from '~/data/providers/vehicleRepositoryProvider';
import type { Customer } from '~/domain/entities/Customer';
import type { ServiceOrder } from '~/domain/entities/ServiceOrder';
import type { Vehicle } from '~/domain/entities/Vehicle';
import type { CustomerRepository } from '~/domain/repositories/CustomerRepository';
import type { ServiceOrderRepository } from '~/domain/repositories/ServiceOrderRepository';
import type { VehicleRepository } from '~/domain/repositories/VehicleRepository';
import { checkPhone } from './checkPhone';
import { IntakeDraft } from './IntakeDraft';
import { IntakeMetrics } from './IntakeMetrics';

const OLDEST_YEAR = 1950;

/** A registered vehicle with its owner, if it has one. */
export interface KnownVehicle {
  readonly vehicle: Vehicle;
  readonly customer?: Customer;
}

export interface QuickIntakeResult {
  readonly vehicle: Vehicle;
  readonly order: ServiceOrder;
}

interface SendOptions {
  /** What the plate stands for. */
  readonly known?: KnownVehicle;
  /** Whom the phone number belongs to. */
  readonly matched?: Customer;
  readonly metrics?: IntakeMetrics;
  /** Hears of the draft each time that the server has one more of its records. */
  readonly onProgress: (draft: IntakeDraft) => void;
}

/** Makes one service order of an intake, and the customer and the vehicle before it where they are new. */
export class QuickIntakeService {
  readonly #customers: CustomerRepository;
  readonly #vehicles: VehicleRepository;
  readonly #orders: ServiceOrderRepository;

  constructor(customers: CustomerRepository, vehicles: VehicleRepository, orders: ServiceOrderRepository) {
    this.#customers = customers;
    this.#vehicles = vehicles;
    this.#orders = orders;
  }

  /** Fails when the server can't be asked. */
  async lookup(plate: string): Promise<KnownVehicle | undefined> {
    if (!PlateFormatter.isPlausible(plate)) return undefined;
    const vehicle = await this.#vehicles.findByPlate(PlateFormatter.normalize(plate));
    return vehicle && { vehicle, customer: await this.#customers.getCustomer(vehicle.customerId) };
  }

  /**
   * Goes on where an earlier attempt has stopped. Each step sends the same as the last time, under the same key, so that
   * the server makes nothing twice.
   */
  async sendDraft(
    draft: IntakeDraft,
    { known, matched, metrics, onProgress }: SendOptions,
  ): Promise<QuickIntakeResult> {
    if (known && !draft.customerId) {
      const { vehicle } = known;
      const owner = known.customer ?? (await this.#customers.getCustomer(vehicle.customerId));
      return { vehicle, order: await this.#createOrder(draft, vehicle, owner, metrics) };
    }

    let sent = draft;
    const proceed = (made: Partial<IntakeDraft>) => {
      sent = IntakeDraft.copyWith(sent, made);
      onProgress(sent);
    };
    if (!sent.customerId) {
      const { id, fullName, phone } = matched ?? (await this.#createCustomer(draft));
      proceed({ customerId: id, name: fullName, phone });
    }
    let vehicle = vehicleOf(sent);
    if (!sent.vehicleId) {
      vehicle = await this.#vehicles.createVehicle(vehicle, { idempotencyKey: IntakeDraft.keyFor(draft, 'vehicle') });
      proceed({ vehicleId: vehicle.id });
    }
    const owner = { fullName: sent.name, phone: sent.phone };
    return { vehicle, order: await this.#createOrder(sent, vehicle, owner, metrics) };
  }

  async #createCustomer(draft: IntakeDraft): Promise<Customer> {
    const { uuid, businessId, name, phone, email, kvkk } = draft;
    const problem = checkPhone(phone);
    if (problem) throw new MessageError(problem);
    const customer: Customer = {
      id: `c-${uuid}`,
      businessId,
      fullName: QuickIntakeService.fallbackName(name, phone, plateOf(draft)),
      phone,
      email: email || undefined,
      kvkkConsent: kvkk,
      marketingConsent: false,
    };
    return this.#customers.createCustomer(customer, { idempotencyKey: IntakeDraft.keyFor(draft, 'customer') });
  }

  #createOrder(
    draft: IntakeDraft,
    vehicle: Vehicle,
    owner: Pick<Customer, 'fullName' | 'phone'> | undefined,
    metrics: IntakeMetrics | undefined,
  ): Promise<ServiceOrder> {
    const name = owner?.fullName.trim() || undefined;
    const phone = owner?.phone.trim() || undefined;
    const order: ServiceOrder = {
      id: `o-${AppClock.now().epochNanoseconds / 1_000n}`,
      businessId: draft.businessId,
      vehicleId: vehicle.id,
      customerId: vehicle.customerId,
      broughtByName: name,
      broughtByPhone: phone,
      ownerName: name,
      ownerPhone: phone,
      intakeAt: draft.intakeAt,
      status: 'received',
      customerComplaint: draft.complaint.trim() || undefined,
      laborAmount: 0,
      partsAmount: 0,
      discountAmount: 0,
      paidAmount: 0,
      paymentStatus: 'unpaid',
      sharedHistoryExcluded: false,
      sharedHistoryPool: 'joins',
      photoConsent: false,
      boardHidden: false,
    };
    return this.#orders.createOrder(order, {
      appointmentRequestId: draft.appointmentRequestId,
      idempotencyKey: IntakeDraft.keyFor(draft, 'order'),
      intakeMetrics: metrics && IntakeMetrics.toHeader(metrics),
    });
  }

  /** None for a year in which no such vehicle can have been built. */
  static yearOf(text: string): number | undefined {
    const year = parseInteger(text.trim());
    return year && year >= OLDEST_YEAR && year <= IstanbulTime.today().year + 1 ? year : undefined;
  }

  /** What to call a customer who gave no name. */
  static fallbackName(name: string, phone: string, plate: string): string {
    return name || phone || (plate ? `Müşteri · ${plate}` : 'Müşteri');
  }
}

const plateOf = ({ plate, plateCountry }: IntakeDraft) => PlateFormatter.displayFor(plate, plateCountry);

const vehicleOf = (draft: IntakeDraft): Vehicle => ({
  id: draft.vehicleId ?? `v-${draft.uuid}`,
  businessId: draft.businessId,
  plateDisplay: plateOf(draft),
  plateNormalized: PlateFormatter.normalize(draft.plate),
  plateCountry: draft.plateCountry,
  brand: draft.brand.trim(),
  model: draft.model.trim(),
  year: QuickIntakeService.yearOf(draft.year),
  color: draft.color.trim() || undefined,
  customerId: draft.customerId ?? '',
  vehicleKind: draft.vehicleKind ?? 'car',
  recognitionId: draft.recognitionId,
});

export const quickIntakeServiceProvider = provider(
  (ref) =>
    new QuickIntakeService(
      ref.watch(customerRepositoryProvider),
      ref.watch(vehicleRepositoryProvider),
      ref.watch(serviceOrderRepositoryProvider),
    ),
  { name: 'quickIntakeService' },
);
