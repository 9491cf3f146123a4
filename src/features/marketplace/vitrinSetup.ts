import type { MarketplaceProfile } from '~/domain/entities/MarketplaceProfile';
import { platform } from '~/platform';

const DONE_KEY = 'ravelo_vitrin_guide_done';

export const hoursDone = ({ workingHours }: MarketplaceProfile): boolean => Object.keys(workingHours).length > 0;

export const locationDone = ({ lat, lng }: MarketplaceProfile): boolean => lat !== undefined && lng !== undefined;

/** Whether customers can be told the least that they ask for. */
export const requiredDone = (profile: MarketplaceProfile): boolean => hoursDone(profile) && locationDone(profile);

/** Whether the guide to a showcase was gone through to its end on this phone. */
export async function isVitrinGuideDone(): Promise<boolean> {
  return (await platform.preferences.flag(DONE_KEY).catch(() => undefined)) ?? false;
}

export async function markVitrinGuideDone(): Promise<void> {
  // A phone that can't write offers the guide again.
  await platform.preferences.set(DONE_KEY, true).catch(() => {});
}
