import { randomText } from '~/core/utils/randomText';

/** Names one wish to the server: the same one is never fulfilled twice. */
export const newClientToken = (): string => `m-${randomText(20, 'abcdefghijklmnopqrstuvwxyz0123456789')}`;
