import type { AppContext } from '~/core/router';
import { currentBusinessProvider, currentUserProvider } from '~/features/auth/authControllerProvider';
import { GuidedIntake, type IntakeOrder } from './GuidedIntake';
import { guidedIntakesProvider } from './guidedIntakesProvider';
import { IntakeSaveRun } from './IntakeSaveRun';
import type { IntakeSessionController } from './IntakeSessionController';
import { IntakeSaveDialog } from './presentation/IntakeSaveDialog';

/** Writes the photos and the checklist to the order, and says how far that has come. True once all is there. */
export async function saveIntakeModeToOrder(
  { container, router }: AppContext,
  session: IntakeSessionController,
  order: IntakeOrder,
): Promise<boolean> {
  if (!container.read(currentBusinessProvider) || !container.read(currentUserProvider)) return false;
  const intakes = container.read(guidedIntakesProvider.controller);
  const begun = intakes.state.find((intake) => intake.session === session);
  const uuid = begun?.uuid ?? crypto.randomUUID();
  const run = new IntakeSaveRun(intakes, { uuid, place: GuidedIntake.placeOfOrder(order.id), session, order });
  const isSaved = await router.show<boolean>(<IntakeSaveDialog run={run} />);
  run.dispose();
  return isSaved ?? false;
}

/**
 * Shows how what `handOverToOrder` has sent off is saved. Done at once when that has arrived, or when there was nothing.
 */
export async function showHandOver(context: AppContext, order: IntakeOrder): Promise<void> {
  const place = GuidedIntake.placeOfOrder(order.id);
  const intake = context.container.read(guidedIntakesProvider).find((sent) => sent.place === place);
  if (intake && context.mounted) await saveIntakeModeToOrder(context, intake.session, order);
}
