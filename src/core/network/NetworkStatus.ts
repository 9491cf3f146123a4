import { StateController } from '../container';

let checking = false;

/** Whether the backend is out of reach. It drives the banner and the probe; no request is ever held back by it. */
export const NetworkStatus = {
  offline: new StateController(false),

  /** Asks the backend for a sign of life; the outcome reaches `offline` like that of any request. */
  probe: undefined as (() => Promise<unknown>) | undefined,

  /** Runs the probe when there is something to find out. */
  async check(): Promise<void> {
    if (!NetworkStatus.probe || checking || !NetworkStatus.offline.state) return;
    checking = true;
    try {
      await NetworkStatus.probe();
    } catch {
      // The interceptor has taken note; the next check tries again.
    } finally {
      checking = false;
    }
  },
};
