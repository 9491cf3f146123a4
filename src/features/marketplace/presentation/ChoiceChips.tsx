/*
 * Shows options as chips and hands the whole new choice to the parent, which owns it; nothing is
 * kept here.
 */
import { Chip } from '~/ui/Chip';
import { Chips } from '~/ui/Chips';
import classes from './Showcase.module.css';

interface ChoiceChipsProps {
  title: string;
  /** Labels by key. */
  options: Readonly<Record<string, string>>;
  chosen: readonly string[];
  onChanged: (chosen: readonly string[]) => void;
  dataKey: string;
}

/** Any number of a few options. */
export function ChoiceChips({ title, options, chosen, onChanged, dataKey }: ChoiceChipsProps) {
  return (
    <section aria-label={title}>
      <h3 className={classes.heading}>{title}</h3>
      <Chips>
        {Object.entries(options).map(([key, label]) => {
          const others = chosen.filter((other) => other !== key);
          // With 'a' and 'b' chosen, others for 'a' is just 'b': shorter, so the chip is selected
          // and a tap leaves 'b'. A tap on 'c' appends it.
          const selected = others.length < chosen.length;
          return (
            <Chip
              key={key}
              label={label}
              selected={selected}
              onTap={() => onChanged(selected ? others : [...chosen, key])}
              dataKey={`${dataKey}-${key}`}
            />
          );
        })}
      </Chips>
    </section>
  );
}
