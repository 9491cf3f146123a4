import type { AppContext } from '~/core/router';
import { Vehicle } from '~/domain/entities/Vehicle';
import { vehicleProvider } from '~/features/providers/vehicles';
import { platform } from '~/platform';
import { intakeFrameProcessorProvider } from './DefaultIntakeFrameProcessor';
import { GuidedIntake, type IntakeOrder } from './GuidedIntake';
import { guidedIntakesProvider } from './guidedIntakesProvider';
import { IntakeSessionController } from './IntakeSessionController';
import { giveUpIntake, intakeAt } from './intakeAt';
import { LiveIntakeCamera } from './LiveIntakeCamera';
import { IntakeModeCameraScreen } from './presentation/IntakeModeCameraScreen';
import type { SummaryOptions } from './presentation/IntakeModeSummaryScreen';
import { saveIntakeModeToOrder } from './saveIntakeModeToOrder';

interface IntakeModeOptions extends SummaryOptions {
  /** Whether leaving gives up the photos, which has to be confirmed. */
  readonly confirmDiscardOnClose?: boolean;
}

/** The one way to take in a vehicle by camera. */
export const IntakeModeFlow = {
  /** Opens the camera. True once the intake is complete; false when the user has given it up. */
  async open(
    { router }: AppContext,
    session: IntakeSessionController,
    { confirmDiscardOnClose = false, ...summary }: IntakeModeOptions,
  ): Promise<boolean | undefined> {
    const camera = new LiveIntakeCamera();
    void camera.start();
    // They load while the user takes aim, and stay from one photo to the next.
    const readers = [platform.openTextRecognizer('everything'), platform.openFaceDetector()];
    session.readOn();
    const isComplete = await router.pushPage<boolean>(
      <IntakeModeCameraScreen
        session={session}
        camera={camera}
        confirmDiscardOnClose={confirmDiscardOnClose}
        {...summary}
      />,
    );
    camera.dispose();
    for (const reader of readers) reader.close();
    return isComplete;
  },

  /**
   * Fills the checklist of an order by camera, and saves it there. Only the user gives up photos: whatever else closes
   * the camera, the next call goes on where it was.
   */
  async openForOrder(context: AppContext, order: IntakeOrder): Promise<boolean> {
    const { container } = context;
    const intakes = container.read(guidedIntakesProvider.controller);
    const vehicle = container.read(vehicleProvider(order.vehicleId).future);
    // The camera doesn't wait for it: that the workshop knows it is enough to begin.
    const knownVehicle = Vehicle.fromJson({ id: order.vehicleId });
    const begin = () =>
      new IntakeSessionController(container.read(intakeFrameProcessorProvider), knownVehicle.vehicleKind, {
        knownVehicle,
      });
    const intake = await intakeAt(intakes, GuidedIntake.placeOfOrder(order.id), begin);
    vehicle.then(
      (found) => found && intake.session.completeVehicle(found),
      () => {},
    );
    if (!context.mounted) return false;
    const isSaved = await IntakeModeFlow.open(context, intake.session, {
      confirmDiscardOnClose: true,
      onSave: (summary) => saveIntakeModeToOrder(summary, intake.session, order),
    });
    if (isSaved === false || intake.session.isEmpty) giveUpIntake(intakes, intake);
    return isSaved ?? false;
  },
};
