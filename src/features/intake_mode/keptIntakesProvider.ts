import { keptIn } from '~/features/kept/KeptWork';

/** Guided intakes that their orders do not have yet, for when the app is closed meanwhile. */
export const keptIntakesProvider = keptIn('guided-intakes');
