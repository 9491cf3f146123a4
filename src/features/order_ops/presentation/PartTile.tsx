import { useAppContext } from '~/core/router';
import { partStatusStyle } from '~/core/theme/statusStyles';
import { FormatUtils } from '~/core/utils/FormatUtils';
import { showAppSnack } from '~/core/widgets/showAppSnack';
import { orderOpsRepositoryProvider } from '~/data/providers/orderOpsRepositoryProvider';
import type { OrderPart } from '~/domain/entities/OrderPart';
import { orderPartStatusLabelTr } from '~/domain/enums/stateLabels';
import { Button } from '~/ui/Button';
import { nextPartStatus } from '../nextPartStatus';
import { RecordTile } from './RecordTile';
import { StatusBadge } from './StatusBadge';
import { useChange } from './useChange';

interface PartTileProps {
  part: OrderPart;
  orderId: string;
  isReadOnly: boolean;
}

export function PartTile({ part, orderId, isReadOnly }: PartTileProps) {
  const { id, name, quantity, status, partCode, supplier, purchasePrice, salePrice, etaDate } = part;
  const context = useAppContext();
  const ops = context.container.read(orderOpsRepositoryProvider);
  const { saving, change } = useChange();
  const next = nextPartStatus(status);

  const move = (to: string) =>
    change(async () => {
      const current = (await ops.getParts(orderId)).find((candidate) => candidate.id === id)?.status;
      if (current === status) await ops.updatePartStatus(id, to);
      // A colleague has moved it on meanwhile: the step that was next here would take it back.
      else if (current && current !== to && context.mounted) {
        showAppSnack(context, `Bu parçanın durumu bu arada değişti: ${orderPartStatusLabelTr(current)}`, 'info');
      }
    });

  return (
    <RecordTile
      title={quantity > 1 ? `${name} × ${quantity}` : name}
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
          <Button variant="text" color="#DC2626" enabled={!saving} onPressed={() => move('canceled')}>
            İptal
          </Button>
        </>
      )}
    </RecordTile>
  );
}
