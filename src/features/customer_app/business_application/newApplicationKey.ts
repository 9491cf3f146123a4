import { randomText } from '~/core/utils/randomText';

/** Tells one application from the next, however often it has to be sent. */
export const newApplicationKey = (): string => `ba-${randomText(28, 'abcdefghijklmnopqrstuvwxyz0123456789')}`;
