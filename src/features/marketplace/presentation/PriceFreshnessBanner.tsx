/*
 * Shows the notice it is given and offers a button with which the workshop confirms that its
 * prices still hold.
 */
import { useContainer } from '~/core/container';
import { SignalColor } from '~/core/theme/SignalColor';
import { marketplaceRepositoryProvider } from '~/data/providers/marketplaceRepositoryProvider';
import { TintedBox } from '~/shared/widgets/TintedBox';
import { Button } from '~/ui/Button';
import { useChange } from '~/ui/saving/useChange';
import { Text } from '~/ui/Text';

/** Says why the workshop's prices don't count in the region's, and lets it confirm them. */
export function PriceFreshnessBanner({ notice }: { notice: string }) {
  const container = useContainer();
  const { saving, change } = useChange();
  // No prices are passed along, so text typed into the form but not yet saved is not part of the
  // confirmation.
  const confirm = () =>
    change(() => container.read(marketplaceRepositoryProvider).confirmPrices(), {
      done: 'Fiyatlarınız bugünün tarihiyle onaylandı.',
    });
  // The banner keeps no dismissed state of its own. It stays until the parent, PriceFields, works
  // out no notice from the profile and the time.
  return (
    <TintedBox color={SignalColor.orange} dataKey="prices-freshness-banner">
      <Text>{notice}</Text>
      <Button variant="outlined" busy={saving} onPressed={confirm} dataKey="prices-confirm">
        Fiyatlarım hâlâ geçerli
      </Button>
    </TintedBox>
  );
}
