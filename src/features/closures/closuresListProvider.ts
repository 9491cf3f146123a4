import { closuresRepositoryProvider } from '~/data/providers/closuresRepositoryProvider';
import { openData } from '~/features/providers/serverData';

export const closuresListProvider = openData('closuresList', closuresRepositoryProvider, (closures) => closures.list());
