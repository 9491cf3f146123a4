import wifiOff from 'icon:wifi_off';
import { type ReactNode, useEffect } from 'react';
import { useContainer, useController } from '~/core/container';
import { bumpDataVersionRef } from '~/core/data/dataVersion';
import { NetworkStatus } from '~/core/network/NetworkStatus';
import { platform } from '~/platform/basics';
import { Icon } from '~/ui/Icon';
import classes from './OfflineBanner.module.css';

const PROBE_MS = 15_000;

/**
 * Once the backend answers again, pages that could not load do so by themselves, whoever was the first to hear of it.
 * Where one address fails each time, the others are not loaded over and over for it.
 */
function useReloadOnReturn(): void {
  const container = useContainer();
  useEffect(() => {
    let waiting: ReturnType<typeof setTimeout> | undefined;
    let nextAt = 0;
    const reload = () => {
      nextAt = performance.now() + PROBE_MS;
      bumpDataVersionRef(container);
      container.retryFailed();
    };
    const stop = NetworkStatus.offline.listen((offline) => {
      clearTimeout(waiting);
      if (!offline) waiting = setTimeout(reload, nextAt - performance.now());
    });
    return () => {
      stop();
      clearTimeout(waiting);
    };
  }, [container]);
}

/** Moves the pages down a little and says why, for as long as the backend cannot be reached. */
export function OfflineBanner({ children }: { children: ReactNode }) {
  const offline = useController(NetworkStatus.offline);
  useReloadOnReturn();
  useEffect(() => {
    if (!offline) return;
    const timer = setInterval(NetworkStatus.check, PROBE_MS);
    return () => clearInterval(timer);
  }, [offline]);
  useEffect(() => platform.lifecycle.onResumed(NetworkStatus.check), []);
  useEffect(() => platform.lifecycle.onConnected(NetworkStatus.check), []);
  return (
    <>
      <div className={offline ? `${classes.pages} ${classes.lowered}` : classes.pages}>{children}</div>
      <div className={classes.place} role="status">
        <div className={offline ? `${classes.strip} ${classes.shown}` : classes.strip} data-key="offline-banner">
          <Icon path={wifiOff} size={14} />
          <span className={classes.text}>Sunucuya ulaşılamıyor, tekrar deneniyor</span>
        </div>
      </div>
    </>
  );
}
