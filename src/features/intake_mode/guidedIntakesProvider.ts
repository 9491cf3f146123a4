import { controllerProvider } from '~/core/container';
import { bumpDataVersionRef } from '~/core/data/dataVersion';
import { WorkInFlight } from '~/core/data/WorkInFlight';
import { attempt } from '~/core/utils/attempt';
import { snackMessengerProvider } from '~/core/widgets/SnackMessenger';
import { showAppSnack, showSaveSuccess } from '~/core/widgets/showAppSnack';
import { intakeChecklistRepositoryProvider } from '~/data/providers/intakeChecklistRepositoryProvider';
import { intelligenceRepositoryProvider } from '~/data/providers/intelligenceRepositoryProvider';
import { photoRepositoryProvider } from '~/data/providers/photoRepositoryProvider';
import { AuthState } from '~/features/auth/AuthState';
import { authControllerProvider, memberProvider } from '~/features/auth/authControllerProvider';
import { intakeFrameProcessorProvider } from './DefaultIntakeFrameProcessor';
import { GuidedIntake } from './GuidedIntake';
import { IntakeModeSaver } from './IntakeModeSaver';
import type { IntakeSessionController } from './IntakeSessionController';
import { keptIntakesProvider } from './KeptIntakes';
import { sendIntake } from './sendIntake';

export type GuidedIntakes = WorkInFlight<GuidedIntake, void>;

/** The member's guided intakes: those that go on, and those that are on their way to their order. */
export const guidedIntakesProvider = controllerProvider(
  (ref) => {
    const member = ref.watch(memberProvider);
    const kept = ref.read(keptIntakesProvider);
    const messenger = ref.read(snackMessengerProvider);
    const saver = new IntakeModeSaver(
      ref.read(photoRepositoryProvider),
      ref.read(intakeChecklistRepositoryProvider),
      ref.read(intelligenceRepositoryProvider),
    );
    const intakes: GuidedIntakes = new WorkInFlight({
      store: {
        load: async () => {
          const left = member && (await attempt(() => kept.load(member), '[GuidedIntakes] okunamadı: '));
          return (left || []).map((intake) => GuidedIntake.fromKept(intake, ref.read(intakeFrameProcessorProvider)));
        },
        save: async (intake) => {
          if (!member) return;
          if (intake.session.isEmpty) await kept.delete(member, intake.uuid);
          else await kept.save(member, GuidedIntake.toKept(intake));
        },
        delete: async ({ uuid }) => {
          if (member) await kept.delete(member, uuid);
        },
      },
      send: (intake, note) => sendIntake(saver, intake, note),
      onSent: (_, { session }) => {
        session.dispose();
        bumpDataVersionRef(ref);
        showSaveSuccess({ messenger }, 'Kabul kaydedildi.');
      },
      onFailedUnseen: (_, { signal }) => {
        if (signal?.aborted) return;
        const message = 'Kabul kaydedilemedi; fotoğraflar bu telefonda. İş emrinin kabul formundan yeniden tamamlayın.';
        showAppSnack({ messenger }, message, 'error');
      },
    });
    const followed = new WeakSet<IntakeSessionController>();
    intakes.listen((all) => {
      for (const { uuid, session } of all) {
        if (followed.has(session)) continue;
        followed.add(session);
        session.listen(() => {
          const intake = intakes.find(uuid);
          if (intake) intakes.keep(intake);
        });
      }
    });
    // At once, so that nothing goes on in the name of the next.
    ref.listen(memberProvider, () => {
      for (const { session } of intakes.state) session.dispose();
      intakes.dispose();
    });
    ref.listen(authControllerProvider, (isBack) => isBack && intakes.storeAgain(), { select: AuthState.isSignedIn });
    return intakes;
  },
  { name: 'guidedIntakes' },
);
