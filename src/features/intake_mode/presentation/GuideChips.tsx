import check from 'icon:check';
import { useEffect, useRef } from 'react';
import { useController } from '~/core/container';
import { enumValues } from '~/core/utils/enums';
import { TourKeys } from '~/shared/tours/TourKeys';
import { TourTarget } from '~/shared/tours/TourTarget';
import { Icon } from '~/ui/Icon';
import { IntakeGuideStep } from '../IntakeGuideStep';
import type { IntakeSessionController } from '../IntakeSessionController';
import classes from './GuideChips.module.css';
import { scrollAcross } from './scrollAcross';

/** Where the chip of the next step comes to stand, in parts of the row. */
const NEXT_STANDS_AT = 0.3;

/** Which sides of the vehicle there are photos of, and which comes next. */
export function GuideChips({ session }: { session: IntakeSessionController }) {
  useController(session);
  const row = useRef<HTMLOListElement>(null);
  const next = session.nextGuideStep;
  useEffect(() => {
    const chip = row.current?.querySelector<HTMLElement>(`[data-key="guide-${next}"]`);
    if (chip)
      scrollAcross(row.current!, chip.offsetLeft - NEXT_STANDS_AT * (row.current!.clientWidth - chip.offsetWidth));
  }, [next]);
  return (
    <TourTarget tourKey={TourKeys.intakeStepChips}>
      <ol ref={row} className={classes.chips}>
        {enumValues(IntakeGuideStep).map((step) => {
          const isDone = session.guideDone(step);
          const look = [classes.chip, isDone && classes.done, step === next && classes.next];
          return (
            <li
              key={step}
              className={look.filter(Boolean).join(' ')}
              aria-current={step === next ? 'step' : undefined}
              data-key={`guide-${step}`}
            >
              {isDone && <Icon path={check} size={16} label="Çekildi" />}
              {IntakeGuideStep[step].label}
            </li>
          );
        })}
      </ol>
    </TourTarget>
  );
}
