import { keptIn } from '~/features/kept/KeptWork';

/** Photos that the server does not have yet, for when the app is closed meanwhile. */
export const keptPhotosProvider = keptIn('photo-uploads');
