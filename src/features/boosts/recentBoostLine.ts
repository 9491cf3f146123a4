/*
 * Sums up a past ad in one line, with its dates where it ran. Cancelled ads take a path of their
 * own, as they may never have started.
 */
import { FormatUtils } from '~/core/utils/FormatUtils';
import { IstanbulTime } from '~/core/utils/IstanbulTime';
import type { Moment } from '~/core/utils/moment';
import type { BusinessBoost } from '~/domain/entities/BusinessBoost';

const during = (what: string, start: Moment | undefined, end = start): string =>
  start ? `${what} · ${FormatUtils.date(start)} – ${FormatUtils.date(end)}` : what;

function canceledLine({ startsAt, endsAt, canceledAt }: BusinessBoost, now: Temporal.Instant): string {
  // A cancellation at the very moment of the start counts as before it. Without a cancellation
  // time, the start is held against `now`.
  const hadStarted =
    startsAt &&
    (canceledAt ? IstanbulTime.compare(canceledAt, startsAt) > 0 : IstanbulTime.compare(startsAt, now) <= 0);
  if (!hadStarted) return 'Başlamadan iptal edildi';
  if (!canceledAt) return 'Durduruldu';
  // Ending on the 10th and cancelled on the 12th, an ad ran until the 10th, so the earlier date is
  // shown.
  const hadEnded = endsAt && IstanbulTime.compare(endsAt, canceledAt) < 0;
  return during('Durduruldu', startsAt, hadEnded ? endsAt : canceledAt);
}

/** How an ad ended, and when it ran. */
export function recentBoostLine(boost: BusinessBoost, now: Temporal.Instant): string {
  const { status, startsAt, endsAt } = boost;
  if (status === 'canceled') return canceledLine(boost, now);
  const what = status === 'paused' ? 'Pasif: acil rozetiniz incelemede (süre işler, uzatma yok)' : 'Bitti';
  return during(what, startsAt, endsAt);
}
