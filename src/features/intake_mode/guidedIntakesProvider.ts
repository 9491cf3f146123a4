import { bumpDataVersionRef } from '~/core/data/dataVersion';
import { snackMessengerProvider } from '~/core/router/SnackMessenger';
import { attempt } from '~/core/utils/attempt';
import { intakeChecklistRepositoryProvider } from '~/data/providers/intakeChecklistRepositoryProvider';
import { intelligenceRepositoryProvider } from '~/data/providers/intelligenceRepositoryProvider';
import { photoRepositoryProvider } from '~/data/providers/photoRepositoryProvider';
import type { WorkInFlight } from '~/data/WorkInFlight';
import { memberProvider } from '~/features/auth/authControllerProvider';
import { memberWork } from '~/features/kept/memberWork';
import { showAppSnack, showSaveSuccess } from '~/ui/showAppSnack';
import { attemptSave } from './attemptSave';
import { intakeFrameProcessorProvider } from './DefaultIntakeFrameProcessor';
import { GuidedIntake } from './GuidedIntake';
import { IntakeModeSaver } from './IntakeModeSaver';
import type { IntakeSessionController } from './IntakeSessionController';
import { keptIntakesProvider } from './keptIntakesProvider';

export type GuidedIntakes = WorkInFlight<GuidedIntake, void>;

/** The member's guided intakes: those that go on, and those that are on their way to their order. */
export const guidedIntakesProvider = memberWork<GuidedIntake, void>(
  'guidedIntakes',
  (ref) => {
    const member = ref.read(memberProvider);
    const kept = ref.read(keptIntakesProvider);
    const messenger = ref.read(snackMessengerProvider);
    const saver = new IntakeModeSaver(
      ref.read(photoRepositoryProvider),
      ref.read(intakeChecklistRepositoryProvider),
      ref.read(intelligenceRepositoryProvider),
    );
    return {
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
