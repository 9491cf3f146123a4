/*
 * Keeps the signed-in member's intakes and sends them through the quick intake service. Drafts are
 * loaded from and saved to the draft store, and progress is noted after each step, so a failed
 * send can go on from where it stopped. Once an order is open, its photos are handed over to it,
 * the data version is bumped and a message is shown. Failures are thrown on to the caller, and
 * reported here only when no screen shows them.
 */
import { bumpDataVersionRef } from '~/core/data/dataVersion';
import { isRefusal } from '~/core/data/outcome';
import { snackMessengerProvider } from '~/core/router/SnackMessenger';
import type { WorkInFlight } from '~/data/WorkInFlight';
import { AppliedTemplate } from '~/domain/entities/AppliedTemplate';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { guidedIntakesProvider } from '~/features/intake_mode/guidedIntakesProvider';
import { handOverToOrder } from '~/features/intake_mode/handOverToOrder';
import { memberWork } from '~/features/kept/memberWork';
import { orderTemplatesProvider } from '~/features/providers/workTools';
import { showAppSnack, showSaveSuccess } from '~/ui/showAppSnack';
import { IntakeDraft } from './IntakeDraft';
import { intakeDraftStoreProvider } from './IntakeDraftStore';
import { unseenFailureText } from './intakeFailureText';
import { type QuickIntakeResult, quickIntakeServiceProvider } from './QuickIntakeService';
import { recentlyOpenedOrderIdProvider } from './recentlyOpenedOrderIdProvider';

export type Intakes = WorkInFlight<IntakeDraft, QuickIntakeResult>;

/** The member's intakes, the latest last: those that wait to be sent, and those that are on their way. */
export const intakesProvider = memberWork<IntakeDraft, QuickIntakeResult>('intakes', (ref) => {
  const { business, user } = ref.read(authControllerProvider);
  const drafts = ref.read(intakeDraftStoreProvider);
  const messenger = ref.read(snackMessengerProvider);
  return {
    store: {
      // Without a business and a user there is nobody to load drafts for, so the list is empty.
      load: async () => (business && user ? drafts.load(business.id, user.id) : []),
      save: (draft) => drafts.save(draft),
      delete: (draft) => drafts.delete(draft),
    },
    // An overtaken draft counts as 0 unsent, since its order exists already.
    unsentIn: (draft) => ['araç kabulü', IntakeDraft.hasContent(draft) && !draft.overtakenBy ? 1 : 0],
    send: async (begun, note, watcher) => {
      // The latest draft that sendDraft has noted. When it throws there is no result to read, so
      // this is the only trace of how far it came.
      let reached = begun;
      const proceed = (draft: IntakeDraft) => {
        reached = draft;
        return note(draft);
      };
      try {
        const opened = await ref.read(quickIntakeServiceProvider).sendDraft(begun, proceed);
        const order = { id: opened.order.id, vehicleId: opened.vehicle.id };
        // Awaited inside the try, so a handover that fails makes the whole send fail and passes
        // through the catch below.
        await handOverToOrder(ref.read(guidedIntakesProvider.controller), begun.photoPlace, order, watcher);
        return opened;
      } catch (error) {
        // The chosen template may have been deleted.
        if (isRefusal(error)) ref.container.invalidate(orderTemplatesProvider);
        // The next step differs only if some step was completed before the failure. The server
        // then holds new records, and what is shown of its data must be read anew.
        if (IntakeDraft.nextStep(reached) !== IntakeDraft.nextStep(begun)) bumpDataVersionRef(ref);
        // Thrown on, so that the intake isn't taken for sent.
        throw error;
      }
    },
    // If a template was applied, its lines follow the plate in the message, each on a line of its
    // own.
    onSent: ({ vehicle, order, appliedTemplate }) => {
      bumpDataVersionRef(ref);
      ref.read(recentlyOpenedOrderIdProvider.controller).state = order.id;
      const lines = appliedTemplate ? AppliedTemplate.lines(appliedTemplate) : [];
      showSaveSuccess({ messenger }, [`İş emri açıldı: ${vehicle.plateDisplay}`, ...lines].join('\n'));
    },
    onFailedUnseen: (error, draft) => showAppSnack({ messenger }, unseenFailureText(error, draft), 'error'),
  };
});
