import { bumpDataVersionRef } from '~/core/data/dataVersion';
import { snackMessengerProvider } from '~/core/router/SnackMessenger';
import { intakeChecklistRepositoryProvider } from '~/data/providers/intakeChecklistRepositoryProvider';
import { intelligenceRepositoryProvider } from '~/data/providers/intelligenceRepositoryProvider';
import { photoRepositoryProvider } from '~/data/providers/photoRepositoryProvider';
import type { WorkInFlight } from '~/data/WorkInFlight';
import { keptStore } from '~/features/kept/keptStore';
import { memberWork } from '~/features/kept/memberWork';
import { showAppSnack, showSaveSuccess } from '~/ui/showAppSnack';
import { attemptSave } from './attemptSave';
import { intakeFrameProcessorProvider } from './DefaultIntakeFrameProcessor';
import { GuidedIntake } from './GuidedIntake';
import { IntakeModeSaver } from './IntakeModeSaver';
import type { IntakeSessionController } from './IntakeSessionController';

export type GuidedIntakes = WorkInFlight<GuidedIntake, void>;

/** The member's guided intakes: those that go on, and those that are on their way to their order. */
export const guidedIntakesProvider = memberWork<GuidedIntake, void>(
  'guidedIntakes',
  (ref) => {
    const messenger = ref.read(snackMessengerProvider);
    const saver = new IntakeModeSaver(
      ref.read(photoRepositoryProvider),
      ref.read(intakeChecklistRepositoryProvider),
      ref.read(intelligenceRepositoryProvider),
    );
    return {
      store: keptStore(ref, 'guided-intakes', {
        toKept: GuidedIntake.toKept,
        fromKept: (piece) => GuidedIntake.fromKept(piece, ref.read(intakeFrameProcessorProvider)),
      }),
      unsentIn: ({ session }) => ['fotoğraf', session.shots.length],
      send: (intake, note) => attemptSave(saver, intake, note),
      onSent: (_, { session }) => {
        session.dispose();
        bumpDataVersionRef(ref);
        showSaveSuccess({ messenger }, 'Kabul kaydedildi.');
      },
      onFailedUnseen: (_, { attempt, unkept }) => {
        if (attempt?.calledOff.signal.aborted) return;
        const photos = unkept ? 'telefona da kaydedilemedi, uygulamayı kapatmayın' : 'bu telefonda';
        const message = `Kabul kaydedilemedi; fotoğraflar ${photos}. İş emrinin kabul formundan yeniden tamamlayın.`;
        showAppSnack({ messenger }, message, 'error');
      },
    };
  },
  (intakes, ref) => {
    const followed = new WeakSet<IntakeSessionController>();
    intakes.listen((all) => {
      for (const { uuid, session } of all) {
        if (followed.has(session)) continue;
        followed.add(session);
        session.listen(() => {
          const intake = intakes.find(uuid);
          if (intake) void intakes.keep(intake);
        });
      }
    });
    ref.onDispose(() => {
      for (const { session } of intakes.state) session.dispose();
    });
  },
);
