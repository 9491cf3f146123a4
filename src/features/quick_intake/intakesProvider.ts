import { type ControllerProvider, controllerProvider } from '~/core/container';
import { bumpDataVersionRef } from '~/core/data/dataVersion';
import { WorkInFlight } from '~/core/data/WorkInFlight';
import { snackMessengerProvider } from '~/core/widgets/SnackMessenger';
import { showAppSnack, showSaveSuccess } from '~/core/widgets/showAppSnack';
import { AuthState } from '~/features/auth/AuthState';
import { authControllerProvider, memberProvider } from '~/features/auth/authControllerProvider';
import { IntakeDraft } from './IntakeDraft';
import { intakeDraftStoreProvider } from './IntakeDraftStore';
import { unseenFailureText } from './intakeFailureText';
import { type QuickIntakeResult, quickIntakeServiceProvider } from './QuickIntakeService';
import { recentlyOpenedOrderIdProvider } from './recentlyOpenedOrderIdProvider';

export type Intakes = WorkInFlight<IntakeDraft, QuickIntakeResult>;

/** The member's intakes, the latest last: those that wait to be sent, and those that are on their way. */
export const intakesProvider: ControllerProvider<Intakes> = controllerProvider(
  (ref) => {
    ref.watch(memberProvider);
    const { business, user } = ref.read(authControllerProvider);
    const drafts = ref.read(intakeDraftStoreProvider);
    const messenger = ref.read(snackMessengerProvider);
    const intakes: Intakes = new WorkInFlight({
      store: {
        load: async () => (business && user ? drafts.load(business.id, user.id) : []),
        save: (draft) => drafts.save(draft),
        delete: (draft) => drafts.delete(draft),
      },
      send: async (begun, note) => {
        let reached = begun;
        const proceed = (draft: IntakeDraft) => {
          reached = draft;
          return note(draft);
        };
        try {
          return await ref.read(quickIntakeServiceProvider).sendDraft(begun, proceed);
        } catch (error) {
          if (IntakeDraft.nextStep(reached) !== IntakeDraft.nextStep(begun)) bumpDataVersionRef(ref);
          throw error;
        }
      },
      onSent: ({ vehicle, order }) => {
        bumpDataVersionRef(ref);
        ref.read(recentlyOpenedOrderIdProvider.controller).state = order.id;
        showSaveSuccess({ messenger }, `İş emri açıldı: ${vehicle.plateDisplay}`);
      },
      onFailedUnseen: (error, draft) => showAppSnack({ messenger }, unseenFailureText(error, draft), 'error'),
    });
    // At once, so that nothing goes on in the name of the next; who comes back finds what the phone has kept.
    ref.listen(memberProvider, () => {
      intakes.dispose();
      ref.container.invalidate(intakesProvider);
    });
    ref.listen(authControllerProvider, (isBack) => isBack && intakes.storeAgain(), { select: AuthState.isSignedIn });
    return intakes;
  },
  { name: 'intakes' },
);
