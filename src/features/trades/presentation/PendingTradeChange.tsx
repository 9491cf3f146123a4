/*
 * Shows the trades asked for in the request that is still open, with a button to take it back if
 * the caller passes `onCancel`. It holds no state: the caller confirms, sends, and removes the
 * card by passing on no request.
 */
import close from 'icon:close';
import hourglassTop from 'icon:hourglass_top';
import { SignalColor } from '~/core/theme/SignalColor';
import type { TradeChangeRequest } from '~/domain/entities/TradeChangeRequest';
import { businessCategoryLabel } from '~/domain/enums/businessCategories';
import { SectionCard } from '~/shared/widgets/SectionCard';
import { Button } from '~/ui/Button';
import { Note } from '~/ui/Note';
import { Stack } from '~/ui/Stack';

interface PendingTradeChangeProps {
  request: TradeChangeRequest;
  /** Absent for those who may not take it back. */
  onCancel?: () => void;
  /**
   * True while the caller is saving. It disables the button, so that a request is not taken back
   * twice.
   */
  busy: boolean;
}

/** The request that waits for an answer. */
export function PendingTradeChange({ request, onCancel, busy }: PendingTradeChangeProps) {
  // Without other trades this is an empty string, which is falsy, so the " + " is left out too.
  // With two of them the line reads like "A + B, C".
  const others = request.requestedSecondaryTrades.map(businessCategoryLabel).join(', ');
  return (
    <SectionCard
      title="Onay bekleyen talebiniz var"
      icon={hourglassTop}
      iconColor={SignalColor.orange}
      dataKey="trade-pending-banner"
    >
      <Stack>
        <p>
          İstenen: {businessCategoryLabel(request.requestedPrimaryTrade)}
          {others && ` + ${others}`}
        </p>
        <Note faint>Talep uygulanana kadar mevcut meslekleriniz geçerli kalır.</Note>
        {onCancel && (
          <Button variant="outlined" icon={close} enabled={!busy} onPressed={onCancel} dataKey="trade-cancel-button">
            Talebi İptal Et
          </Button>
        )}
      </Stack>
    </SectionCard>
  );
}
