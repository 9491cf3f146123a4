import rateReview from 'icon:rate_review';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { myReviewsProvider } from '../activityProviders';
import { CustomerListPage } from './CustomerListPage';
import { MyReviewCard } from './MyReviewCard';

/** What the vehicle owner has written about workshops, and where one asks for a word. */
export function MyReviewsScreen() {
  return (
    <CustomerListPage
      title="Yorumlarım"
      heading="Yazdığın yorumlar burada durur"
      source={myReviewsProvider}
      failure="Yorumlar yüklenemedi"
      empty={
        <EmptyState
          icon={rateReview}
          title="Henüz yorumun yok"
          subtitle="Servis işini teslim edince yorum davetini gönderir; davetle yazılan yorumlar burada durur."
        />
      }
    >
      {(review) => <MyReviewCard key={review.id} review={review} />}
    </CustomerListPage>
  );
}
