import { type RefObject, useEffect, useLayoutEffect, useRef, useState } from 'react';
import classes from './Calendar.module.css';
import { chooseByKeys } from './chooseByKeys';

interface CalendarYearsProps {
  /** What scrolls, with the months in it. */
  months: RefObject<HTMLElement | null>;
  years: readonly number[];
  opensAt: number;
  onChosen: (year: number) => void;
}

/** Leads to any year of a long calendar with one tap, and says which one is in sight. */
export function CalendarYears({ months, years, opensAt, onChosen }: CalendarYearsProps) {
  const strip = useRef<HTMLDivElement>(null);
  const [inSight, setInSight] = useState(opensAt);

  useEffect(() => {
    const list = months.current;
    const follow = () => {
      const { left = 0, top = 0 } = list?.getBoundingClientRect() ?? {};
      const year = document.elementFromPoint(left + 1, top + 1)?.closest<HTMLElement>('[data-year]');
      if (year) setInSight(Number(year.dataset.year));
    };
    list?.addEventListener('scroll', follow, { passive: true });
    return () => list?.removeEventListener('scroll', follow);
  }, [months]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the pressed one is another with each year
  useLayoutEffect(() => {
    const box = strip.current;
    const year = box?.querySelector<HTMLElement>('[aria-pressed]');
    if (box && year) box.scrollLeft = year.offsetLeft - (box.clientWidth - year.offsetWidth) / 2;
  }, [inSight]);

  const goTo = (year: number) => {
    const list = months.current;
    const section = list?.querySelector<HTMLElement>(`[data-year="${year}"]`);
    if (list && section) list.scrollTop = section.offsetTop;
    onChosen(year);
  };
  return (
    <div ref={strip} className={classes.years} role="toolbar" aria-label="Yıllar" onKeyDown={chooseByKeys}>
      {years.map((year) => (
        <button
          key={year}
          type="button"
          className={classes.day}
          tabIndex={year === inSight ? 0 : -1}
          aria-pressed={year === inSight || undefined}
          onClick={() => goTo(year)}
        >
          {year}
        </button>
      ))}
    </div>
  );
}
