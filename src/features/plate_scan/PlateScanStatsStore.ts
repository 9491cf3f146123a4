import { platform } from '~/platform';
import { type PlateScanAttempt, PlateScanLog } from './PlateScanLog';

const KEY = 'plate_scan_log_v1';

export const PlateScanStatsStore = {
  /** Never fails: no scan may suffer for its statistics. */
  async add(attempt: PlateScanAttempt): Promise<void> {
    try {
      const log = PlateScanLog.decode(await platform.preferences.text(KEY));
      await platform.preferences.set(KEY, PlateScanLog.encode(PlateScanLog.add(log, attempt)));
    } catch {
      // Then this attempt is missing.
    }
  },
};
