import { seenFlag } from '~/core/utils/seenFlag';

/** Whether the guide to a showcase was gone through to its end. */
export const vitrinGuideDone = seenFlag('ravelo_vitrin_guide_done');
