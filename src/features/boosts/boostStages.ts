/*
 * Sorts an ad into one of three stages and gives each stage its label, colour and icon.
 */
import checkCircle from 'icon:check_circle';
import hourglass from 'icon:hourglass_top';
import queue from 'icon:queue_play_next';
import { SignalColor } from '~/core/theme/SignalColor';
import { BusinessBoost } from '~/domain/entities/BusinessBoost';

/** Where an ad that has not ended stands. */
export type BoostStage = 'pending' | 'queued' | 'live';

/**
 * Whatever is neither pending nor scheduled comes out as 'live', even an ended ad, so pass in only
 * ads that have not ended.
 */
export const boostStageOf = (boost: BusinessBoost, now: Temporal.Instant): BoostStage => {
  if (boost.status === 'pending') return 'pending';
  return BusinessBoost.isScheduled(boost, now) ? 'queued' : 'live';
};

interface StageLook {
  readonly label: string;
  readonly color: SignalColor;
  readonly icon: string;
}

/**
 * The Record type makes a new stage without a look fail to compile.
 */
export const stageLooks: Readonly<Record<BoostStage, StageLook>> = {
  pending: { label: 'Beklemede', color: SignalColor.amber, icon: hourglass },
  queued: { label: 'Sırada', color: SignalColor.blue, icon: queue },
  live: { label: 'Yayında', color: SignalColor.green, icon: checkCircle },
};
