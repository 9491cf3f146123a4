import { provider } from '~/core/container';
import { platform } from '~/platform';

const LIMITS = { quality: 85, maxWidth: 2000 };

/** Lets a vehicle owner take or choose a picture; none when they go back. */
export const vitrinPhotoPickerProvider = provider(
  () => (source: 'camera' | 'gallery') => platform.picturePicker.pick(source, LIMITS),
  { name: 'vitrinPhotoPicker' },
);
