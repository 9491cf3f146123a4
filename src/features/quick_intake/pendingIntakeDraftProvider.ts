import { futureProvider } from '~/core/container';
import { IntakeDraft } from './IntakeDraft';
import { intakesProvider } from './intakesProvider';

/** The intake that the signed-in member has begun last and not yet sent. */
export const pendingIntakeDraftProvider = futureProvider(
  async (ref) => {
    const draft = ref.watch(intakesProvider, (intakes) => intakes.findLast(IntakeDraft.isUnsent));
    await ref.read(intakesProvider.controller).loaded;
    return draft;
  },
  { name: 'pendingIntakeDraft' },
);
