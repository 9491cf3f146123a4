/*
 * A tinted card that puts a heading over ReadinessRows. It doesn't test whether anything is
 * missing, so with an empty list it would still show the heading, and the caller decides when it
 * appears.
 */
import checklist from 'icon:checklist';
import { SignalColor } from '~/core/theme/SignalColor';
import { tintedCard } from '~/core/theme/tintedCard';
import type { BoostReadiness } from '~/domain/entities/BoostReadiness';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import classes from './Boosts.module.css';
import { ReadinessRows } from './ReadinessRows';

export const ReadinessCard = ({ readiness }: { readiness: BoostReadiness }) => (
  <Card padding={14} color={tintedCard(SignalColor.orange, 0.08)} dataKey="boost-readiness-card">
    <h2 className={classes.name}>
      <Icon path={checklist} color={SignalColor.orange} />
      <span>Reklamınızın görünmesi için</span>
    </h2>
    <ReadinessRows readiness={readiness} />
  </Card>
);
