import type { AppContext } from '~/core/router';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { pickDay } from '~/ui/pickDay';

interface Years {
  readonly back: number;
  readonly ahead: number;
  readonly opensAt: Temporal.PlainDate;
}

/** Asks for a day between the New Year's Days of so many years back and ahead. */
export function pickDayOfYears(context: AppContext, { back, ahead, opensAt }: Years) {
  const newYear = IstanbulTime.today().with({ month: 1, day: 1 });
  const first = newYear.subtract({ years: back });
  const last = newYear.add({ years: ahead });
  return pickDay(context, { first, last, initial: opensAt });
}
