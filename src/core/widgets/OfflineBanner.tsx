import wifiOff from 'icon:wifi_off';
import { type ReactNode, useEffect } from 'react';
import { platform } from '~/platform';
import { Icon } from '~/ui/Icon';
import { type Container, useContainer, useController } from '../container';
import { bumpDataVersionRef } from '../data/dataVersion';
import { NetworkStatus } from '../network/NetworkStatus';
import classes from './OfflineBanner.module.css';

const PROBE_MS = 15_000;

/** Once the backend answers again, pages that could not load do so by themselves. */
async function tryAgain(container: Container): Promise<void> {
  const { offline } = NetworkStatus;
  if (!offline.state) return;
  await NetworkStatus.check();
  if (!offline.state) bumpDataVersionRef(container);
}

/** Moves the pages down a little and says why, for as long as the backend cannot be reached. */
export function OfflineBanner({ children }: { children: ReactNode }) {
  const container = useContainer();
  const offline = useController(NetworkStatus.offline);
  useEffect(() => {
    if (!offline) return;
    const timer = setInterval(() => void tryAgain(container), PROBE_MS);
    return () => clearInterval(timer);
  }, [offline, container]);
  useEffect(() => platform.lifecycle.onResumed(() => void tryAgain(container)), [container]);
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
