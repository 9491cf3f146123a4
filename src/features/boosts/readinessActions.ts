/*
 * Names and carries out the step that removes an obstacle to advertising. Publishing is done on
 * the spot through the repository, and the returned profile replaces the cached one; other steps
 * lead to the showcase page.
 */
import { useAppContext } from '~/core/router';
import { marketplaceRepositoryProvider } from '~/data/providers/marketplaceRepositoryProvider';
import type { BoostReadinessItem } from '~/domain/entities/BoostReadiness';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { marketplaceProfileProvider } from '~/features/providers/marketplace';
import { useChange } from '~/ui/saving/useChange';

const LABELS = new Map([
  ['publish', 'Yayına al'],
  ['photos', 'Fotoğraf ekle'],
]);

/**
 * An action without an entry in the map gets "Vitrinim", which fits, since such an action opens
 * the showcase page.
 */
export const readinessActionLabel = ({ action }: BoostReadinessItem): string => LABELS.get(action) ?? 'Vitrinim';

/** Puts right what keeps an ad from being shown: the showcase is published at once, all else is done on its page. */
export function useReadinessActions() {
  const { container, router } = useAppContext();
  const { saving, change } = useChange();
  const publishProfile = () => {
    // Without a current business the tap does nothing: no request is sent and no message appears.
    if (!container.read(currentBusinessProvider)) return;
    const publish = async () => {
      const profile = await container.read(marketplaceRepositoryProvider).setPublished(true);
      // Stores the profile the server returned, so whoever watches it sees the published state
      // without another request.
      container.answer(marketplaceProfileProvider, profile);
    };
    change(publish, { done: 'Vitrin yayına alındı.' });
  };
  const openReadinessAction = ({ action }: BoostReadinessItem) => {
    if (action === 'publish') publishProfile();
    else void router.push('/marketplace');
  };
  return { saving, openReadinessAction };
}
