import { MessageError } from '~/core/utils/errors';

/** The part network is closed to this workshop, for the reason that the server gives. */
export class PartRequestsLocked extends MessageError {}
