import type { GuidedIntake } from './GuidedIntake';
import type { GuidedIntakes } from './guidedIntakesProvider';
import type { IntakeSessionController } from './IntakeSessionController';

/** Goes on with the intake that was begun at this place, or begins it. */
export async function intakeAt(
  intakes: GuidedIntakes,
  place: string,
  begin: () => IntakeSessionController,
): Promise<GuidedIntake> {
  await intakes.loaded;
  const begun = intakes.state.findLast((intake) => intake.place === place && !intake.sending);
  if (begun) return begun;
  const intake = { uuid: crypto.randomUUID(), place, session: begin() };
  void intakes.keep(intake);
  return intake;
}

/** Deletes all that was gathered. */
export function giveUpIntake(intakes: GuidedIntakes, intake: GuidedIntake): void {
  intakes.drop(intake);
  intake.session.dispose();
}
