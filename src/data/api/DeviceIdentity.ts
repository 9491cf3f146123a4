import { attempt } from '~/core/utils/attempt';
import { platform } from '~/platform/basics';

const DEVICE_ID = 'ravelo_device_id';

let known: Promise<string | undefined> | undefined;

async function readOrCreate(): Promise<string> {
  const stored = await platform.secureStore.read(DEVICE_ID);
  if (stored) return stored;
  const fresh = crypto.randomUUID();
  await platform.secureStore.write(DEVICE_ID, fresh);
  return fresh;
}

/** A random name for this installation, which sign-in tells the server. */
export const DeviceIdentity = {
  /** None when the secure store fails; the next call tries again. */
  async read(): Promise<string | undefined> {
    known ??= attempt(readOrCreate, '[DeviceIdentity] cihaz kimliği okunamadı: ');
    const id = await known;
    if (!id) known = undefined;
    return id;
  },

  /** For tests, which start many installations in one process. */
  forget(): void {
    known = undefined;
  },
};
