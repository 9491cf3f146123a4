import { provider } from '~/core/container';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { platform } from '~/platform';

const PREFIX = 'search.recent.';

/** What staff looked for lately. */
export const RecentSearches = {
  /** Forgets the searches of everybody who has used this phone. */
  async clearAll(): Promise<void> {
    try {
      const keys = await platform.preferences.keys();
      for (const key of keys) if (key.startsWith(PREFIX)) await platform.preferences.remove(key);
    } catch {
      // They are a convenience; nobody waits for their end.
    }
  },
};

export const recentSearchesProvider = provider(
  (ref) => {
    ref.onDispose(ref.read(authControllerProvider.controller).onLeaving(() => RecentSearches.clearAll()));
    return RecentSearches;
  },
  { name: 'recentSearches' },
);
