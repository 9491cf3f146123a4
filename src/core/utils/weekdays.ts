const workdays = [0, 1, 2, 3, 4];
const weekend = [5, 6];
const everyDay = [...workdays, ...weekend];

/** Words for several days, folded; days count from 0 for Monday. */
export const DAY_GROUPS: ReadonlyMap<string, readonly number[]> = new Map(
  Object.entries({
    haftaici: workdays,
    haftaicigunleri: workdays,
    weekday: workdays,
    weekdays: workdays,
    haftasonu: weekend,
    weekend,
    hergun: everyDay,
    hergun7: everyDay,
    tumgunler: everyDay,
    everyday: everyDay,
  }),
);

/** Words for one day, folded; it counts from 0 for Monday. */
export const DAY_NAMES: ReadonlyMap<string, readonly number[]> = new Map(
  [
    ['pazartesi', 'pzt', 'monday'],
    ['sali', 'sal', 'tuesday'],
    ['carsamba', 'car', 'crs', 'wednesday'],
    ['persembe', 'per', 'prs', 'thursday'],
    ['cuma', 'cum', 'friday'],
    ['cumartesi', 'cmt', 'cts', 'saturday'],
    ['pazar', 'paz', 'sunday'],
  ].flatMap((names, day) => names.map((name) => [name, [day]] as const)),
);
