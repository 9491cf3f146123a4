import { provider } from '~/core/container';
import { memberProvider } from '~/features/auth/authControllerProvider';
import type { ReviewReport } from './reportReasons';

/** What was written about a review and didn't get through, by its id: the next attempt begins with it. */
export const unsentReviewWordsProvider = provider(
  (ref) => {
    ref.watch(memberProvider);
    return { replies: new Map<string, string>(), reports: new Map<string, ReviewReport>() };
  },
  { name: 'unsentReviewWords' },
);
