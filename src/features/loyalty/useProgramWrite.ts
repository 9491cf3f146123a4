import { useAppContext } from '~/core/router';
import { errorText } from '~/core/utils/errorText';
import { loyaltyRepositoryProvider } from '~/data/providers/loyaltyRepositoryProvider';
import type { LoyaltyRepository } from '~/domain/repositories/LoyaltyRepository';
import { useSave } from '~/ui/saving/useSave';
import { loyaltyOverviewProvider } from './loyaltyOverviewProvider';

/** Changes the programme. Whatever came of it, the page then shows how it stands: a reply may have been lost. */
export function useProgramWrite() {
  const context = useAppContext();
  const { container } = context;
  const { saving, save } = useSave();
  const write = (change: (loyalty: LoyaltyRepository) => Promise<void>) => {
    const changed = () =>
      change(container.read(loyaltyRepositoryProvider)).finally(() => container.invalidate(loyaltyOverviewProvider));
    void save(changed, { failed: errorText, about: 'Sadakat programı:', changesData: false });
  };
  return { saving, write };
}
