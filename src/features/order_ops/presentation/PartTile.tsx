/*
 * Shows one part and offers its next status or a cancellation. Both buttons take the same path:
 * the present status is fetched, compared with the one this tile was drawn from, and the new one
 * is written only if the step still holds. This keeps an outdated tile from overwriting a
 * colleague's progress.
 */
import { useContainer } from '~/core/container';
import { checkStep } from '~/core/data/checkStep';
import { writeOnTop } from '~/core/data/writeOnTop';
import { SignalColor } from '~/core/theme/SignalColor';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { joined } from '~/core/utils/joined';
import { orderOpsRepositoryProvider } from '~/data/providers/orderOpsRepositoryProvider';
import type { OrderPart } from '~/domain/entities/OrderPart';
import { orderPartStatusLabelTr } from '~/domain/enums/stateLabels';
import { partStatusStyle } from '~/shared/statusStyles';
import { Button } from '~/ui/Button';
import { useChange } from '~/ui/saving/useChange';
import { nextPartStatus } from '../nextPartStatus';
import { RecordTile } from './RecordTile';
import { StatusBadge } from './StatusBadge';

interface PartTileProps {
  part: OrderPart;
  orderId: string;
  isReadOnly: boolean;
}

export function PartTile({ part, orderId, isReadOnly }: PartTileProps) {
  const { id, name, quantity, status, partCode, supplier, purchasePrice, salePrice, etaDate } = part;
  const ops = useContainer().read(orderOpsRepositoryProvider);
  const { saving, change } = useChange();
  // Empty at the end of the way, for example once a part is installed; both buttons then
  // disappear.
  const next = nextPartStatus(status);

  const move = (to: string) => {
    // Loads the parts of the order anew instead of trusting the props. A part that is no longer
    // among them gives undefined.
    const look = async () => (await ops.getParts(orderId)).find((candidate) => candidate.id === id)?.status;
    // Returns the write as a function, or undefined when checkStep finds nothing left to do. If
    // the tile has an older status and the server says "arrived", a cancellation is refused with
    // that status in the message.
    const write = (now?: string) =>
      checkStep(now, { from: status, to }, orderPartStatusLabelTr) ? undefined : () => ops.updatePartStatus(id, to);
    change(() => writeOnTop(look, write));
  };

  // A quantity of 1 is left out of the title. Prices are compared with undefined, so a price of 0
  // is still shown.
  return (
    <RecordTile
      title={joined([name, quantity > 1 && quantity], ' × ')}
      status={<StatusBadge status={partStatusStyle(status)} label={orderPartStatusLabelTr(status)} />}
      details={[
        partCode && `Kod: ${partCode}`,
        supplier,
        purchasePrice !== undefined && `Alış: ${FormatUtils.tl(purchasePrice)}`,
        salePrice !== undefined && `Satış: ${FormatUtils.tl(salePrice)}`,
        etaDate && `Tahmini: ${FormatUtils.date(etaDate)}`,
      ]}
    >
      {next && !isReadOnly && (
        <>
          <Button variant="text" enabled={!saving} onPressed={() => move(next)}>
            {`İlerlet: ${orderPartStatusLabelTr(next)}`}
          </Button>
          <Button variant="text" color={SignalColor.red} enabled={!saving} onPressed={() => move('canceled')}>
            İptal
          </Button>
        </>
      )}
    </RecordTile>
  );
}
