import { keptIn } from '~/features/kept/KeptWork';

/** Gifts that the server has not confirmed yet, for when the app is closed meanwhile. */
export const keptGiftRequestsProvider = keptIn('gift-requests');
