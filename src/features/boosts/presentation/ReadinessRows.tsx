/*
 * Lists the missing items of a readiness result, each with a button whose label and effect come
 * from the readinessActions module. ReadinessCard and ReadinessSheet both use it, so the rows
 * behave alike in either place.
 */
import circle from 'icon:circle';
import type { BoostReadiness } from '~/domain/entities/BoostReadiness';
import { Button } from '~/ui/Button';
import { Icon } from '~/ui/Icon';
import { readinessActionLabel, useReadinessActions } from '../readinessActions';
import classes from './Boosts.module.css';

/** What the showcase lacks, each with the way to put it right. */
export function ReadinessRows({ readiness }: { readiness: BoostReadiness }) {
  // One saving flag serves the whole list, so while an action is being saved the buttons of all
  // rows are disabled.
  const { saving, openReadinessAction } = useReadinessActions();
  return (
    <ul>
      {readiness.missing.map((item) => (
        <li key={item.key} className={classes.missing} data-key={`boost-readiness-${item.key}`}>
          <Icon path={circle} size={20} />
          <span>{item.label}</span>
          <Button
            variant="text"
            enabled={!saving}
            onPressed={() => openReadinessAction(item)}
            dataKey={`boost-readiness-action-${item.key}`}
          >
            {readinessActionLabel(item)}
          </Button>
        </li>
      ))}
    </ul>
  );
}
