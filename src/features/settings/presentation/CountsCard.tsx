/*
 * Lists titled counts in a card under a heading, with a divider between neighbouring rows.
 */
import { Fragment } from 'react';
import { Card } from '~/ui/Card';
import { Divider } from '~/ui/Divider';
import { ListTile } from '~/ui/ListTile';
import classes from './settings.module.css';

interface CountRow {
  readonly icon: string;
  /**
   * Serves as the React key too, so it must be unique within a card.
   */
  readonly title: string;
  /** None until it is known. */
  readonly count?: number;
}

/**
 * The dots stand in for an undefined count alone; a count of 0 is shown as 0.
 */
export function CountsCard({ title, rows }: { title: string; rows: readonly CountRow[] }) {
  return (
    <section>
      <h2 className={classes.heading}>{title}</h2>
      <Card>
        {rows.map(({ icon, title, count = '...' }, i) => (
          <Fragment key={title}>
            {i > 0 && <Divider height={1} />}
            <ListTile icon={icon} title={<b>{title}</b>} trailing={<span className={classes.count}>{count}</span>} />
          </Fragment>
        ))}
      </Card>
    </section>
  );
}
