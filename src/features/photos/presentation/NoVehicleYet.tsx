/*
 * Tells the user that photos need a vehicle first, and leads to the intake page. The button
 * depends on a right of the user.
 */
import directionsCar from 'icon:directions_car';
import { useRouter } from '~/core/router';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { useRight } from '~/features/auth/useRight';
import { BosPlaka } from '~/shared/widgets/BosPlaka';
import { EmptyState } from '~/shared/widgets/EmptyState';
import { Scaffold } from '~/ui/Scaffold';

/** In a workshop that has yet to take in its first vehicle, there is nothing to photograph. */
export function NoVehicleYet() {
  const router = useRouter();
  const mayCreateOrders = useRight(RolePermissions.canCreateOrders);
  // Handed on only to those who may create orders; for others onAction is undefined, though the
  // explanation still shows.
  const takeIn = () => void router.push('/intake?kamera=1');
  return (
    <Scaffold title="Fotoğraf Ekle">
      <EmptyState
        icon={directionsCar}
        art={<BosPlaka width={132} />}
        title="Henüz araç yok"
        subtitle="Fotoğraflar bir araca eklenir: önce aracı kabul edin."
        actionLabel="Aracı Kabul Et"
        onAction={mayCreateOrders ? takeIn : undefined}
      />
    </Scaffold>
  );
}
