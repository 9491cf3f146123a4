/*
 * Shows the parts of an order under its profitability, with either an entry form or a banner above
 * the list. The current business decides which: a closed parts module takes away the form and
 * makes the tiles read-only, but the list itself is drawn in both cases.
 */
import build from 'icon:build-fill';
import { useWatch } from '~/core/container';
import { FeatureVisibility } from '~/domain/entities/FeatureVisibility';
import { currentBusinessProvider } from '~/features/auth/authControllerProvider';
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
  // Without a business the module counts as open, so the form is shown and not the banner. The
  // same flag goes to the tiles, which keeps form and buttons in step.
  const isOpen = useWatch(
    currentBusinessProvider,
    (business) => !business || FeatureVisibility.allowsModule(business, 'parts'),
  );
  return (
    <LoadedPage
      title="Parçalar"
      source={orderPartsProvider(orderId)}
      besides={[orderProfitabilityProvider(orderId)]}
      placeholder={<SkeletonList />}
    >
      {(parts) => (
        <>
          <Profitability orderId={orderId} />
          {isOpen ? <NewPartForm orderId={orderId} /> : <PartsReadOnlyBanner />}
          <SectionCard title="Parça Listesi" icon={build}>
            {parts.length === 0 && <p>Bu iş emrinde parça kaydı yok.</p>}
            <ul>
              {parts.map((part) => (
                <PartTile key={part.id} part={part} orderId={orderId} isReadOnly={!isOpen} />
              ))}
            </ul>
          </SectionCard>
        </>
      )}
    </LoadedPage>
  );
}
