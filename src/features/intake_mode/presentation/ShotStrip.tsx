import starShine from 'icon:star_shine-fill';
import { useEffect, useRef } from 'react';
import { useController } from '~/core/container';
import { Icon } from '~/ui/Icon';
import { ProgressRing } from '~/ui/ProgressRing';
import type { IntakeSessionController } from '../IntakeSessionController';
import { IntakeShot } from '../IntakeShot';
import { IntakeThumbnail } from './IntakeThumbnail';
import classes from './ShotStrip.module.css';
import { scrollAcross } from './scrollAcross';

interface ShotStripProps {
  session: IntakeSessionController;
  /** The one that is open for correction. */
  shownId?: string;
  onTap: (id: string) => void;
}

/** The photos so far, the latest in sight. */
export function ShotStrip({ session, shownId, onTap }: ShotStripProps) {
  const { shots } = useController(session);
  const strip = useRef<HTMLDivElement>(null);
  const count = shots.length;
  const former = useRef(0);
  useEffect(() => {
    if (count > former.current) scrollAcross(strip.current!, strip.current!.scrollWidth);
    former.current = count;
  }, [count]);
  if (count === 0) return null;
  return (
    <div ref={strip} className={classes.strip}>
      {shots.map((shot) => {
        const { id, path, status, source } = shot;
        const look = [classes.shot, id === shownId && classes.shown, session.needsAttention(shot) && classes.attention];
        return (
          <button
            key={id}
            type="button"
            className={look.filter(Boolean).join(' ')}
            aria-pressed={id === shownId}
            onClick={() => onTap(id)}
            data-key={`thumb-${id}`}
          >
            <span className={classes.picture}>
              <IntakeThumbnail path={path} size={56} />
              {status === 'reading' && (
                <span className={classes.veil}>
                  <ProgressRing size={20} stroke={2} color="#fff" label="Okunuyor" />
                </span>
              )}
              {source === 'auto' && (
                <span className={classes.auto} data-key={`thumb-ai-${id}`}>
                  <Icon path={starShine} size={14} />
                </span>
              )}
            </span>
            <span className={classes.label} data-key={`thumb-label-${id}`}>
              {IntakeShot.label(shot)}
            </span>
          </button>
        );
      })}
    </div>
  );
}
