import { StateController } from '~/core/container';

/** Whether a guided tour lies over the page. The back button belongs to it then. */
export const tourOverlayOpen = new StateController(false);
