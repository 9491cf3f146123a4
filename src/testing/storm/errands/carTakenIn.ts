/*
 * Takes cars in on a page that may still hold the draft of an earlier one, and follows what the
 * app says about each. `play` types and sends a car up to four times, and may leave, change the
 * complaint or clear the plate in between. `reads` picks up messages that arrive apart from the
 * page. `finish` sends whatever is still waiting and then looks for cars that were kept on the
 * phone but never reached the server. The cars and their `keptAfter` marks, which live on the day,
 * tie these steps together.
 */
import { PlateFormatter } from '~/core/plate/PlateFormatter';
import type { Car } from '../Car';
import type { Day } from '../Day';
import type { Errand } from '../Errand';
import { IntakePage } from '../IntakePage';
import { nextCar } from '../nextCar';
import type { Page } from '../Page';
import { registerElsewhere } from '../registerElsewhere';

/**
 * Both plates are normalized, since the page may write one differently from the car's own record.
 */
const carShown = ({ cars }: Day, { plate }: IntakePage) =>
  cars.find((car) => PlateFormatter.normalize(car.plate) === PlateFormatter.normalize(plate));

/** What the app tells of a car that it could not send. */
function hearOf(car: Car, words: string, { signIns }: Day): void {
  // These words mean that the phone holds the car. The mark is the present `signIns`, and `finish`
  // asks only for cars whose mark equals it at the end: one kept at 2 is not missed once it is 3.
  if (/telefonda|kaydedildi/.test(words)) car.keptAfter = signIns;
}

/** Another car may take its place then, unless the server has a part of it. */
function letGo(car: Car): void {
  if (!car.others.some(({ row }) => row)) car.keptAfter = undefined;
}

/** Goes on with the car that the page shows, or makes room for the next. */
function chooseCar(page: Page, intake: IntakePage): Car {
  const { day } = page;
  const left = carShown(day, intake);
  if (left) day.note(`finds ${left.plate} there`);
  if (left && left.member !== day.member) day.ledger.report('mixed', `${left.plate} is shown to somebody else`);
  if (left && day.dice.chance(0.5)) return left;
  if (left) letGo(left);
  // A locked draft has to be deleted before another car can be typed. An unlocked one mostly
  // stays, and the next car is typed over it.
  if (intake.plate && (intake.isLocked || day.dice.chance(0.3))) {
    day.note('deletes the draft');
    intake.deleteDraft();
    // Unlike `letGo`, this holds even if the server has a part of the car: the draft is gone on
    // purpose, so `finish` must not miss it.
    if (left) left.keptAfter = undefined;
  }
  return nextCar(page);
}

async function send({ day, context }: Page, intake: IntakePage, car: Car): Promise<void> {
  day.note(`sends ${car.plate}`);
  // One time in five both calls start before either is awaited, like a button pressed twice.
  await Promise.all(day.dice.chance(0.2) ? [intake.send(), intake.send()] : [intake.send()]);
  // Nobody sees what stands on a page that was left.
  if (car.order.isTold || !context.mounted) return;
  day.note(`reads "${intake.notice}"`);
  hearOf(car, intake.notice, day);
}

/** Takes a car in, on a page that may still show the last one. */
const errand: Errand = {
  path: '/intake',
  weight: 6,

  async play(page) {
    const { day } = page;
    const { dice, ledger } = day;
    const asked = dice.chance(0.2) ? nextCar(page) : undefined;
    const intake = new IntakePage(page, asked?.plate);
    await intake.ready();
    // Opened for a certain plate, the page must show that car, even if another draft was waiting.
    if (asked && carShown(day, intake) !== asked)
      ledger.report('mixed', `${asked.plate} was asked for, not ${intake.plate}`);
    const car = asked ?? chooseCar(page, intake);
    for (let tries = 1; tries <= 4; tries++) {
      day.note(`types ${car.plate}, ${car.phone ?? car.name ?? ''}, ${car.complaint}`);
      await intake.fillIn(car);
      if (dice.chance(0.05)) registerElsewhere(page, car);
      // Not awaited yet, so that the member can leave up to the middle of sending.
      const sent = send(page, intake, car);
      if (dice.chance(0.25)) {
        await page.pause(0, 3);
        return page.leave();
      }
      await sent;
      if (car.order.isTold) return;
      await page.pause(1, 10);
      await page.goOn();
      if (dice.chance(0.2)) return page.leave();
      if (dice.chance(0.2)) {
        car.complaint += ' Fren de.';
        // The ledger has to expect the longer complaint before the next try sends it.
        ledger.change(car.order, { customer_complaint: car.complaint });
      }
      if (dice.chance(0.2)) {
        day.note('clears the plate');
        intake.typePlate('');
        letGo(car);
      }
    }
  },

  reads(words, day) {
    const { cars, ledger } = day;
    const failed = cars.find(({ plate }) => words.startsWith(`${plate}: `));
    if (failed) hearOf(failed, words, day);
    // What became of the template follows below.
    const [opened] = words.split('\n');
    // Only the first line counts, and it has to match as a whole, so that no plate is taken for a
    // longer one that begins alike.
    const car = cars.find(({ plate }) => opened === `İş emri açıldı: ${plate}`);
    if (car) ledger.told(car.order, ...car.others);
  },

  /** Whatever the app has kept can be sent now. */
  async finish(openPage, day) {
    const { cars, ledger } = day;
    // Each round opens a new page and deletes its draft at the end, so the next waiting car can
    // come up. An empty plate ends the loop.
    for (let page = await openPage(); ; page = await openPage()) {
      const intake = new IntakePage(page);
      await intake.ready();
      intake.openWaiting();
      if (!intake.plate) break;
      const car = carShown(day, intake);
      for (let tries = 1; car && !car.order.isTold && tries <= 3; tries++) {
        await intake.fillIn(car);
        await send(page, intake, car);
      }
      // A car that three tries could not send ends the whole check here, with its draft left in
      // place.
      if (car && !car.order.isTold) return ledger.report('lost', `${car.plate} can't be sent: ${intake.notice}`);
      intake.deleteDraft();
      page.leave();
    }
    const gone = cars.find(({ keptAfter, order }) => keptAfter === day.signIns && !order.row);
    if (gone) ledger.report('lost', `${gone.plate} was kept on the phone and is gone`);
  },
};
export default errand;
