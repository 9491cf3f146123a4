import type { Watcher } from '~/data/WorkInFlight';
import { GuidedIntake, type IntakeOrder } from './GuidedIntake';
import type { GuidedIntakes } from './guidedIntakesProvider';

/**
 * What was photographed at this place before there was an order follows to it now. It is on its way once this is done,
 * whether or not a page is there to show it by `showHandOver`.
 */
export async function handOverToOrder(
  intakes: GuidedIntakes,
  place: string,
  order: IntakeOrder,
  watcher: Watcher,
): Promise<void> {
  await intakes.loaded;
  const gathered = intakes.state.filter((begun) => begun.place === place && !begun.session.isEmpty);
  for (const begun of gathered) {
    const attempt = { calledOff: new AbortController() };
    const intake = { ...begun, place: GuidedIntake.placeOfOrder(order.id), order, attempt };
    // From here on its photos are found with the order, whatever happens to the app.
    await intakes.keep(intake);
    intakes.send(intake, watcher).catch(() => {});
  }
}
