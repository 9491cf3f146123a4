import { Vehicle } from '~/domain/entities/Vehicle';
import { intakeFrameProcessorProvider } from '~/features/intake_mode/DefaultIntakeFrameProcessor';
import { GuidedIntake } from '~/features/intake_mode/GuidedIntake';
import { guidedIntakesProvider } from '~/features/intake_mode/guidedIntakesProvider';
import { intakeDamageZones } from '~/features/intake_mode/IntakeDamageZone';
import { IntakeSaveRun } from '~/features/intake_mode/IntakeSaveRun';
import { IntakeSessionController } from '~/features/intake_mode/IntakeSessionController';
import { intakeAt } from '~/features/intake_mode/intakeAt';
import { ordersProvider } from '~/features/providers/orders';
import type { Day } from '../Day';
import type { Errand } from '../Errand';
import type { Wanted } from '../Ledger';
import type { Page } from '../Page';
import { perDay } from '../perDay';

/** A walk round the vehicle of an order, and what the order should have of it. */
interface Round {
  readonly order: { readonly id: string; readonly vehicleId: string };
  readonly damages: Wanted[];
  km?: number;
  /** For whom it lies on the phone. */
  keptFor?: number;
}

/** By the ids of the intakes. */
const roundsOf = perDay(() => new Map<string, Round>());

/** Opens the camera for an order, where an earlier walk may not be over yet. */
async function openCamera(page: Page, order: Round['order']): Promise<{ intake: GuidedIntake; round: Round }> {
  const begin = () =>
    new IntakeSessionController(page.read(intakeFrameProcessorProvider), 'car', {
      knownVehicle: Vehicle.fromJson({ id: order.vehicleId }),
    });
  const intakes = page.read(guidedIntakesProvider.controller);
  const intake = await intakeAt(intakes, GuidedIntake.placeOfOrder(order.id), begin);
  const begun = roundsOf(page.day);
  const round = begun.get(intake.uuid) ?? { order, damages: [] };
  begun.set(intake.uuid, round);
  return { intake, round };
}

const takePhoto = (session: IntakeSessionController, what: string) =>
  session.addShot(URL.createObjectURL(new Blob([what], { type: 'image/jpeg' })));

/** Photographs a part of the vehicle that nobody has photographed today, so that its photo is known by it. */
function photographDamage({ day }: Page, session: IntakeSessionController, { order, damages }: Round): void {
  const today = [...roundsOf(day).values()].filter((round) => round.order.id === order.id);
  const seen = today.flatMap((round) => round.damages.map(({ fields }) => fields.caption));
  const { key, label } = day.dice.pick(intakeDamageZones.filter((zone) => !seen.includes(`Hasar: ${zone.label}`)));
  const caption = `Hasar: ${label}`;
  day.note(`photographs "${caption}" of order ${order.id}`);
  const fields = { caption, category: 'damage', service_order_id: order.id, vehicle_id: order.vehicleId };
  damages.push(day.ledger.want({ table: 'photos', fields }));
  session.confirmZone(takePhoto(session, caption), key);
}

/** The app says that the order has all of it. */
function onSaved({ ledger, world }: Day, { order, damages, km }: Round): void {
  ledger.told(...damages);
  const isFilled = world.intakeChecklists.some(
    ({ service_order_id, answers }) =>
      String(service_order_id) === order.id && JSON.stringify(answers).includes(`"${km}"`),
  );
  if (!isFilled) ledger.report('lost', `order ${order.id} has no checklist with ${km} km`);
}

/** Has it sent until it is there, or leaves the rest to the app. */
async function save(page: Page, { intake, round }: { intake: GuidedIntake; round: Round }): Promise<void> {
  const { day } = page;
  round.km = 80_000 + day.nextNumber();
  intake.session.setKm(round.km);
  day.note(`saves the intake of order ${round.order.id}`);
  const saving = new IntakeSaveRun(page.read(guidedIntakesProvider.controller), { ...intake, order: round.order });
  page.onLeave(() => saving.dispose());
  for (let tries = 1; ; tries++) {
    if (day.dice.chance(0.1) && !day.isCalm) {
      await page.pause(0, 2);
      day.note(saving.cancel() ? 'leaves the rest for later' : 'is too late to leave the rest');
    }
    while (!saving.state.isSaved && !saving.state.failure) await page.pause(0.1, 0.5);
    if (saving.state.isSaved) return onSaved(day, round);
    if (tries === 3) return;
    await page.pause(1, 20);
    await page.goOn();
    void saving.attempt();
  }
}

/** Takes a vehicle in by camera: its photos and its checklist follow to the order, whatever comes between. */
const errand: Errand = {
  path: '/orders',
  weight: 3,

  async play(page) {
    const { day } = page;
    const { id, vehicleId } = await page.choose(ordersProvider());
    const begun = await openCamera(page, { id, vehicleId });
    const { session } = begun.intake;
    for (let photos = day.dice.between(1, 4); photos > 0; photos--) {
      photographDamage(page, session, begun.round);
      if (day.dice.chance(0.1)) session.deleteShot(takePhoto(session, 'the floor'));
      await page.pause(1, 8);
    }
    begun.round.keptFor = day.member;
    if (day.dice.chance(0.2)) return;
    await save(page, begun);
  },

  async finish(openPage, day) {
    const page = await openPage();
    const isKept = ({ keptFor }: Round) => keptFor === day.member;
    for (const [uuid, round] of [...roundsOf(day)].filter(([, round]) => isKept(round))) {
      const intake = page.read(guidedIntakesProvider).find((left) => left.uuid === uuid);
      if (intake) await save(page, { intake, round });
      else onSaved(day, round);
      const gone = round.damages.find(({ row }) => !row);
      if (gone) day.ledger.report('lost', `"${gone.fields.caption}" of order ${round.order.id} was kept, and is gone`);
    }
    page.leave();
  },
};
export default errand;
