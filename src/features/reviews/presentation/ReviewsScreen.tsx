import { useState } from 'react';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { useRight } from '~/features/auth/useRight';
import { LoadedPage } from '~/shared/widgets/LoadedPage';
import { LockedPage } from '~/shared/widgets/LockedPage';
import { SkeletonList } from '~/ui/SkeletonList';
import { reviewOpenLinkProvider } from '../reviewOpenLinkProvider';
import { reviewsProvider } from '../reviewsProvider';
import { Reviews } from './Reviews';

const TITLE = 'Yorumlarım';

/** What customers say of the workshop, its answers, and the ways to ask for more. */
export function ReviewsScreen({ opensAwaiting }: { opensAwaiting: boolean }) {
  const mayManage = useRight(RolePermissions.canManageReviews);
  const [awaitingOnly, setAwaitingOnly] = useState(opensAwaiting);
  if (!mayManage) {
    return (
      <LockedPage
        title={TITLE}
        heading="Yorumları yönetme yetkiniz yok"
        subtitle="Yorum davetleri ve cevaplar «Yorumlara cevap yazma» yetkisi ister. Yetki için işletme sahibinize başvurun."
      />
    );
  }
  return (
    <LoadedPage
      title={TITLE}
      source={reviewsProvider}
      besides={[reviewOpenLinkProvider]}
      placeholder={<SkeletonList />}
    >
      {(reviews) => <Reviews reviews={reviews} awaitingOnly={awaitingOnly} onFiltered={setAwaitingOnly} />}
    </LoadedPage>
  );
}
