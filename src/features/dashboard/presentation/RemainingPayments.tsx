/*
 * Shows the given total as a red tile, which leads to the reports only if the caller allows it.
 */
import wallet from 'icon:account_balance_wallet';
import { useRouter } from '~/core/router';
import { SignalColor } from '~/core/theme/SignalColor';
import { FormatUtils } from '~/core/utils/FormatUtils';
import classes from './RemainingPayments.module.css';
import { TintedTile } from './TintedTile';

/**
 * An undefined total is handed to `FormatUtils.tl` as it is. The sum takes the place of the arrow
 * in `TintedTile`, so the tile has no arrow even when it can be tapped.
 */
export function RemainingPayments({ total, opensReports }: { total: number | undefined; opensReports: boolean }) {
  const router = useRouter();
  return (
    <TintedTile
      icon={wallet}
      color={SignalColor.red}
      tint={0.06}
      title={<b>Kalan Ödeme Toplamı</b>}
      trailing={<b className={classes.total}>{FormatUtils.tl(total)}</b>}
      onTap={opensReports ? () => router.go('/reports') : undefined}
    />
  );
}
