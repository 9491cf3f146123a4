/*
 * Shows how many photos, vehicles, customers, orders and sent messages the workshop has, with an
 * estimate of the space the photos take. The five lists load independently, and each number
 * appears as its list arrives. An error takes over the whole page only when a list has nothing to
 * show. The photos serve three places: their count, the estimate and the split by category.
 */
import cloud from 'icon:cloud';
import car from 'icon:directions_car';
import group from 'icon:group';
import photo from 'icon:photo';
import photoLibrary from 'icon:photo_library';
import receipt from 'icon:receipt_long';
import send from 'icon:send';
import { useWatch } from '~/core/container';
import { SignalColor } from '~/core/theme/SignalColor';
import { PhotoCategory } from '~/domain/enums/PhotoCategory';
import { customersProvider } from '~/features/providers/customers';
import { ordersProvider } from '~/features/providers/orders';
import { vehiclesProvider } from '~/features/providers/vehicles';
import { ErrorRetry } from '~/shared/widgets/ErrorRetry';
import { StatCard } from '~/shared/widgets/StatCard';
import { StatGrid } from '~/shared/widgets/StatGrid';
import { Together } from '~/shared/widgets/Together';
import { Card } from '~/ui/Card';
import { Scaffold } from '~/ui/Scaffold';
import { Text } from '~/ui/Text';
import { archivedPhotosProvider, estimatedSpace, photosByCategory, sentMessagesProvider } from '../workshopArchive';
import { CountsCard } from './CountsCard';
import classes from './settings.module.css';

/** How much the workshop keeps. Nothing is deleted here. */
export function StorageScreen() {
  // All five are watched before the first return, since hooks must run in the same order at every
  // draw.
  const photos = useWatch(archivedPhotosProvider);
  const vehicles = useWatch(vehiclesProvider());
  const customers = useWatch(customersProvider);
  const orders = useWatch(ordersProvider());
  const messages = useWatch(sentMessagesProvider);

  const lists = [photos, vehicles, customers, orders, messages];
  // No value and no longer loading means that the list has failed. One that still has an earlier
  // value passes, even if a later load went wrong. The first in the order above supplies the
  // error: if customers and orders both fail, that of the customers is shown, even while photos
  // are still loading.
  const failed = lists.find(({ hasValue, loading }) => !hasValue && !loading);
  if (failed) {
    return (
      <Scaffold title="Fotoğraf arşivi">
        <ErrorRetry error={failed.error} />
      </Scaffold>
    );
  }
  // Undefined until the photos are there, which is not the same as 0: an empty archive shows "0"
  // and its estimate, a loading one shows "..." in both places. A test for truthiness would mix
  // the two up.
  const photoCount = photos.value?.length;
  // An empty list stands in while the photos load, so that the split can be worked out at once;
  // the card of categories is left out as long as it has no rows.
  const byCategory = photosByCategory(photos.value ?? []);
  return (
    <Scaffold title="Fotoğraf arşivi" contentWidth={640}>
      <StatGrid columns={2}>
        <StatCard
          title="Fotoğraf"
          value={photoCount?.toString() ?? '...'}
          icon={photoLibrary}
          color={SignalColor.blue}
        />
        <StatCard
          title="Tahmini Kullanım"
          value={photoCount === undefined ? '...' : estimatedSpace(photoCount)}
          icon={cloud}
          color={SignalColor.orange}
        />
      </StatGrid>
      <CountsCard
        title="Kayıt Sayıları"
        rows={[
          { icon: car, title: 'Araç Dosyası', count: vehicles.value?.length },
          { icon: group, title: 'Müşteri', count: customers.value?.length },
          { icon: receipt, title: 'İş Emri', count: orders.value?.length },
          { icon: send, title: 'Gönderilen Bildirim', count: messages.value?.length },
        ]}
      />
      <Together sources={[archivedPhotosProvider]}>
        {byCategory.length > 0 && (
          <CountsCard
            title="Fotoğraf Kategorileri"
            rows={byCategory.map(([category, count]) => ({ icon: photo, title: PhotoCategory[category].label, count }))}
          />
        )}
        <Card padding={16}>
          <Text heading weight={800}>
            Saklama Bilgisi
          </Text>
          <p className={classes.note}>
            Fotoğraf boyutları tahminidir. Veriler KVKK saklama süreleri kapsamında tutulur; silme talepleri için KVKK
            Aydınlatma Metni sayfasındaki iletişim kanallarını kullanabilirsiniz.
          </p>
        </Card>
      </Together>
    </Scaffold>
  );
}
