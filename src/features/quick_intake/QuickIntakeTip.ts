import { seenFlag } from '~/platform/seenFlag';

/** The three lines that explain the page to whoever opens it for the first time. */
export const QuickIntakeTip = seenFlag('intake.tipSeen');
