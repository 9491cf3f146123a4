import favorite from 'icon:favorite';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { DirectoryBusinessCard } from '../../directory/presentation/DirectoryBusinessCard';
import { favoritesProvider } from '../activityProviders';
import { CustomerListPage } from './CustomerListPage';

export function FavoritesScreen() {
  return (
    <CustomerListPage
      title="Favorilerim"
      heading="Beğendiğin dükkânları kaydet"
      source={favoritesProvider}
      failure="Favoriler yüklenemedi"
      empty={
        <EmptyState
          icon={favorite}
          title="Henüz favorin yok"
          subtitle="Dükkân sayfasındaki kalbe basınca burada durur."
        />
      }
    >
      {(business) => <DirectoryBusinessCard key={business.slug} business={business} />}
    </CustomerListPage>
  );
}
