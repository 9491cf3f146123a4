import { provider } from '~/core/container';
import { listOf, onlyText } from '~/core/utils/json';
import { lowerTurkish } from '~/core/utils/turkish';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { platform } from '~/platform';

const PREFIX = 'search.recent.';
const MOST = 6;

/** What staff looked for lately, newest first, of each member in each workshop. A convenience: no failure is told. */
export const RecentSearches = {
  key: (businessId: string, userId: string): string => `${PREFIX}${businessId}.${userId}`,

  async load(businessId: string, userId: string): Promise<string[]> {
    try {
      const stored = await platform.preferences.text(RecentSearches.key(businessId, userId));
      return listOf(JSON.parse(stored ?? '[]'), onlyText);
    } catch {
      return [];
    }
  },

  /** The list with the text at its top, however it was written before. */
  merge(list: readonly string[], text: string): string[] {
    const latest = text.trim();
    if (!latest) return [...list];
    const others = list.filter((earlier) => lowerTurkish(earlier) !== lowerTurkish(latest));
    return [latest, ...others].slice(0, MOST);
  },

  /** Gives the list as it is from now on. */
  async add(businessId: string, userId: string, text: string): Promise<string[]> {
    const searches = RecentSearches.merge(await RecentSearches.load(businessId, userId), text);
    const key = RecentSearches.key(businessId, userId);
    await platform.preferences.set(key, JSON.stringify(searches)).catch(() => {});
    return searches;
  },

  async clear(businessId: string, userId: string): Promise<void> {
    await platform.preferences.remove(RecentSearches.key(businessId, userId)).catch(() => {});
  },

  /** Forgets the searches of everybody who has used this phone. */
  async clearAll(): Promise<void> {
    try {
      const keys = await platform.preferences.keys();
      for (const key of keys) if (key.startsWith(PREFIX)) await platform.preferences.remove(key);
    } catch {
      // Nobody waits for their end.
    }
  },
};

export const recentSearchesProvider = provider(
  (ref) => {
    ref.onDispose(ref.read(authControllerProvider.controller).onSessionEnd(() => RecentSearches.clearAll()));
    return RecentSearches;
  },
  { name: 'recentSearches' },
);
