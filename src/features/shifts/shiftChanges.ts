import type { Container } from '~/core/container';
import { shiftRepositoryProvider } from '~/data/providers/shiftRepositoryProvider';
import { MyShiftStatus } from '~/domain/entities/MyShiftStatus';
import { myShiftStatusProvider } from './shiftProviders';

export function startShift(container: Container): Promise<void> {
  return change(container, true, () => container.read(shiftRepositoryProvider).startShift());
}

export function endShift(container: Container): Promise<void> {
  return change(container, false, () => container.read(shiftRepositoryProvider).endShift());
}

/** The reply to an earlier attempt may have been lost, and the server then refuses the next: what counts is how it is now. */
async function change(container: Container, toOpen: boolean, send: () => Promise<unknown>): Promise<void> {
  try {
    await send();
  } catch (error) {
    const status = await container.refresh(myShiftStatusProvider).catch(() => undefined);
    if (!status || MyShiftStatus.hasOpenShift(status) !== toOpen) throw error;
  }
}
