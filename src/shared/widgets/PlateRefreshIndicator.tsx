import { type ReactNode, useRef } from 'react';
import { AppMotion } from '~/core/theme/AppMotion';
import { SignalColor } from '~/core/theme/SignalColor';
import { ProgressRing } from '~/ui/ProgressRing';
import classes from './PlateRefreshIndicator.module.css';
import { PlateWidget } from './PlateWidget';
import { type PullStatus, usePullToRefresh } from './usePullToRefresh';

interface PlateRefreshIndicatorProps {
  /** The plate turns until its promise, if it returns one, has settled. */
  onRefresh: () => unknown;
  children: ReactNode;
}

/** Lets people pull the list that it stands in, anywhere on it, to load it anew. */
export function PlateRefreshIndicator({ onRefresh, children }: PlateRefreshIndicatorProps) {
  const edge = useRef<HTMLDivElement>(null);
  const status = usePullToRefresh(edge, onRefresh);
  return (
    <>
      <div ref={edge} className={classes.edge}>
        {AppMotion.reduceMotion() ? status && <Spinner status={status} /> : <MiniPlate status={status} />}
      </div>
      {children}
    </>
  );
}

const labelOf = (status?: PullStatus) => (status === 'refresh' ? 'Yenileniyor' : 'Yenilemek için bırakın');

function MiniPlate({ status }: { status?: PullStatus }) {
  return (
    <div className={classes.plate} data-status={status} role="img" aria-label={labelOf(status)} aria-hidden={!status}>
      <PlateWidget plate="RN" size={14} />
    </div>
  );
}

const RING = { drag: 0.5, armed: 1, refresh: undefined };

function Spinner({ status }: { status: PullStatus }) {
  return (
    <div className={classes.spinner}>
      <ProgressRing value={RING[status]} size={28} stroke={2.5} color={SignalColor.orange} label={labelOf(status)} />
    </div>
  );
}
