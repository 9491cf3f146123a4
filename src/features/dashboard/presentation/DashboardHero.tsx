/*
 * Draws the dark card at the top of the day from counts that its parent has already worked out; it
 * loads and counts nothing itself. The number of open orders stands large, three smaller figures
 * follow, and members who may create orders get the intake button, wrapped as a target for the
 * home tour.
 */
import checkCircle from 'icon:check_circle';
import hourglass from 'icon:hourglass';
import localShipping from 'icon:local_shipping';
import photoCamera from 'icon:photo_camera';
import { useRouter } from '~/core/router';
import { TourKeys } from '~/shared/tours/TourKeys';
import { TourTarget } from '~/shared/tours/TourTarget';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import type { DayCounts } from '../countOrders';
import classes from './DashboardHero.module.css';

/** The day at a glance, and how the next vehicle comes in. */
export function DashboardHero({ counts, mayCreate }: { counts: DayCounts; mayCreate: boolean }) {
  const router = useRouter();
  // Waiting for parts and waiting for approval are told as one figure here: 1 and 2 give '3
  // bekleyen'. `DayFigures` shows the same two counts apart, so both must be given the same
  // `counts`.
  const { open, ready, waitingParts, waitingApproval, dueToday } = counts;
  return (
    <Card padding={16} color="var(--rv-snack-bar)">
      <div className={classes.content}>
        <p className={classes.open}>
          <b>{open}</b> <span>Bugün serviste</span>
        </p>
        <ul className={classes.figures}>
          <Figure icon={checkCircle} text={`${ready} hazır`} />
          <Figure icon={hourglass} text={`${waitingParts + waitingApproval} bekleyen`} />
          <Figure icon={localShipping} text={`${dueToday} bugün teslim`} />
        </ul>
        {mayCreate && (
          <TourTarget tourKey={TourKeys.homeQuickIntake}>
            <Button
              wide
              icon={photoCamera}
              onPressed={() => void router.push('/intake?kamera=1')}
              dataKey="dashboard-hero-intake"
            >
              Araç Kabul Et
            </Button>
          </TourTarget>
        )}
      </div>
    </Card>
  );
}

/**
 * The icon only adorns; the text carries both the number and its meaning, and tests find the
 * figure by that whole text.
 */
function Figure({ icon, text }: { icon: string; text: string }) {
  return (
    <li>
      <Icon path={icon} size={18} />
      <span>{text}</span>
    </li>
  );
}
