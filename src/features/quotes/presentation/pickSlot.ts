import type { AppContext } from '~/core/router';
import { fromIstanbulWall } from '~/core/utils/fromIstanbulWall';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import { pickDay } from '~/ui/pickDay';
import { pickTime } from '~/ui/pickTime';

interface SlotQuestion {
  /** Titles of the calendar and of the clock. */
  readonly titles: readonly [day: string, time: string];
  /** How many days ahead it may be. */
  readonly reach: number;
  /** What was chosen before. */
  readonly slot: Temporal.Instant | undefined;
}

/** Asks when a vehicle may come: first for the day, then for the time. None when either is closed without an answer. */
export async function pickSlot(
  context: AppContext,
  { titles: [dayTitle, timeTitle], reach, slot }: SlotQuestion,
): Promise<Temporal.Instant | undefined> {
  const today = IstanbulTime.today();
  const chosen = slot && IstanbulTime.ofInstant(slot);
  const isToCome = chosen && Temporal.PlainDate.compare(chosen.toPlainDate(), today) >= 0;
  const day = await pickDay(context, {
    title: dayTitle,
    first: today,
    last: today.add({ days: reach }),
    initial: isToCome ? chosen.toPlainDate() : today.add({ days: 1 }),
  });
  if (!day || !context.mounted) return undefined;
  const initial = chosen?.toPlainTime() ?? Temporal.PlainTime.from('09:00');
  const time = await pickTime(context, { title: timeTitle, initial });
  return time && context.mounted ? fromIstanbulWall(day.year, day.month, day.day, time.hour, time.minute) : undefined;
}
