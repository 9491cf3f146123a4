/*
 * Writes the dashboard's counts to the tile on the home screen and turns taps on it into routes.
 * Publishing and clearing share one writer and differ in whether the payload has counts. Both,
 * like the listening, run inside `attempt`, so a tile that fails does not make the caller fail.
 */
import { attempt } from '~/core/utils/attempt';
import { errorType } from '~/core/utils/errors';
import { debugLog } from '~/core/utils/log';
import type { DashboardCounts } from '~/domain/entities/MobileSummary';
import { platform } from '~/platform';
import { homeWidgetPayload } from './homeWidgetPayload';
import { homeWidgetRoute } from './homeWidgetRoute';

/** Feeds the tile on the phone's home screen, and hears of taps on it. */
export class HomeWidgetPublisher {
  #listening = false;

  async publish(counts: DashboardCounts, time: Temporal.Instant): Promise<void> {
    await attempt(() => this.#write(homeWidgetPayload(counts, time)), '[HomeWidget] yazılamadı: ');
  }

  async clear(): Promise<void> {
    await attempt(() => this.#write(homeWidgetPayload()), '[HomeWidget] temizlenemedi: ');
  }

  async #write(payload: ReturnType<typeof homeWidgetPayload>): Promise<void> {
    // Undefined values are passed on too, so clearing overwrites the earlier counts. The redraw
    // waits for the last save; if one rejects, it is skipped.
    for (const [key, value] of Object.entries(payload)) await platform.homeTile.save(key, value);
    await platform.homeTile.redraw('RaveloGlanceWidget');
  }

  /** Passes on the page behind each tap, and behind the one that launched the app. */
  async listenClicks(onRoute: (route: string) => void): Promise<void> {
    const tapped = (uri: string) => {
      const route = homeWidgetRoute(uri);
      if (route) onRoute(route);
    };
    const failed = (error: unknown) => debugLog(`[HomeWidget] dokunuş akışı: ${errorType(error)}`);
    const listen = async () => {
      // The flag is set after `onTap` has resolved, so a failed registration can be tried again,
      // while a later call does not register twice.
      if (!this.#listening) await platform.homeTile.onTap(tapped, failed);
      this.#listening = true;
      const launchUri = await platform.homeTile.launchUri();
      if (launchUri) tapped(launchUri);
    };
    await attempt(listen, '[HomeWidget] dokunuş dinlenemedi: ');
  }
}
