import type { AppContext } from '~/core/router';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { pickDay } from '~/core/widgets/pickDay';

interface Years {
  readonly back: number;
  readonly ahead: number;
  /** The calendar opens as near to it as these years reach. */
  readonly opensAt: Temporal.PlainDate;
}

/** Asks for a day between the New Year's Days of so many years back and ahead. */
export function pickDayOfYears(context: AppContext, { back, ahead, opensAt }: Years) {
  const newYear = IstanbulTime.today().with({ month: 1, day: 1 });
  const first = newYear.subtract({ years: back });
  const last = newYear.add({ years: ahead });
  const [, initial] = [first, opensAt, last].sort(Temporal.PlainDate.compare);
  return pickDay(context, { first, last, initial: initial! });
}
