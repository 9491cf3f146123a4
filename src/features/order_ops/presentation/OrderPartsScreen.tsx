import build from 'icon:build-fill';
import { useWatch } from '~/core/container';
import { FeatureVisibility } from '~/domain/entities/FeatureVisibility';
import { RolePermissions } from '~/domain/entities/RolePermissions';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
import { Permitted } from '~/features/auth/presentation/Permitted';
import { useRight } from '~/features/auth/useRight';
import { LoadedPage } from '~/shared/widgets/LoadedPage';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { SkeletonList } from '~/ui/SkeletonList';
import { orderPartsProvider, orderProfitabilityProvider } from '../orderOpsProviders';
import { NewPartForm } from './NewPartForm';
import { PartsReadOnlyBanner } from './PartsReadOnlyBanner';
import { PartTile } from './PartTile';
import { Profitability } from './Profitability';

/** The parts that an order needs, on their way into the vehicle. */
export function OrderPartsScreen({ orderId }: { orderId: string }) {
  const isOpen = useWatch(
    currentBusinessProvider,
    (business) => !business || FeatureVisibility.allowsModule(business, 'parts'),
  );
  const mayMove = useRight(RolePermissions.canAddWorkItems);
  // Asked for along with the parts: its card would push the form away from the finger if it came later.
  useWatch(orderProfitabilityProvider(orderId), () => undefined);
  return (
    <LoadedPage title="Parçalar" source={orderPartsProvider(orderId)} placeholder={<SkeletonList />}>
      {(parts) => (
        <>
          <Profitability orderId={orderId} />
          {isOpen ? (
            <Permitted right="work_items.manage">
              <NewPartForm orderId={orderId} />
            </Permitted>
          ) : (
            <PartsReadOnlyBanner />
          )}
          <SectionCard title="Parça Listesi" icon={build}>
            {parts.length === 0 && <p>Bu iş emrinde parça kaydı yok.</p>}
            <ul>
              {parts.map((part) => (
                <PartTile key={part.id} part={part} orderId={orderId} isReadOnly={!isOpen || !mayMove} />
              ))}
            </ul>
          </SectionCard>
        </>
      )}
    </LoadedPage>
  );
}
