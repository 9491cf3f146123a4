/*
 * Shows a workshop's reviews page by page to whoever is signed in, as a customer or as staff;
 * others get the waiting view of the customer session or a panel for signing in. The screen
 * creates one ReviewList and passes it to Reviews, which follows its state. The same list serves
 * the first load, the button for more, the retry and the pull to refresh.
 */
import rateReview from 'icon:rate_review';
import { useController, useWatch } from '~/core/container';
import { PagedList } from '~/core/data/PagedList';
import { usePagedList } from '~/core/data/usePagedList';
import { useAppContext } from '~/core/router';
import { rvTokens } from '~/core/theme/RaveloTokens';
import { directoryRepositoryProvider } from '~/data/providers/directoryRepositoryProvider';
import { AuthState } from '~/features/auth/AuthState';
import { authControllerProvider } from '~/features/auth/authControllerProvider';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { ErrorRetry } from '~/shared/widgets/ErrorRetry';
import { PlateRefreshIndicator } from '~/shared/widgets/PlateRefreshIndicator';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { CentredProgress } from '~/ui/CentredProgress';
import { Scaffold } from '~/ui/Scaffold';
import { Text } from '~/ui/Text';
import { customerSessionProvider } from '../../session/customerSessionProvider';
import { customerSessionWaiting } from '../../session/customerSessionWaiting';
import { CustomerSignInPanel } from '../../shell/presentation/CustomerSignInPanel';
import { ReviewList } from '../ReviewList';
import classes from './BusinessReviewsScreen.module.css';
import { ReviewTile } from './ReviewTile';

/** All that customers say of a workshop, for whoever is signed in on either side of the app. */
export function BusinessReviewsScreen({ slug }: { slug: string }) {
  const { container } = useAppContext();
  const customer = useWatch(customerSessionProvider);
  const isStaff = useWatch(authControllerProvider, AuthState.isSignedIn);
  const list = usePagedList(() => new ReviewList(container.read(directoryRepositoryProvider), slug));
  // Staff are let in before the customer session is asked, so a session that is still waiting on
  // the customer side does not hold them up.
  return (
    <Scaffold title="Yorumlar" contentWidth={640}>
      {customer.account || isStaff ? (
        <Reviews list={list} />
      ) : (
        (customerSessionWaiting(customer) ?? (
          <CustomerSignInPanel title="Yorumları görmek için giriş yap" text="Dükkânın bütün yorumları bu sayfada." />
        ))
      )}
    </Scaffold>
  );
}

function Reviews({ list }: { list: ReviewList }) {
  // `total` is read from the list itself, not from this state. It is up to date all the same,
  // because `load` sets it before it returns the page that changes the state.
  const state = useController(list);
  const { items, page, loading, error } = state;
  const restart = () => list.restart();
  // Without items an error fills the page and a retry starts afresh. Once there are items they
  // stay, and an error is just a line beneath them.
  if (items.length === 0) {
    if (error !== undefined) return <ErrorRetry error={error} title="Yorumlar yüklenemedi" onRetry={restart} />;
    // Page 0 means that nothing has been loaded yet. Without that check the page could claim there
    // are no reviews before the first request has begun.
    if (loading || page === 0) return <CentredProgress />;
    return <EmptyState icon={rateReview} title="Henüz yorum yok" />;
  }
  // After a failed page the button stays as long as the list has more, so pressing it again is the
  // retry; a pull to refresh goes back to the first page instead.
  return (
    <PlateRefreshIndicator onRefresh={restart}>
      {list.total > 0 && <Text color={rvTokens.textSecondary}>{list.total} yorum · en yeniden eskiye</Text>}
      {items.map((review) => (
        <Card key={review.id} padding={14}>
          <ReviewTile review={review} />
        </Card>
      ))}
      {error !== undefined && <Text color={rvTokens.dangerText}>Devamı yüklenemedi.</Text>}
      {PagedList.hasMore(state) && (
        <div className={classes.more}>
          <Button variant="outlined" busy={loading} onPressed={() => void list.loadMore()}>
            Daha fazla yorum
          </Button>
        </div>
      )}
    </PlateRefreshIndicator>
  );
}
