import close from 'icon:close';
import hourglassTop from 'icon:hourglass_top';
import { businessCategoryLabel } from '~/core/constants/businessCategories';
import { SignalColor } from '~/core/theme/SignalColor';
import type { TradeChangeRequest } from '~/domain/entities/TradeChangeRequest';
import { Button } from '~/ui/Button';
import { Card } from '~/ui/Card';
import { Icon } from '~/ui/Icon';
import { Text } from '~/ui/Text';
import classes from './trades.module.css';

interface PendingTradeChangeProps {
  request: TradeChangeRequest;
  /** Absent for those who may not take it back. */
  onCancel?: () => void;
  busy: boolean;
}

/** The request that waits for an answer. */
export function PendingTradeChange({ request, onCancel, busy }: PendingTradeChangeProps) {
  const others = request.requestedSecondaryTrades.map(businessCategoryLabel).join(', ');
  return (
    <Card padding={14}>
      <div className={classes.card}>
        <div className={classes.row} data-key="trade-pending-banner">
          <Icon path={hourglassTop} color={SignalColor.orange} />
          <Text weight={800}>Onay bekleyen talebiniz var</Text>
        </div>
        <p>
          İstenen: {businessCategoryLabel(request.requestedPrimaryTrade)}
          {others && ` + ${others}`}
        </p>
        <p className={classes.muted}>Talep uygulanana kadar mevcut meslekleriniz geçerli kalır.</p>
        {onCancel && (
          <Button variant="outlined" icon={close} enabled={!busy} onPressed={onCancel} dataKey="trade-cancel-button">
            Talebi İptal Et
          </Button>
        )}
      </div>
    </Card>
  );
}
