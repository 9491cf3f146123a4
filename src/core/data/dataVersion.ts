import {
  type Container,
  type FutureProvider,
  type Provider,
  type StateController,
  stateProvider,
} from '~/core/container';
import type { AppContext } from '~/core/router';

/** Rises by one after every write. Whatever shows server data watches it and loads anew. */
export const dataVersionProvider = stateProvider(() => 0, { name: 'dataVersion', autoDispose: false });

/**
 * Rises by one when somebody comes back to the app, and with each new day: see `reloadAfterAbsence`. For what no write
 * on other pages changes, but a colleague may have changed meanwhile.
 */
export const absencesProvider = stateProvider(() => 0, { name: 'absences', autoDispose: false });

let rootController: StateController<number> | undefined;

/** The counter as the root of the app holds it, for writes that end after their screen has closed. */
export function setRootDataVersionController(controller: StateController<number> | undefined): void {
  rootController = controller;
}

/** Call it after every successful write, whether or not the screen that wrote is still there. */
export function bumpDataVersion(context: AppContext): void {
  const controller = context.mounted ? context.container.read(dataVersionProvider.controller) : rootController;
  if (controller) controller.state++;
}

/** The version to which the last failed write has led. */
const failedVersionProvider = stateProvider<number | undefined>(() => undefined, {
  name: 'failedVersion',
  autoDispose: false,
});

/** After a write that has failed: nobody knows what has become of it. */
export function reloadAfterFailure(context: AppContext): void {
  bumpDataVersion(context);
  context.container.read(failedVersionProvider.controller).state = context.container.read(dataVersionProvider);
}

/** Whether all that loads anew does so after a failed write: that the line is down has been told with that one. */
export const isReloadAfterFailure = (container: Container): boolean =>
  container.read(failedVersionProvider) === container.read(dataVersionProvider);

/** For whoever pulls a page down: everything loads anew, and it is over once `source` has. */
export function reloadData<T>(context: AppContext, source: FutureProvider<T>): Promise<T> {
  bumpDataVersion(context);
  return context.container.read(source.future);
}

/** `bumpDataVersion` for a controller or a service that lives in the container. */
export function bumpDataVersionRef(ref: { read<T>(provider: Provider<T>): T }): void {
  ref.read(dataVersionProvider.controller).state++;
}

/** Others have gone on working meanwhile: that counts like a write of theirs. */
export function reloadAfterAbsence(container: Container): void {
  bumpDataVersionRef(container);
  container.read(absencesProvider.controller).state++;
}
