import { type ReactNode, useState } from 'react';
import { type AppContext, useAppContext } from '~/core/router';
import { Button } from '~/ui/Button';
import classes from './kit.module.css';

export interface Exhibit {
  /** Of the component or function, as it is imported. */
  readonly name: string;
  /** What it looks like, by what makes it look so. */
  readonly states: Readonly<Record<string, ReactNode>>;
  /** Each state takes the whole width. */
  readonly wide?: boolean;
}

export interface Group {
  readonly title: string;
  readonly exhibits: readonly Exhibit[];
}

export function ExhibitView({ name, states, wide }: Exhibit) {
  return (
    <section className={classes.exhibit} aria-label={name}>
      <h3 className={classes.name}>{name}</h3>
      <div className={wide ? `${classes.states} ${classes.wide}` : classes.states}>
        {Object.entries(states).map(([state, view]) => (
          <figure key={state}>
            <figcaption className={classes.state}>{state}</figcaption>
            {view}
          </figure>
        ))}
      </div>
    </section>
  );
}

/** Keeps the value of a control that has none of its own. */
export function Live<T>({
  initial,
  children,
}: {
  initial: T;
  children: (value: T, set: (value: T) => void) => ReactNode;
}) {
  const [value, setValue] = useState(initial);
  return children(value, setValue);
}

/** For what only shows when it is asked for. */
export function Try({ run }: { run: (context: AppContext) => unknown }) {
  const context = useAppContext();
  return (
    <Button variant="tonal" onPressed={() => void run(context)}>
      Dene
    </Button>
  );
}
